import { watch } from 'vue'

/** For a page whose top is dark at times: the phone's clock over it turns white. */
export const useWhiteClock = (isDark: () => boolean) =>
  watch(isDark, (on) => uni.setNavigationBarColor({ frontColor: on ? '#ffffff' : '#000000', backgroundColor: '#000000' }))
