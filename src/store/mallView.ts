import { defineStore } from 'pinia'
import { ofLogin, persisted } from './persisted'

/** What several mall pages show or are drawn with. */
export const useMallViewStore = defineStore('indexData', () => {
  const cartNum = ofLogin(0)
  /** The layout of the category page: the last one, until the server tells. */
  const diyCategory = persisted('diyCategory', { level: 0, index: 0 })
  /** The mall's colours, as CSS variables for a page's root. */
  const viewColor = persisted('viewColor', '')

  return { cartNum, diyCategory, viewColor }
})
