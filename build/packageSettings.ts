import { loadEnv, type Plugin } from 'vite'

/** What the script needs to know of settings that are for the packages alone. */
export const packageSettings = (): Plugin => ({
  name: 'package-settings',
  config(_, { mode }) {
    const { WECHAT_SECRET, AMAP_ANDROID_KEY } = loadEnv(mode, process.env.VITE_ROOT_DIR!, ['WECHAT_', 'AMAP_'])
    return {
      define: {
        'import.meta.env.WECHAT_LOGIN': Boolean(WECHAT_SECRET),
        'import.meta.env.MAP_POSITIONS': Boolean(AMAP_ANDROID_KEY),
      },
    }
  },
})
