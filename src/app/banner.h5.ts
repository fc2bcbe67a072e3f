import type { Banner } from './banner'

const STAY_MS = 3000
const HIDDEN = 'translateY(-90px)'
const slide = { duration: 300, easing: 'ease-out', fill: 'forwards' as const }

const looks = {
  card: `position:fixed;top:10px;left:10px;right:10px;z-index:9999;display:flex;align-items:center;gap:10px;
    height:70px;padding:0 15px;box-sizing:border-box;border-radius:8px;background:#fff;
    box-shadow:0 4px 20px rgba(11,31,68,.16);cursor:pointer`,
  icon: 'width:40px;height:40px;border-radius:8px;object-fit:cover',
  text: 'min-width:0;flex:1',
  title: 'overflow:hidden;color:#000;font:bold 15px/20px sans-serif;white-space:nowrap;text-overflow:ellipsis',
  content: 'overflow:hidden;color:#666;font:13px/20px sans-serif;white-space:nowrap;text-overflow:ellipsis',
}

function draw(tag: string, look: keyof typeof looks, ...inside: (Node | string)[]) {
  const element = document.createElement(tag)
  element.style.cssText = looks[look]
  element.append(...inside)
  return element
}

let card: HTMLElement | undefined

export function showBanner({ title, content = '', icon, tapped }: Banner) {
  card?.remove()
  const picture = draw('img', 'icon') as HTMLImageElement
  picture.src = icon || 'static/logo.png'
  const text = draw('div', 'text', draw('div', 'title', title), draw('div', 'content', content))
  const banner = (card = draw('div', 'card', picture, text))
  banner.setAttribute('role', 'alert')
  document.body.append(banner)

  const leave = () => {
    clearTimeout(timer)
    banner.animate({ transform: ['none', HIDDEN] }, slide).onfinish = () => banner.remove()
  }
  const timer = setTimeout(leave, slide.duration + STAY_MS)
  banner.animate({ transform: [HIDDEN, 'none'] }, slide)
  banner.onclick = () => {
    leave()
    tapped()
  }
}
