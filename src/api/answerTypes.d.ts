/** What `build/answerTypes.ts` says of the answers. */
declare module 'virtual:answer-types' {
  const lines: string
  export default lines
}
