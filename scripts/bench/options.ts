import { parseArgs } from 'node:util'

const { positionals, values } = parseArgs({ allowPositionals: true, options: { brief: { type: 'boolean' } } })

/** What to measure; everything if empty. */
export const chosen = positionals

/** How much is measured. `--brief` only shows that everything still can be. */
export const amount = (whole: number, brief: number) => (values.brief ? brief : whole)
