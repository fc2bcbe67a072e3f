import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'
import { answerTypes } from './build/answerTypes'
import { later } from './build/later'

const src = (path: string) => fileURLToPath(new URL(`./src/${path}`, import.meta.url))

export default defineConfig({
  plugins: [answerTypes(), later()],
  resolve: {
    alias: {
      '@dcloudio/uni-app': src('testing/lifecycle.ts'),
      '@/uni_modules/TencentCloud-Push': src('testing/pushService.ts'),
      '@/uni_modules/private-screen': src('testing/privateScreen.ts'),
      '@': src(''),
    },
  },
  test: {
    include: ['{src,server,build}/**/*.test.ts'],
    setupFiles: 'src/testing/setup.ts',
  },
})
