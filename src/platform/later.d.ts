/** Packages that run when they are first asked for. */
declare module 'virtual:later' {
  export const chat: () => typeof import('@tencentcloud/chat').default
  export const chatUploads: () => typeof import('tim-upload-plugin').default
  export const fflate: () => typeof import('fflate')
}
