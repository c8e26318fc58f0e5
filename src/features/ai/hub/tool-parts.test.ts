import { afterEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { offeredSteps } from './access/ToolErrorCard.tsx'
import { toolAccess } from './access/use-tool-access.ts'
import { estimateText } from './input/CreditEstimateChip.tsx'
import { inputDirection } from './input/input-text.ts'
import { progressText } from './result/RunProgressPanel.tsx'
import { openHandoff } from './result/result-actions.ts'
import { RunFeedback } from './result/run-feedback.ts'
import { shareText } from './result/share-text.ts'

afterEach(() => void vi.restoreAllMocks())

test.each([
  [null, null, null, 'در صف پردازش'],
  [null, null, 90, 'در صف پردازش؛ زمان تقریبی: حدود 2 دقیقه'],
  [40, null, 90, '40٪ انجام شد'],
  [0, 30, 90, '0٪ انجام شد؛ حدود 30 ثانیه مانده'],
])('%s percent, %s s left of %s s: %s', (percent, etaSeconds, estimateSeconds, text) => {
  expect(progressText({ percent, etaSeconds, estimateSeconds })).toBe(text)
})

test.each([
  [null, null, undefined],
  ['12.2', '13', 'هزینهٔ تقریبی: 13 اعتبار'],
  ['0.2', '1200.01', 'هزینهٔ تقریبی: 1 اعتبار · حداکثر 1,201'],
])('an estimate of %s, at most %s, reads %s', (estimatedCredits, maximumCredits, text) => {
  expect(estimateText({ free: false, estimatedCredits, maximumCredits }, copyText)).toBe(text)
})

test.each([
  ['iPhone 15 با 20% تخفیف. سفارش در varnelo.ir', 'rtl'],
  ['https://varnelo.ir سلام', 'rtl'],
  ['My name is سارا', 'ltr'],
  ['', 'rtl'],
])('the field with "%s" reads %s', (text, direction) => {
  expect(inputDirection(text)).toBe(direction)
})

test('what plays tells how long; what is free may say only that', () => {
  const free = { free: true, estimatedCredits: '3', maximumCredits: null }
  expect(estimateText(free, copyText, { durationMs: 75_000, freeText: 'رایگان' })).toBe('رایگان · حدود 1:15')
  expect(estimateText({ ...free, free: false }, copyText, { durationMs: 0 })).toBe('هزینهٔ تقریبی: 3 اعتبار')
})

test('a tool without reasons is judged at once; a vote that got lost can be given again, any other only once', async () => {
  const call = 'POST /ai/tools/runs/r1/feedback'
  const server = new FakeServer().on(call, refuseWith('SERVER_ERROR', 500))
  const onVoted = vi.fn()
  const container = testContainer(server)
  const feedback = new RunFeedback(container, { runId: 'r1', reasons: [], onVoted })
  feedback.open()
  await feedback.submitRunFeedback('down')
  expect([feedback.state.vote, onVoted.mock.calls]).toEqual([undefined, []])
  server.on(call, answerWith({}))
  await Promise.all([feedback.submitRunFeedback('down'), feedback.submitRunFeedback('up')])
  await feedback.submitRunFeedback('up')
  expect(server.received(call).map(({ body }) => body)).toEqual([{ vote: 'down' }, { vote: 'down' }])
  expect(onVoted.mock.calls).toEqual([['down', undefined]])
  const shownAgain = new RunFeedback(container, { runId: 'r1', reasons: [] })
  expect(shownAgain.state.vote).toBe('down')
})

test('a hand-off keeps what its path asks for', () => {
  const home = { path: '/home', tab: 0, build: () => null }
  const page = { path: '/ai/tools/:slug', build: () => null }
  const navigator = new Navigator({ routes: [home, page], notFound: () => null, home: '/home' })
  const handoff = { tool: 'translator', label: '', path: '/ai/tools/translator?to=en#a', sourceRun: 'r 1' }
  const place = { container: testContainer(), navigator, slug: 'summarizer' }
  openHandoff(place, handoff, 'متن')
  const { location, extra } = navigator.current
  expect([location, extra]).toEqual(['/ai/tools/translator?to=en&from=r+1', 'متن'])
  openHandoff(place, { ...handoff, path: '/ai/tools/translator' }, 'متنی دیگر', { standsAlone: true })
  expect([navigator.current.location, navigator.current.extra]).toEqual(['/ai/tools/translator', 'متنی دیگر'])
})

test.each([
  ['signedOut', 3, 'guest'],
  ['signedIn', 3, 'changing'],
  ['signedIn', null, 'customer'],
  ['unknown', null, 'changing'],
] as const)('who is %s, with a definition for guests of %s runs a day, is taken for a %s', (state, limit, access) => {
  const container = testContainer().override(authStateProvider, state)
  expect(toolAccess(container, { guestDailyLimit: limit })).toBe(access)
})

test('a shared text counts only where it has gone somewhere', async () => {
  const share = vi.spyOn(shareSheet, 'share')
  share.mockResolvedValueOnce('shared').mockResolvedValueOnce('dismissed').mockRejectedValueOnce(new Error('no'))
  const outcomes = []
  for (const text of ['سلام', 'سلام', 'سلام', ' ']) outcomes.push(await shareText({ text, title: ' موضوع ' }))
  expect([outcomes, share.mock.calls.length]).toEqual([['shared', undefined, undefined, undefined], 3])
  expect(share.mock.calls[0]).toEqual([{ text: 'سلام', title: 'موضوع' }])
})

test('of the steps that the server offers after a failure those show that the screen can do', () => {
  const insist = { label: 'با همین عکس ادامه بده', onPress: () => {} }
  const labels = (...offers: JsonMap[]) => offeredSteps(offers, { insist }).map(({ label }) => label)
  expect(labels({ action: 'insist', label: ' همین خوب است ' }, { action: 'call' })).toEqual(['همین خوب است'])
  expect(labels({ action: 'insist', label: ' ' })).toEqual([insist.label])
})
