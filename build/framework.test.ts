import { build, type Plugin } from 'vite'
import { expect, test, vi } from 'vitest'
import { mendFramework } from './framework'

test('a build stops once the framework has changed where it is mended', async () => {
  vi.stubEnv('UNI_PLATFORM', 'h5')
  const changedFramework: Plugin = { name: 'changed', resolveId: (id) => id, load: () => 'console.info(1)' }
  await expect(
    build({
      configFile: false,
      logLevel: 'silent',
      plugins: [changedFramework, mendFramework()],
      build: { write: false, rollupOptions: { input: 'uni-h5.es.js' } },
    }),
  ).rejects.toThrow(/no longer has .*realScroll/)
})
