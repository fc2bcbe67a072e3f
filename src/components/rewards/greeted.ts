export type Greeting = 'promoter' | 'registration' | 'week'

/** The offers that have greeted members since the launch: each comes once. */
export const greeted = new Set<Greeting>()
