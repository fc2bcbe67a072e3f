import { openPage } from '@/navigation/navigate'
import { launchArgument, onNewIntent } from '@/platform/launch'
import { afterFirstPage } from './firstPage'

const POST_PAGE = 'recruit/positionManagement/details'

/** A link that opens the app names a post by the digits after its "?". */
export function linkedPost(argument: string) {
  const text = argument.split('?')[1] ?? ''
  return /^\d+$/.test(text) ? text : undefined
}

function followLink() {
  const post = linkedPost(launchArgument())
  if (post) afterFirstPage(() => openPage(POST_PAGE, { id: 0, type_id: post }))
}

/** Opens the post of the link that started the app, and of each that reaches it later. */
export function followLinks() {
  followLink()
  onNewIntent(() => setTimeout(followLink, 50))
}
