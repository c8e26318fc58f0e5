/*
 * Tests the editor state against a small server that keeps one resume with a version and refuses
 * changes based on an older one. Each test opens a state, types or starts runs, lets fake time
 * pass, and then compares the server's content with the typed fields and the notices. The cases
 * centre on lost answers, changes from elsewhere and leaving early, where typed text could be lost
 * or wrongly replaced. Server, preferences and notices are made anew for each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { resumesProvider } from '../resumes-repository.ts'
import { ResumeEditorState } from './resume-editor-state.ts'

const tool = AiToolDefinition.fromJson({ slug: 'resume_builder', career: {} })
const call = 'PATCH /ai/resumes/r1'
const runs = 'POST /ai/tools/resume_builder/runs'
/**
 * Moves the fake clock and lets promises settle in between, which autosave delays, retries and the
 * server's own wait depend on.
 */
const later = (time: number) => vi.advanceTimersByTimeAsync(time)

interface Content {
  summary: string
  experience: { ref: string; bullets: string[] }[]
  skills: { groups: { name: string; items: string[] }[] }
}

/** Keeps one resume as the real one does. */
class ResumeServer extends FakeServer {
  version = 1
  content: Content = {
    summary: 'طراح',
    experience: [{ ref: 'a', bullets: ['یک'] }],
    skills: { groups: [{ name: 'ابزار', items: ['Figma'] }] },
  }
  /** What happens to the next changes. */
  readonly troubles: 'answer lost'[] = []

  constructor() {
    super()
    // A function, so that each load answers with the content and version of that moment.
    this.on('GET /ai/resumes/r1', () => answerWith(this.answer()))
    this.on('GET /ai/resumes/r1/preview', answerWith({ html: '<p>' }))
    this.on(call, async ({ body }) => {
      // The version is compared after this wait, so a change made elsewhere during it also ends in
      // a conflict.
      await new Promise((resolve) => setTimeout(resolve, 500))
      if (body.base_version !== this.version) return refuseWith('CONFLICT', 409, { message: 'تغییر کرده' })
      if (body.op === 'sync_profile') {
        this.change({ experience: [{ ref: 'new', bullets: ['تازه'] }, ...this.content.experience] })
      } else this.change({ [String(body.section)]: body.value })
      // Thrown after the change was made: the server has the text and a new version, and the
      // client learns of neither.
      if (this.troubles.shift()) throw new TransportFailure('NETWORK')
      return answerWith(this.answer())
    })
  }

  answer(more: JsonMap = {}) {
    // Cloned, so that an answer already given doesn't change along with the server's content.
    return { resume: { id: 'r1', version: this.version, content: structuredClone(this.content), ...more } }
  }

  /**
   * Also called directly by tests to play a second device; the raised version makes the client's
   * next change a conflict.
   */
  change(change: Partial<Content>) {
    this.content = { ...this.content, ...change }
    this.version += 1
  }
}

let server: ResumeServer
let preferences: MemoryPreferences
/** The notices that the user has got. */
let told: string[]
// Fake timers come before anything that could start a timer, and toasts are caught in `told`
// instead of being shown.
beforeEach(() => {
  vi.useFakeTimers()
  told = []
  vi.spyOn(toastQueue, 'add').mockImplementation((message) => void told.push(message))
  server = new ResumeServer()
  preferences = new MemoryPreferences()
})
afterEach(() => vi.useRealTimers())

/**
 * Makes a new container on the shared `preferences`, so a second call in one test acts like a
 * restart that finds the kept draft. The zero wait lets the first load finish.
 */
async function open() {
  const container = testContainer(server, { preferences })
  await container.read(authStateProvider.notifier).markSignedIn('sara')
  const state = new ResumeEditorState(container, tool, 'r1')
  state.open()
  await later(0)
  return state
}

test('two sections are typed while a second device changes a third: an update from the profile loses none of it', async () => {
  const state = await open()
  state.type('summary', 'طراح محصول')
  state.type('experience/a/bullets', 'یک\nدو')
  server.change({ skills: { groups: [{ name: 'ابزار', items: ['Figma', 'Git'] }] } })
  // The client still stands at version 1 while the server is at 2, so the typed sections have to
  // get past a conflict before the update is sent. `isStored` answers false, which means no resume
  // counts as having the update already.
  const synced = state.isAllStored().then(() => state.edit('sync_profile', {}, { isStored: () => false }))
  await later(10_000)
  expect(await synced).toBe(true)
  expect(server.content).toEqual({
    summary: 'طراح محصول',
    experience: [
      { ref: 'new', bullets: ['تازه'] },
      { ref: 'a', bullets: ['یک', 'دو'] },
    ],
    skills: { groups: [{ name: 'ابزار', items: ['Figma', 'Git'] }] },
  })
  // The screen has both the entry from the profile and the skill from the other device, not just
  // the server.
  expect(state.state.typed).toMatchObject({ 'experience/new/bullets': 'تازه', 'skills/0/items': 'Figma، Git' })
  expect(told).toEqual([])
})

test('what is typed after a lost answer is no conflict with what that had stored', async () => {
  const state = await open()
  server.troubles.push('answer lost')
  state.type('summary', 'طراح مح')
  // Long enough for the autosave to send and for the server's 500 ms, so the first text is stored
  // although its answer is lost.
  await later(1600)
  state.type('summary', 'طراح محصول ')
  await later(20_000)
  // The server gets the text without the trailing space, while the field keeps it: saving must not
  // take away a space in the middle of typing.
  expect([server.content.summary, state.state.typed.summary]).toEqual(['طراح محصول', 'طراح محصول '])
  expect(told.filter((text) => text.includes('جای دیگری'))).toEqual([])
})

test('somebody else wins only in the very field that both have changed, and the user is told', async () => {
  const state = await open()
  state.type('summary', 'مال من')
  state.type('skills/0/name', 'ابزارها')
  // The summary is now changed on both sides, the group name on one. So the summary gives way to
  // the other text, the name is stored, and there is a single notice.
  server.change({ summary: 'مال همکار' })
  await later(5000)
  expect([server.content.summary, state.state.typed.summary]).toEqual(Array(2).fill('مال همکار'))
  expect([server.content.skills.groups[0]!.name, told]).toEqual(['ابزارها', [expect.stringContaining('جای دیگری')]])
})

test('whoever leaves in mid-word with a bad connection finds the word, even after a restart', async () => {
  const first = await open()
  server.troubles.push('answer lost')
  first.type('summary', 'طراح م')
  await later(1600)
  // From here on each save fails, so the last word can survive in the preferences alone.
  server.on(call, () => {
    throw new TransportFailure('NETWORK')
  })
  first.type('summary', 'طراح محص')
  first.close()
  await later(300_000)
  const second = await open()
  // The server holds the shorter word from the lost answer. The draft remembers that word as sent,
  // so it doesn't pass for somebody else's change and replace the longer one.
  expect(second.state.typed.summary).toBe('طراح محص')
  server.on(call, ({ body }) => {
    server.change({ [String(body.section)]: body.value })
    return answerWith(server.answer())
  })
  await later(2000)
  expect(server.content.summary).toBe('طراح محص')
  // A third opening finds nothing left to save.
  expect((await open()).autosave.state).toBe('untouched')
})

test('the AI works on the last letter, or not at all', async () => {
  const state = await open()
  // The result names id and version without any content, so the polished summary can reach the
  // screen only by loading the resume again.
  const finished = (resume: JsonMap) => answerWith({ run: { run_id: 'x', status: 'completed', result: { resume } } })
  let asked = ''
  server.on(runs, () => {
    // Notes what the server had when the run arrived, which shows that the typed text was stored
    // first.
    asked = server.content.summary
    server.change({ summary: 'طراح ارشد محصول' })
    return finished({ id: 'r1', version: server.version })
  })
  state.type('summary', 'طراح محصول')
  const polished = state.runResumeAction('polish', { section: 'summary' }, { style: 'concise' })
  await later(5000)
  await polished
  expect([asked, state.state.typed.summary]).toEqual(['طراح محصول', 'طراح ارشد محصول'])

  // With the save refused, `storeTyped` throws before the run is sent, so the count of runs stays
  // at the one from above.
  server.on(call, refuseWith('VALIDATION_FAILED', 422, { message: 'خیلی بلند' }))
  state.type('summary', 'بلند')
  const refused = state.runResumeAction('write')
  await later(5000)
  await refused
  expect([server.received(runs).length, state.actions.state.error?.text]).toEqual([
    1,
    expect.stringContaining('ذخیره نشده'),
  ])
})

test('what is typed after an answer of the AI got lost stays, and the next press has that worked on', async () => {
  const state = await open()
  // Does the work once for each idempotency key and gives a repeated key the same result again.
  const results = new Map<unknown, JsonMap>()
  let isOffline = true
  server.on(runs, ({ body: { idempotency_key: key } }) => {
    if (!results.has(key)) {
      server.change({ summary: `${server.content.summary}!` })
      results.set(key, server.answer())
    }
    if (isOffline) throw new TransportFailure('NETWORK')
    return answerWith({ run: { run_id: 'x', status: 'completed', result: results.get(key) } })
  })
  // Loading fails as well, so the client can't find out by itself that the text was changed.
  server.on('GET /ai/resumes/r1', () => {
    if (isOffline) throw new TransportFailure('NETWORK')
    return answerWith(server.answer())
  })
  const polish = async () => {
    const polished = state.runResumeAction('polish', { section: 'summary' })
    await later(30_000)
    await polished
  }
  await polish()
  isOffline = false
  // The server now holds `طراح!`, which the client has never seen. It has to count as the AI's own
  // work: the typed text stays, and no notice appears.
  state.type('summary', 'طراح محصول')
  await later(5000)
  expect([state.state.typed.summary, told]).toEqual(['طراح محصول', []])
  // The repeated key brings back the result of version 2, older than the text just stored as
  // version 3. So the action runs again under a second key, this time on the new text.
  await polish()
  expect([state.state.typed.summary, results.size]).toEqual(['طراح محصول!', 2])
})

test('what a run brings is neither shown over a newer text nor taken for this resume where it is another', async () => {
  const state = await open()
  const run = (resume: JsonMap) => answerWith({ run: { run_id: 'x', status: 'completed', result: { resume } } })
  // Version 0 is older than the loaded version 1, so its summary must not be shown.
  server.on(runs, run({ id: 'r1', version: 0, content: { summary: 'قدیمی' } }))
  await state.runResumeAction('write')
  server.on(runs, run({ id: 'r2', version: 1, content: { summary: 'Designer' } }))
  await state.runResumeAction('translate', undefined, { target_language: 'en' })
  // The content of `r2` stays out of the typed fields; its id alone is kept, for the screen to
  // open.
  expect([state.state.typed.summary, state.state.madeId]).toEqual(['طراح', 'r2'])
})

test('the list has a translation once that is there, also for whoever has left the resume meanwhile', async () => {
  const state = await open()
  let names = ['r1']
  server.on('GET /ai/resumes', () => answerWith({ resumes: names.map((id) => ({ id })) }))
  const list = resumesProvider(state.state.config.paths.resumes)
  state.container.listen(list, () => {})
  const run = (status: string) => answerWith({ run: { run_id: 'x', status } })
  server.on(runs, run('running')).on('GET /ai/tools/runs/x', run('running'))
  // Not awaited: the run ends only when the clock is moved further down, so waiting here would
  // block the test.
  void state.runResumeAction('translate', undefined, { target_language: 'en' })
  await later(100)
  // Closing refreshes the list at once, when the translation isn't there yet. The final list
  // therefore needs a second refresh, after the run has completed.
  state.close()
  await later(10_000)
  names = ['r2', 'r1']
  server.on('GET /ai/tools/runs/x', run('completed'))
  await later(5000)
  expect(state.container.read(list).value?.map(({ id }) => id)).toEqual(names)
})

test('a preview without its page is a failure that can be tried again', async () => {
  // Set before opening, because opening already loads the preview.
  server.on('GET /ai/resumes/r1/preview', answerWith({ html: '' }))
  const { preview } = await open()
  expect(preview.state.error).toBeDefined()
  server.on('GET /ai/resumes/r1/preview', answerWith({ html: '<p>' }))
  // The same call serves as the retry, and its success leaves no error behind.
  await preview.load()
  expect(preview.state).toEqual({ loading: false, value: '<p>' })
})
