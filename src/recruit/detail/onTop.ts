const topPage = () => getCurrentPages().at(-1)

/** Notes the page on top; the answer tells later whether it still is. */
export function noteTopPage() {
  const page = topPage()
  return () => topPage() === page
}
