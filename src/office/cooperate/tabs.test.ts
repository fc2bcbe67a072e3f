import { expect, test } from 'vitest'
import { firstView } from './tabs'

const none = { use_state: 0, tabsIndex: '', agreeTabIndex: '', pageIndex: '', tabindex: '' }

test.each([
  [{}, [0, 0]],
  [{ use_state: 2 }, [1, 0]],
  [{ use_state: 1 }, [2, 0]],
  [{ pageIndex: '1', tabindex: '2' }, [1, 2]],
  [{ pageIndex: '2', tabindex: '0' }, [2, 0]],
  [{ tabsIndex: '1', agreeTabIndex: '1' }, [1, 1]],
  [{ tabsIndex: '7', agreeTabIndex: 'x' }, [0, 0]],
])('%o opens tab and letters %o', (given, [tab, letter]) => {
  expect(firstView({ ...none, ...given })).toEqual({ tab, letter })
})
