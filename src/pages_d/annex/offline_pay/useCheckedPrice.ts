import { ref, watch, type Ref } from 'vue'
import { quietly } from '@/api/failure'
import { mall } from '@/mall/api'

const TYPING_MS = 300

/** What the buyer pays for a typed sum, as the mall works it out; `find` waits for the price of the sum as it stands. */
export function useCheckedPrice(money: Ref<string>) {
  const payPrice = ref('')
  let latest: { money: string; price: Promise<string> } | undefined

  const ask = async (sum: string) => String((await mall.money.offlineCheckPrice({ pay_price: sum })).result?.pay_price ?? sum)

  function find() {
    const sum = money.value
    if (latest?.money !== sum) {
      const mine = { money: sum, price: ask(sum) }
      latest = mine
      quietly(
        mine.price.then(
          (price) => latest === mine && (payPrice.value = price),
          (error) => {
            if (latest === mine) latest = undefined
            throw error
          },
        ),
      )
    }
    return latest.price
  }

  watch(money, (sum) => {
    payPrice.value = ''
    if (Number(sum)) setTimeout(() => sum === money.value && quietly(find()), TYPING_MS)
  })

  return { payPrice, find }
}
