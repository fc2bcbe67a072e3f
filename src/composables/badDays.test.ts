import fc from 'fast-check'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { app, startApp } from '@/testing/badDays/app'
import { byComment, byForm, byTap, saleOf, writes } from '@/testing/badDays/errands'
import { fateNames } from '@/testing/badDays/network'
import { HOME, User, type Errand, type Does, type Step } from '@/testing/badDays/user'
import { installUni, pages } from '@/testing/uni'
import { BALANCE } from './payment/mallPayable'
import { ALIPAY, payables, WECHAT, type PayableKind, type PayMethod } from './payment/payables'

// These know nothing of a run, and need not be read anew with each start.
vi.mock('@/api/endpoints/all', (original) => original())
vi.mock('@/mall/endpoints/all', (original) => original())
vi.mock('virtual:later', () => ({}))
vi.mock('./payment/payingPlaces', () => ({
  async openPlace(place: object) {
    user.goToPay(place)
    return 'there'
  },
}))

let user: User

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function takePhone() {
  installUni()
  Object.assign(uni, {
    request: (options: never) => user.request(options),
    getNetworkType: async () => ({ networkType: user.hasNetwork() ? 'wifi' : 'none' }),
    showToast: ({ title }: { title: string }) => user.read(title),
    showModal({ content, success }: { content: string; success: (answer: object) => void }) {
      const confirm = user.answer(content)
      success({ confirm, cancel: confirm === false })
    },
  })
  const stored = { token: 'a', member_id: 7, mallToken: 'b', mallTokenExpires: Date.now() + 1e9 }
  Object.entries(stored).forEach(([key, value]) => uni.setStorageSync(key, value))
}

/** From a start of the app to its end, which may come in the middle of something. What has no fate is answered. */
type Run = [from: 'its icon' | 'a link', ...steps: Step[]]

/** In each run the user turns to one thing after the other. In the end there is a good day. */
async function live(day: Run[], errands: Errand[]) {
  takePhone()
  const users = errands.map((errand) => new User(errand))
  const goodDay: Run = ['its icon', ...Array<Step>(5).fill(['sends'])]
  for (const run of [...day, goodDay]) {
    const [from, ...steps] = run
    await startApp()
    // The page below shows the server's newest state, which proves nothing.
    if (from === 'its icon') app.onLostAnswer(async () => true)
    for (user of users) {
      pages.splice(0, pages.length, ...(from === 'its icon' ? [HOME] : []))
      for (const step of steps) if (run !== goodDay || user.wish !== undefined) await user.does(step)
      await user.leaveApp()
      if (run === goodDay && user.wish !== undefined) user.complaints.push(`“${user.wish}” is never done`)
      expect(user.complaints, user.errand.name).toEqual([])
    }
  }
}

const fate = fc.constantFrom(...fateNames)
const does = fc.constantFrom<Does[]>('sends', 'changes their mind', 'looks elsewhere', 'goes back')
const steps = fc.array(fc.tuple(does, fate, fate), { minLength: 1, maxLength: 4 })
const run = fc.tuple(fc.constantFrom<Run[0][]>('its icon', 'a link'), steps).map(([from, steps]): Run => [from, ...steps])
const days = fc.array(run, { minLength: 1, maxLength: 3 })
const day = (...runs: Run[]) => runs

/** The same days each time; `DAYS=1000` plays others, and as many. What goes wrong joins the examples. */
const { DAYS } = process.env
const effort = DAYS ? { numRuns: Number(DAYS) } : { numRuns: 15, seed: 1 }
vi.setConfig({ testTimeout: 4000 * effort.numRuns })

const ways = [byForm, byTap, byComment]
/** Each write is done in another way with each turn. */
const inTurn = (turn: number) => writes.map((write, index) => ways[(index + turn) % ways.length]!(write))

test('what counts is done once, and nothing typed gets lost, however bad the day', () =>
  fc.assert(
    fc.asyncProperty(fc.nat(2), days, (turn, day) => live(day, inTurn(turn))),
    {
      ...effort,
      examples: [
        [0, day(['its icon', ['sends', 'arrives late, and loses its answer']])],
        [0, day(['its icon', ['sends', 'arrives late']])],
        [0, day(['its icon', ['sends'], ['sends', 'never arrives']])],
        [0, day(['a link', ['sends', 'is done behind a bad gateway'], ['changes their mind'], ['sends']])],
        [0, day(['its icon', ['sends', 'is answered late']], ['its icon', ['sends'], ['sends']])],
      ],
    },
  ))

const methods = fc.shuffledSubarray<PayMethod>([WECHAT, ALIPAY, BALANCE], { minLength: 1 })
const sales = (methods: PayMethod[]) => Object.keys(payables).map((kind) => saleOf(kind as PayableKind, methods))

test('what is bought is paid once, however bad the day', () =>
  fc.assert(
    fc.asyncProperty(methods, days, (methods, day) => live(day, sales(methods))),
    {
      ...effort,
      examples: [
        [[WECHAT], day(['its icon', ['sends']], ['its icon', ['sends', 'is answered', 'is refused by a busy server']])],
        [[WECHAT], day(['its icon', ['sends']], ['its icon', ['sends', 'is answered', 'never leaves an iPhone']])],
        [[ALIPAY], day(['its icon', ['sends', 'is answered', 'arrives late, and loses its answer']])],
        [[BALANCE], day(['its icon', ['sends', 'is answered late']])],
      ],
    },
  ))
