const local = /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")$/
const host = /^(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/

export function isEmail(text: string) {
  const lower = text.toLowerCase()
  const at = lower.lastIndexOf('@')
  return at > 0 && local.test(lower.slice(0, at)) && host.test(lower.slice(at + 1))
}
