import { ref, watch, type Ref } from 'vue'
import { quietly } from '@/api/failure'
import { mall } from '@/mall/api'

const TYPING_MS = 300

/** What the buyer pays for a typed sum, as the mall works it out; `find` waits for the price of the sum as it stands. */
export function useCheckedPrice(money: Ref<string>) {
  const payPrice = ref('')
  let latest: { sum: string; price: Promise<string> } | undefined

  const ask = async (sum: string) => String((await mall.money.offlineCheckPrice({ pay_price: sum })).result?.pay_price ?? sum)

  async function find() {
    const sum = money.value
    if (latest?.sum !== sum) latest = { sum, price: ask(sum) }
    const mine = latest
    try {
      const price = await mine.price
      if (money.value === sum) payPrice.value = price
      return price
    } catch (error) {
      if (latest === mine) latest = undefined
      throw error
    }
  }

  watch(money, (sum) => {
    payPrice.value = ''
    if (Number(sum)) setTimeout(() => sum === money.value && quietly(find()), TYPING_MS)
  })

  return { payPrice, find }
}
