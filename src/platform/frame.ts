/** Resolves once the screen has had time to draw what stands on the page now. */
export const drawn = () => new Promise<void>((resolve) => setTimeout(resolve, 50))
