import type { Device } from '../device'

const TOAST_MS = 2000

type Then = (answer: { index: number }) => void

interface Sheet {
  title?: string
  cancel: string
  buttons: { title: string }[]
}

/** Notices, questions and choices, which the system draws over the page. */
export function nativeUI(device: Device) {
  const { screen } = device
  let notices = 0

  function notice(text: string, isModal = false) {
    const id = `notice-${++notices}`
    screen.draw(drawNotice, { id, text, isModal })
    return { close: () => screen.draw(removeNotice, id) }
  }

  return {
    toast: (text: string) => void setTimeout(notice(text).close, TOAST_MS).unref(),
    previewImage: (pictures: string[]) => device.handOver('viewer', pictures),
    showWaiting: (text: string, { modal = false } = {}) => notice(text, modal),

    async confirm(text: string, then: Then, title: string, _tip: unknown, buttons: string[]) {
      device.answer(then, { index: await screen.draw(ask, { title, text, buttons }) })
    },

    /** The way out is number 0, the choices follow. */
    async actionSheet({ title = '', cancel, buttons }: Sheet, then: Then) {
      const choices = [...buttons.map((button) => button.title), cancel]
      const index = await screen.draw(ask, { title, text: '', buttons: choices })
      device.answer(then, { index: (index + 1) % choices.length })
    },
  }
}

function drawNotice({ id, text, isModal }: { id: string; text: string; isModal: boolean }) {
  const notice = document.createElement('output')
  const words = document.createElement('span')
  notice.id = id
  notice.classList.toggle('modal', isModal)
  words.textContent = text
  notice.append(words)
  document.body.append(notice)
}

function removeNotice(id: string) {
  document.getElementById(id)?.remove()
}

/** Answers the number of the tapped button. */
function ask({ title, text, buttons }: { title: string; text: string; buttons: string[] }) {
  const dialog = document.createElement('dialog')
  const heading = document.createElement('h3')
  const words = document.createElement('p')
  heading.textContent = title
  words.textContent = text
  dialog.append(heading, words)
  document.body.append(dialog)
  dialog.showModal()
  return new Promise<number>((resolve) => {
    for (const [index, name] of buttons.entries()) {
      const button = document.createElement('button')
      button.textContent = name
      button.addEventListener('click', () => {
        dialog.remove()
        resolve(index)
      })
      dialog.append(button)
    }
  })
}
