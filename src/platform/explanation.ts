/** A card at the top of the screen that says why the system is asking; gives what closes it. */
export function showExplanation({ title, content }: { title: string; content: string }) {
  const { statusBarHeight = 0, windowWidth } = uni.getSystemInfoSync()
  const width = windowWidth - 2 * MARGIN
  const text = (top: number, height: number) => ({
    top: `${top}px`,
    left: `${PADDING}px`,
    width: `${width - 2 * PADDING}px`,
    height: `${height}px`,
  })
  const view = new plus.nativeObj.View!(
    'permissionExplanation',
    { top: `${statusBarHeight + MARGIN}px`, left: `${MARGIN}px`, width: `${width}px`, height: `${HEIGHT}px` },
    [
      {
        tag: 'rect',
        id: 'card',
        position: { top: '0px', left: '0px', width: '100%', height: '100%' },
        rectStyles: { color: '#FFFFFF', radius: '12px' },
      },
      {
        tag: 'font',
        id: 'title',
        text: title,
        position: text(PADDING, 22),
        textStyles: { size: '16px', weight: 'bold', color: '#1D2129', align: 'left' },
      },
      {
        tag: 'font',
        id: 'content',
        text: content,
        position: text(PADDING + 28, HEIGHT - 2 * PADDING - 28),
        textStyles: {
          size: '13px',
          color: '#4E5969',
          align: 'left',
          verticalAlign: 'top',
          whiteSpace: 'normal',
          lineSpacing: '4px',
        },
      },
    ],
  )
  view.show()
  return () => view.close()
}

const MARGIN = 12
const PADDING = 16
/** Room for four lines of text. */
const HEIGHT = 144
