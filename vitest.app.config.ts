import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  test: {
    include: ['tests/app/*.test.ts'],
    globalSetup: 'tests/app/setup.ts',
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    // As for the walks: `npm test` names what took two tries.
    retry: 1,
    // The walks run at the same time.
    maxWorkers: 3,
    minWorkers: 1,
  },
})
