import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'
import { BaseSequencer, type WorkspaceSpec } from 'vitest/node'

/** The walk through all pages takes longest by far: it begins first, so that nobody waits for it alone at the end. */
class LongestFirst extends BaseSequencer {
  override async sort(files: WorkspaceSpec[]) {
    const isLongest = ([, file]: WorkspaceSpec) => Number(file.endsWith('routes.walk.ts'))
    return (await super.sort(files)).sort((one, other) => isLongest(other) - isLongest(one))
  }
}

export default defineConfig({
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  test: {
    include: ['tests/**/*.walk.ts'],
    globalSetup: 'tests/build.ts',
    sequence: { sequencer: LongestFirst },
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    // A browser on a busy machine is now and then slower than a walk waits. `npm test` names what took two tries.
    retry: 1,
    maxWorkers: 6,
    // A running app has one stand-in for all walks.
    fileParallelism: !process.env.APP_URL,
    minWorkers: 1,
  },
})
