import { defineStore } from 'pinia'
import { ref } from 'vue'

export const useHotWordsStore = defineStore('hotWords', () => {
  const hotWord = ref<string[]>([])

  return { hotWord }
})
