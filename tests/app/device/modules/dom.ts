import type { Device } from '../device'
import type { NativeElement } from '../elements'

/** Moves the elements of a page that the phone draws itself. */
export const dom = ({ screen }: Device) => ({
  scrollToElement: ({ id }: NativeElement, { animated }: { animated: boolean }) => void screen.draw(scrollTo, { id, animated }),
})

function scrollTo({ id, animated }: { id: number; animated: boolean }) {
  for (const { contentDocument } of document.querySelectorAll('iframe')) {
    contentDocument?.getElementById(`native-${id}`)?.scrollIntoView({ behavior: animated ? 'smooth' : 'instant' })
  }
}
