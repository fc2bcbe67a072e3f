interface Scale {
  min: number
  max: number
  step: number
}

export type Range = [low: number, high: number]

/** The step of the scale that lies nearest. */
export function snap(value: number, { min, max, step }: Scale) {
  const decimals = String(step).split('.')[1]?.length ?? 0
  const onStep = min + Math.round((value - min) / step) * step
  return Number(Math.min(Math.max(onStep, min), max).toFixed(decimals))
}

/** The thumb that a touch takes: the nearer one, of two equally near ones the one on the touch's side. */
export function nearestThumb(value: number, [low, high]: Range): 0 | 1 {
  const nearer = Math.abs(value - low) - Math.abs(value - high)
  return nearer > 0 || (nearer === 0 && value >= high) ? 1 : 0
}

/** A thumb stops at the other one. */
export const moveThumb = ([low, high]: Range, thumb: 0 | 1, value: number): Range =>
  thumb === 0 ? [Math.min(value, high), high] : [low, Math.max(value, low)]
