import { onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { takeAnyFailure, type ApiFailure } from '@/api/failure'
import { whenAnswerLost } from '@/composables/records/useChanges'
import { mall } from '@/mall/api'
import type { ServiceMessage } from '@/mall/endpoints/service'

const ASK_MS = 4000

/** The talk with customer service about an order: new messages are asked for while the page is in sight. */
export function useServiceTalk(order: () => string) {
  const messages = ref<ServiceMessage[]>([])
  const isLoaded = ref(false)
  const failure = ref<ApiFailure>()
  let timer: ReturnType<typeof setTimeout>
  let isVisible = false
  /** The last message that was asked for: before an own one that was just sent others may have come. */
  let heard: number | undefined

  const add = (more: ServiceMessage[]) => {
    const known = new Set(messages.value.map(({ id }) => id))
    messages.value = [...messages.value, ...more.filter(({ id }) => !known.has(id))].sort((one, other) => one.id - other.id)
  }

  async function ask() {
    clearTimeout(timer)
    let isHeard = false
    try {
      const { result } = await mall.service.getServiceMessages({ order_id: order(), after: heard })
      add(result ?? [])
      heard = result?.at(-1)?.id ?? heard
      isLoaded.value = true
      failure.value = undefined
      isHeard = true
    } catch (error) {
      const taken = takeAnyFailure(error)
      if (!isLoaded.value) failure.value = taken
    }
    clearTimeout(timer)
    if (isVisible && !failure.value) timer = setTimeout(ask, ASK_MS)
    return isHeard
  }
  whenAnswerLost(ask)

  onShow(() => {
    isVisible = true
    ask()
  })
  const rest = () => {
    isVisible = false
    clearTimeout(timer)
  }
  onHide(rest)
  onUnload(rest)

  return {
    messages,
    isLoaded,
    failure,
    ask,
    async send(type: number, content: string) {
      const find = () => messages.value.filter((message) => message.is_self && message.content === content)
      const { result } = await mall.service.postServiceMessage({ order_id: order(), type, content }, find)
      if (result) add([result])
    },
  }
}
