// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Call = (target: unknown, method: string, ...values: unknown[]) => any

/** Calls a method of a Java object or class. */
export const java: Call = (...call) => (plus.android.invoke as Call)(...call)
