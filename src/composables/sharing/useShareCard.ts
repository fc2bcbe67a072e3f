import { onShareAppMessage, onShareTimeline } from '@dcloudio/uni-app'
import { track, trackOutward } from '@/api/track'
import { config } from '@/config'
import { HOME } from '@/navigation/pages'
import { readStored } from '@/storage/storage'

const shared = (sharing_type: 1 | 4) => track({ event_name: 'trigger_sharing', page_name: '首页', sharing_type })
const card = () => ({ title: 'Velmora网', path: `/${HOME}?shareUserPhone=${readStored('userPhone') || ''}` })

/** A page with nothing of its own to share offers the job board, in the member's name. */
export function useShareCard() {
  onShareAppMessage(() => {
    trackOutward('分享微信好友', 'share=2')
    shared(1)
    return { ...card(), imageUrl: `${config.BASE_URL}uploads/fx.png` }
  })
  onShareTimeline(() => {
    shared(4)
    return card()
  })
}
