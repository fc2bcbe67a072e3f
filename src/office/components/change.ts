/** What a fee was, or has become. */
interface Side {
  title?: string
  name?: string
  label: string
  value: string
}

/** An entry of a log of fee changes. */
export interface Change {
  time: string
  kind: string
  tone: 'add' | 'edit' | 'remove'
  /** What all sides are about. */
  about?: string
  sides: Side[]
}
