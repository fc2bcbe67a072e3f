export interface Banner {
  title: string
  content?: string
  /** A picture's address; the app's own logo without one. */
  icon?: string
  tapped: () => void
}

const HEIGHT = 70
const MARGIN = 10
const ICON = 40
const SLIDE_MS = 300
const STAY_MS = 3000
const FRAME_MS = 16

let close = () => {}

/** A notice that slides in over any page; a newer one takes its place. */
export function showBanner({ title, content = '', icon, tapped }: Banner) {
  close()
  const { statusBarHeight, windowWidth } = uni.getSystemInfoSync()
  const width = windowWidth - 2 * MARGIN
  const hidden = -HEIGHT
  const shown = (statusBarHeight || 20) + MARGIN

  const card = (at: number) => ({ top: `${at}px`, left: `${at}px`, width: '100%', height: '100%' })
  const line = (top: number) => ({ top: `${top}px`, left: '65px', width: `${width - 80}px`, height: '20px' })
  // The type knows only one of the platform's two ways to cut a text.
  const text = { align: 'left', overflow: 'ellipsis' as 'clip' } as const
  const view = new plus.nativeObj.View!(
    'appNotifyView',
    { top: `${hidden}px`, left: `${MARGIN}px`, width: `${width}px`, height: `${HEIGHT}px` },
    [
      { tag: 'rect', id: 'bg-shadow', position: card(2), rectStyles: { color: 'rgba(0,0,0,0.1)', radius: '8px' } },
      { tag: 'rect', id: 'bg', position: card(0), rectStyles: { color: '#FFFFFF', radius: '8px' } },
      {
        tag: 'img',
        id: 'icon',
        src: icon || plus.io.convertLocalFileSystemURL('_www/static/logo.png'),
        position: { top: '15px', left: '15px', width: `${ICON}px`, height: `${ICON}px` },
      },
      {
        tag: 'font',
        id: 'title',
        text: title,
        position: line(15),
        textStyles: { ...text, size: '15px', weight: 'bold', color: '#000000' },
      },
      {
        tag: 'font',
        id: 'content',
        text: content,
        position: line(38),
        textStyles: { ...text, size: '13px', color: '#666666' },
      },
    ],
  )

  let timer: ReturnType<typeof setTimeout>

  function slide(from: number, to: number, then: () => void) {
    clearTimeout(timer)
    const start = Date.now()
    const step = () => {
      const progress = Math.min((Date.now() - start) / SLIDE_MS, 1)
      view.setStyle({ top: `${from + (to - from) * (1 - (1 - progress) ** 3)}px` })
      if (progress < 1) timer = setTimeout(step, FRAME_MS)
      else then()
    }
    step()
  }

  const leave = () => slide(shown, hidden, close)
  close = () => {
    clearTimeout(timer)
    view.close()
    close = () => {}
  }

  view.addEventListener('click', () => {
    leave()
    tapped()
  })
  view.show()
  slide(hidden, shown, () => (timer = setTimeout(leave, STAY_MS)))
}
