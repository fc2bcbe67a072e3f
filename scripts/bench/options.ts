import { parseArgs } from 'node:util'

const { positionals, values } = parseArgs({ allowPositionals: true, options: { brief: { type: 'boolean' } } })

/** What to measure; everything if empty. */
export const chosen = positionals

/** Only shows that everything can still be measured, with the app as it is built: walks may be using it. */
export const isBrief = values.brief

/** How much is measured. */
export const amount = (whole: number, brief: number) => (isBrief ? brief : whole)
