/** The list with this value ticked, or no longer. */
export const toggled = <Value>(values: Value[], value: Value) =>
  values.includes(value) ? values.filter((each) => each !== value) : [...values, value]
