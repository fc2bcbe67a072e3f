declare module '@qiun/ucharts' {
  /** Where a finger is on the canvas. */
  interface TouchEvent {
    changedTouches: { x: number; y: number }[]
  }

  interface Series {
    name: string
    data: number[]
  }

  export interface Options {
    type: string
    context: UniApp.CanvasContext
    width: number
    height: number
    categories: string[]
    series: Series[]
    [option: string]: unknown
  }

  /** A chart that draws itself on a canvas as soon as it is made. */
  export default class UCharts {
    constructor(options: Options)
    opts: Options
    stopAnimation(): void
    showToolTip(event: TouchEvent, options?: { formatter?: (item: { name: string; data: number }) => string }): void
    scrollStart(event: TouchEvent): void
    scroll(event: TouchEvent): void
    scrollEnd(event: TouchEvent): void
  }
}
