import { execFileSync, spawn } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { findBrowser } from './browser'

if (!findBrowser() && process.getuid?.() === 0) {
  console.info('Installing a browser...')
  execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
  execFileSync('apt-get', ['install', '-qq', '--no-install-recommends', 'chromium-headless-shell', 'fonts-noto-cjk'], { stdio: 'inherit' })
}

const reports = mkdtempSync(join(tmpdir(), 'reports-'))
let passed = 0
let failed = 0
/** Tests that failed first and passed at their second try. */
const unsteady: string[] = []
/** What failed, told once more at the end: the output of the walks alone is longer than most terminals keep. */
const failures: string[] = []

interface Report {
  numPassedTests: number
  numFailedTests: number
  testResults: { assertionResults: { fullName: string; status: string; failureMessages: string[] }[] }[]
}

/** Runs a script of the package; what it prints is shown when it has ended. */
function run(script: string, ...options: string[]) {
  return new Promise<{ succeeded: boolean; output: string }>((resolve) => {
    const start = Date.now()
    const child = spawn('npm', ['run', '--silent', script, '--', ...options], { stdio: ['ignore', 'pipe', 'pipe'] })
    const printed: Buffer[] = []
    child.stdout.on('data', (data) => printed.push(data))
    child.stderr.on('data', (data) => printed.push(data))
    child.on('close', (code) => {
      const seconds = Math.round((Date.now() - start) / 1000)
      const output = String(Buffer.concat(printed))
      console.info(`\n=== ${script}: ${code === 0 ? 'ok' : 'FAILED'}, ${seconds} s\n${output}`)
      resolve({ succeeded: code === 0, output })
    })
  })
}

function fail(script: string, output: string) {
  failed++
  failures.push(`${script}:\n${output.trimEnd().split('\n').slice(-30).join('\n')}`)
}

/** One check more, passed or failed. */
async function check(script: string, ...options: string[]) {
  const { succeeded, output } = await run(script, ...options)
  if (succeeded) passed++
  else fail(script, output)
}

/** Counts each test; a run that ends without a count has failed as a whole. */
async function countTests(script: string) {
  const file = join(reports, `${script}.json`)
  const { succeeded, output } = await run(script, '--reporter=default', '--reporter=json', `--outputFile.json=${file}`)
  try {
    const { numPassedTests, numFailedTests, testResults } = JSON.parse(readFileSync(file, 'utf8')) as Report
    const tests = testResults.flatMap(({ assertionResults }) => assertionResults)
    for (const {
      fullName,
      status,
      failureMessages: [message],
    } of tests) {
      if (status === 'failed') failures.push(`${fullName}: ${message}`)
      else if (message) unsteady.push(`${fullName}: ${message.split('\n')[0]}`)
    }
    passed += numPassedTests
    failed += numFailedTests
    if (!succeeded && !numFailedTests) fail(script, output)
  } catch {
    fail(script, output)
  }
}

const builds = [check('build'), countTests('phones')]
await Promise.all([
  builds[0]!.then(() => countTests('walks')),
  // Whether everything can still be measured, with what the others have built.
  Promise.all(builds).then(() => check('bench', '--brief')),
  check('types'),
  check('lint'),
  countTests('unit'),
])
rmSync(reports, { recursive: true })

if (unsteady.length) console.info(`\nPassed at the second try:\n${unsteady.join('\n')}`)
if (failures.length) console.info(`\nFailed:\n${failures.join('\n\n')}`)
console.info(`\n${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
