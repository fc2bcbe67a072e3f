/** Web sockets: nothing stands in for who would answer them, so they stay on their way. */
export const socket = () => ({
  onopen: () => {},
  onmessage: () => {},
  onerror: () => {},
  onclose: () => {},
  WebSocket: () => {},
  close: () => {},
})
