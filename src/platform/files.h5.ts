import { attempt, done, type Outcome } from './outcome'

/** A fetched file lasts as long as the window. */
export const keepFile = async (path: string): Promise<Outcome<string>> => done(path)
export const fileExists = async (path: string) => (await attempt(() => fetch(path))).state === 'done'
/** The browser holds them for as long as the window is open. */
export const forgetFiles = async () => {}
export const holdFile = (_path: string) => {}
export const releaseFile = (_path: string) => {}
export const forgetFile = async (_path: string) => {}

/** Hands the file to the browser's downloads. */
const saveAs = (path: string, name = ''): Promise<Outcome> =>
  attempt(() => {
    const link = document.createElement('a')
    link.href = path
    link.download = name
    link.click()
  })

export const openFile = saveAs
export const saveToAlbum = saveAs
