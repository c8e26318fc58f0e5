import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { PrePublishCheck } from './check/pre-publish-check.ts'
import { SocialContentScreenState } from './social-content-screen-state.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const slug = 'instagram_caption_generator'
const runs = `POST /ai/tools/${slug}/runs`
const post = (version: number) => ({
  id: 'p1',
  tool: slug,
  version,
  content: { variants: [{ key: 'v1', body: 'متن' }] },
})
const content = (json: JsonMap) => answerWith({ content: json })

test('a fix whose answer got lost can be undone once it is asked for again, but not over newer changes', async () => {
  const server = new FakeServer().on('GET /ai/social-content/p1', content(post(1)))
  const state = new SocialContentScreenState(testContainer(server), AiToolDefinition.fromJson({ slug }), {
    contentId: 'p1',
  })
  const later = <Result>(work?: Promise<Result>) => vi.advanceTimersByTimeAsync(5000).then(() => work)
  state.open()
  await later()
  const [notice] = PrePublishCheck.fromJson({ notices: [{ key: 'claims-body', fix_target: 'body' }] }).notices
  const loseFix = async (version: number) => {
    server.on('GET /ai/social-content/p1', content(post(version)))
    server.on(runs, () => Promise.reject(new TransportFailure('NETWORK')))
    expect(await later(state.fix(notice!))).toBeUndefined()
    expect(state.document.state?.version).toBe(version)
    const result = { action: 'fix', social: post(version) }
    server.on(runs, answerWith({ run: { run_id: 'r1', status: 'completed', result } }))
  }
  await loseFix(2)
  expect((await later(state.fix(notice!)))?.version).toBe(1)

  // What else is found wrong is mended at once, whatever has become of this one.
  await loseFix(3)
  expect((await later(state.fix({ ...notice!, key: 'phone-body' })))?.version).toBe(3)
  expect(server.received('POST /ai/tools/runs/call-off')).toEqual([])

  await loseFix(3)
  state.document.show({ ...state.document.state!, version: 4 })
  expect((await later(state.fix(notice!)))?.version).toBe(4)
})

test('after a change its price shows, not that of the whole post', async () => {
  const brings = (result: JsonMap, price: string | null) =>
    answerWith({ run: { run_id: 'r1', status: 'completed', charged_credits: price, result } })
  const server = new FakeServer()
  const state = new SocialContentScreenState(testContainer(server), AiToolDefinition.fromJson({ slug }), {})
  const later = <Result>(work?: Promise<Result>) => vi.advanceTimersByTimeAsync(5000).then(() => work)
  state.open()
  state.fill({ topic: 'کیک تولد' })
  server.on(runs, brings({ action: 'generate', social: post(1) }, '3'))
  await later(state.generate())
  expect(state.state.run?.chargedCredits).toBe('3')
  server.on(runs, brings({ action: 'hashtags', social: post(2) }, '1'))
  await later(state.writeHashtags())
  expect(state.state.run?.chargedCredits).toBe('1')
})
