import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  test: {
    include: ['tests/**/*.walk.ts'],
    globalSetup: 'tests/build.ts',
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 10_000 } },
    // A browser on a busy machine is now and then slower than a walk waits. `npm test` names what took two tries.
    retry: 1,
    maxWorkers: 6,
    // A running app has one stand-in for all walks.
    fileParallelism: !process.env.APP_URL,
    minWorkers: 1,
  },
})
