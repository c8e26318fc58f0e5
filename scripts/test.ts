import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs'
import { requireChromium } from './setup/chromium.ts'

interface Outcome {
  passed: number
  failed: number
}

const reportFile = '.cache/test-report.json'

/** Only test files whose path contains one of these words run; all without any. */
const words = process.argv.slice(2)

requireChromium()
const outcomes = [
  ...(await Promise.all([check('Type check', 'tsc', '--noEmit'), check('Lint', 'biome', 'check', '.')])),
  await runTests(),
]
const count = (of: keyof Outcome) => outcomes.reduce((sum, outcome) => sum + outcome[of], 0)
console.log(`${count('passed')} passed, ${count('failed')} failed`)
process.exit(count('failed') > 0 ? 1 : 0)

async function check(title: string, ...command: string[]): Promise<Outcome> {
  const isGood = await run(...command)
  console.log(`${title}: ${isGood ? 'good' : 'failed'}`)
  return isGood ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }
}

async function runTests(): Promise<Outcome> {
  mkdirSync('.cache', { recursive: true })
  rmSync(reportFile, { force: true })
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${reportFile}`]
  const isGood = await run('vitest', 'run', ...reporters, ...words)
  if (!existsSync(reportFile)) return { passed: 0, failed: 1 }
  const report = JSON.parse(readFileSync(reportFile, 'utf8'))
  // A file that could not even be loaded holds no failed test, and an error outside the tests belongs to none.
  const brokenFiles = report.testResults.filter(
    (file: { status: string; assertionResults: { status: string }[] }) =>
      file.status === 'failed' && !file.assertionResults.some(({ status }) => status === 'failed'),
  ).length
  const failed = report.numFailedTests + brokenFiles
  return { passed: report.numPassedTests, failed: isGood ? failed : Math.max(failed, 1) }
}

function run(...command: string[]): Promise<boolean> {
  const [tool, ...args] = command
  return new Promise((resolve) => {
    const child = spawn(`node_modules/.bin/${tool}`, args, { stdio: 'inherit', shell: process.platform === 'win32' })
    process.once('exit', () => child.kill())
    child.once('exit', (status) => resolve(status === 0))
  })
}
