import type { Device } from '../device'

/** The bar that the system draws below tab pages until the app hides it. */
export function tabBar(device: Device) {
  const { screen } = device
  let isShown = true
  return {
    onClick: () => {},
    onMidButtonClick: () => {},
    onMaskClick: () => {},
    switchSelect: () => {},
    append({ id }: { id: string }, then: (result: { code: number }) => void) {
      if (isShown) screen.draw(drawBar, id)
      device.answer(then, { code: 0 })
    },
    hideTabBar() {
      isShown = false
      screen.draw(removeBars, undefined)
    },
  }
}

function drawBar(id: string) {
  const bar = document.createElement('nav')
  bar.textContent = '系统标签栏'
  document.getElementById(`view-${id}`)!.append(bar)
}

function removeBars() {
  document.querySelectorAll('nav').forEach((bar) => bar.remove())
}
