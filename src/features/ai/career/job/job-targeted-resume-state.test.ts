/*
 * Tests the targeting state against a fake server: when a posting is uploaded again, what a
 * repeated run sends after a restart, the length limit, and the filter for the offered resumes.
 * The first three go through `open`, which signs a user in and builds the state on a fresh
 * container, then call `fitResume`. That makes two requests in order, the posting and then the run
 * that names its id, and the assertions count and compare what the server received.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { JobTargetedResumeState, resumesToFit } from './job-targeted-resume-state.ts'

/**
 * A limit of 12 characters is low enough for a short sentence to exceed it, while the text that
 * `open` starts with stays below it.
 */
const tool = AiToolDefinition.fromJson({
  slug: 'resume_builder',
  career: { limits: { max_job_description_chars: 12 } },
})
const postings = 'POST /ai/career/jobs'
const runs = 'POST /ai/tools/resume_builder/runs'
const done = answerWith({ run: { run_id: 'x', status: 'completed', result: { resume: { id: 'r2' } } } })

/**
 * The blanks around the text show that it is trimmed before sending, and `isShared` makes the
 * upload carry `share` as its source. Passing the same `preferences` twice carries stored data
 * over into a new container.
 */
async function open(server: FakeServer, preferences = new MemoryPreferences()) {
  const container = testContainer(server, { preferences })
  await container.read(authStateProvider.notifier).markSignedIn('sara')
  const state = new JobTargetedResumeState(container, tool, { jobText: ' آگهی 👩‍💻 ', isShared: true })
  state.open()
  return state
}

// The number is how many uploads two attempts need. After the 402 the stored posting is still
// good, so the second attempt reuses its id; after the 404 the state forgets it and uploads the
// same text again.
test.each<[string, FakeAnswer, number]>([
  [
    'is not sent again while only credits lack',
    refuseWith('X', 402, { meta: { tool_code: 'insufficient_credits' } }),
    1,
  ],
  ['is sent again once the server has dropped it', refuseWith('NOT_FOUND', 404), 2],
])('a posting %s', async (_, refusal, times) => {
  const server = new FakeServer().on(postings, answerWith({ job: { id: 'j1' } })).on(runs, refusal)
  const state = await open(server)
  await state.fitResume('r1')
  // From here the run succeeds, so the second attempt differs from the first only in the server's
  // answer.
  server.on(runs, done)
  await state.fitResume('r1')
  expect(server.received(postings).length).toBe(times)
  expect(server.received(postings)[0]!.body).toMatchObject({ text: 'آگهی 👩‍💻', source_type: 'share' })
  expect(state.state.targeted?.id).toBe('r2')
})

test('a resume for a posting that comes again after a lost answer and a restart is the one that was paid for', async () => {
  // `vi.waitFor` advances fake timers while it polls, so the waits before the failure counts as
  // lost pass without real time.
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const preferences = new MemoryPreferences()
  let count = 0
  const server = new FakeServer()
    .on(postings, () => Promise.resolve(answerWith({ job: { id: `j${++count}` } })))
    .on(runs, () => Promise.reject(new TransportFailure('TIMEOUT')))
  // Each round has a new container over the same preferences, which is what a restart amounts to.
  for (const _ of ['before', 'after']) {
    const state = await open(server, preferences)
    void state.fitResume('r1')
    await vi.waitFor(() => expect(state.actions.state.error?.isLost).toBe(true), 4000)
  }
  // The posting was uploaded twice, as j1 and j2, yet all run requests have one and the same body.
  // So the second round repeats the first request instead of asking for a new resume with j2.
  expect([count, new Set(server.received(runs).map(({ body }) => JSON.stringify(body))).size]).toEqual([2, 1])
})

test('a posting that is too long is not sent, but a link may be', async () => {
  const server = new FakeServer().on(postings, answerWith({ job: { id: 'j1' } })).on(runs, done)
  const state = await open(server)
  // This text has 18 characters against a limit of 12, so it is refused before anything reaches
  // the server. The link further down is longer still, but links are exempt from the limit.
  state.write('یک آگهی بسیار بلند')
  await state.fitResume('r1')
  expect([state.actions.state.error?.code, server.received(postings)]).toEqual(['validation', []])
  state.write('https://jobs.example.com/front-end')
  await state.fitResume('r1')
  expect(server.received(postings)[0]!.body).toMatchObject({ url: 'https://jobs.example.com/front-end' })
})

test('resumes that were made for other postings are offered only where there is nothing else, or the user comes from one', () => {
  const resume = (id: string, isTargeted: boolean, status = 'ready') => ({ id, isTargeted, status })
  // The failed `d` is never offered and doesn't count as an own resume either. That is why the
  // last case, without `a`, falls back to the targeted `b` and `c`.
  const all = [resume('a', false), resume('b', true), resume('c', true), resume('d', false, 'failed')]
  const idsOf = (list: typeof all) => list.map(({ id }) => id)
  expect(idsOf(resumesToFit(all))).toEqual(['a'])
  expect(idsOf(resumesToFit(all, 'c'))).toEqual(['a', 'c'])
  expect(idsOf(resumesToFit(all.slice(1)))).toEqual(['b', 'c'])
})
