/*
 * Drives the builder state as its screens do, against a fake server and a fake clock. Each test
 * opens a state, sets the server's next answer, lets time pass while a run or an edit is under
 * way, and then checks the step shown, the outline kept and the request bodies sent. Answers are
 * replaced in the middle of a test by registering the same route again, so the order of those
 * calls matters: an answer has to stand before the work that asks for it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { PresentationBuilderState, type PresentationStart } from './presentation-builder-state.ts'
import { saveTitle } from './presentation-sheets.tsx'
import { moveSlide } from './slides/slide-edits.tsx'

// The clock has to be fake before a state is opened, or its waiting would run on real time and the
// advances below would do nothing.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const runs = 'POST /ai/tools/presentation_builder/runs'
const reading = 'GET /ai/presentations/p1'
const editing = 'PATCH /ai/presentations/p1'

const outline = { title: 'طرح', slides: [{ id: 's1', layout: 'quote', title: 'یک', points: ['الف'] }] }
const planned = { id: 'p1', status: 'outline_ready', outline }
const slides = ['a', 'b', 'c'].map((id) => ({ id }))
const made = {
  ...planned,
  status: 'completed',
  version: 1,
  slides,
  theme: 'night',
  aspect_ratio: '4:3',
  language: 'en',
}
const presentation = (json: JsonMap) => answerWith({ presentation: json })
/**
 * A run that is completed in its very first answer, with the presentation as its result.
 */
const done = (json: JsonMap) =>
  answerWith({ run: { run_id: 'r1', status: 'completed', result: { presentation: json } } })

/**
 * The given fields are spread last, so a test can add to the tool, such as a guest limit, or
 * replace its defaults.
 */
const toolOf = (json: JsonMap = {}) =>
  AiToolDefinition.fromJson({
    slug: 'presentation_builder',
    input_types: [{ key: 'text' }, { key: 'topic' }],
    presentation: { languages: [{ key: 'fa' }, { key: 'en' }], themes: [{ key: 'professional' }, { key: 'night' }] },
    ...json,
  })

/**
 * Without a start of its own, a test opens p1 from the server; the 10 ms let that first reading
 * arrive.
 */
async function open(first: JsonMap = planned, start: PresentationStart = { presentationId: 'p1' }, tool?: JsonMap) {
  const server = new FakeServer().on(reading, presentation(first))
  const state = new PresentationBuilderState(testContainer(server), toolOf(tool), start)
  state.open()
  await vi.advanceTimersByTimeAsync(10)
  // The work has already begun when it is passed in. Time is moved on before it is awaited, since
  // an await alone would hang on timers that never fire.
  const during = async (work: Promise<unknown>) => {
    await vi.advanceTimersByTimeAsync(5000)
    await work
  }
  return { server, state, during, sent: () => server.received(runs).map(({ body }) => body) }
}

test('the outline stays as typed, through a failed run too, and is what the slides are made from', async () => {
  const { server, state, during, sent } = await open()
  const [row] = state.state.outline.rows
  // Only spaces and line breaks stand in it, so a row like this is not sent unless a test fills
  // something in.
  const blank = { ...row!, id: null, title: ' ', points: '\n' }
  // Three rows, of which two are sent: "x" is blank, while "y" has no title but one point, which
  // is enough. The editor still holds all three afterwards.
  state.changeOutline({
    rows: [
      { ...row!, title: 'من ' },
      { ...blank, key: 'x' },
      { ...blank, key: 'y', points: 'ب' },
    ],
  })
  server.on(runs, answerWith({ run: { run_id: 'r1', status: 'failed', failure_code: 'insufficient_credits' } }))
  await during(state.generateFromOutline())
  expect(state.actions.state.error?.text).toContain('اعتبار')

  server.on(runs, done(made))
  await during(state.generateFromOutline())
  // Index 1 is the second order; index 0 is the one that failed.
  expect(sent()[1]).toMatchObject({
    action: 'generate',
    presentation_id: 'p1',
    outline: {
      title: 'طرح',
      slides: [
        { id: 's1', layout: 'quote', title: 'من', points: ['الف'] },
        { layout: 'quote', title: '', points: ['ب'] },
      ],
    },
  })
  expect([state.state.step, state.state.outline.rows.length]).toEqual(['slides', 3])
  // Made anew, they look and speak the same.
  expect(state.state.settings).toMatchObject({ theme: 'night', aspectRatio: '4:3', language: 'en' })
})

test('an outline outlives its presentation, which was deleted elsewhere', async () => {
  const { server, state, during, sent } = await open(made)
  state.goTo('outline')
  state.changeOutline({ title: 'من' })
  // Both the presentation and the run are now refused as not found. The next order has to go
  // without the lost id but still carry the edited title.
  server.on(reading, refuseWith('NOT_FOUND', 404)).on(runs, refuseWith('NOT_FOUND', 404))
  await during(state.generateFromOutline())
  server.on(runs, done({ ...made, id: 'p2' }))
  await during(state.generateFromOutline())
  expect(sent()[1]).toMatchObject({ outline: { title: 'من' } })
  expect(sent()[1]).not.toHaveProperty('presentation_id')
  expect(state.state.step).toBe('slides')
})

test('what is being made elsewhere can’t be ordered again, and its first slides come to the front', async () => {
  const { server, state, during, sent } = await open({ ...planned, status: 'generating' })
  await during(state.generateFromOutline())
  state.fill({ topic: 'قهوه' })
  await during(state.startFromSource('quick'))
  expect([sent(), state.state.step]).toEqual([[], 'outline'])
  // The first slide arrives while the rest are still being made, and that moves the user to the
  // slides. Whoever then goes back to the outline is left there when the remaining slides come.
  server.on(reading, presentation({ ...made, status: 'generating', slides: slides.slice(0, 1) }))
  await vi.advanceTimersByTimeAsync(3100)
  expect(state.state.step).toBe('slides')
  state.goTo('outline')
  server.on(reading, presentation(made))
  await vi.advanceTimersByTimeAsync(3100)
  expect([state.state.step, state.isBusy]).toEqual(['outline', false])
})

test('a slide stays selected wherever it moves; once it is gone, the one in its place is', async () => {
  const { server, state, during } = await open(made)
  // Index 2 is "c". After the move it is followed by its id to index 1; once it is deleted, index
  // 1 stays and now means "b".
  state.select(2)
  const [a, b, c] = slides
  server.on(editing, presentation({ ...made, version: 2, slides: [a, c, b] }))
  await during(moveSlide(state, state.document.state!.slides[2]!, 1))
  expect(state.state.selected).toEqual({ id: 'c', index: 1 })
  server.on(editing, presentation({ ...made, version: 3, slides: [a, b] }))
  await during(state.document.edit('delete_slide', { slide_id: 'c' }, { isStored: () => false }))
  expect(state.state.selected).toEqual({ id: 'b', index: 1 })
})

test('a result that is carried over needs no text beside it; whoever begins anew lets go of it', async () => {
  const { server, state, during, sent } = await open(planned, { from: 'r0' })
  server.on(runs, done(planned))
  await during(state.startFromSource('outline'))
  expect(sent()).toMatchObject([{ input_type: 'text', text: '', source_run: 'r0' }])
  // This lets go of "r0", so the next start has neither text nor source. It ends in a validation
  // error before any request, which is why the count stays at 1.
  state.startNew()
  await during(state.startFromSource('outline'))
  expect([sent().length, state.actions.state.error?.code]).toEqual([1, 'validation'])
  state.fill({ sourceText: ' قهوه ' })
  await during(state.startFromSource('outline'))
  expect(sent()[1]).toMatchObject({ text: 'قهوه' })
  expect(sent()[1]).not.toHaveProperty('source_run')
})

test('who signs in has slides made from what stands there, not from the guest’s presentation', async () => {
  const { server, state, during, sent } = await open(planned, {}, { guest: { daily_limit: 2 } })
  state.fill({ inputType: 'topic', topic: 'قهوه' })
  server.on(runs, done(planned))
  await during(state.startFromSource('outline'))
  state.changeOutline({ title: 'من' })
  // The tool comes back without its guest limit, as after signing in. The guest's presentation and
  // run are dropped, while the outline and its step stay.
  state.onToolChanged(toolOf())
  expect([state.document.state, state.state.run, state.state.step]).toEqual([undefined, undefined, 'outline'])
  server.on(runs, done(made))
  await during(state.generateFromOutline())
  expect(sent()[1]).toMatchObject({ outline: { title: 'من' } })
  expect(sent()[1]).not.toHaveProperty('presentation_id')
})

// A failed presentation without an outline has nothing to show, so it leads to the start with an
// error; a finished one opens at its slides.
test.each([
  [{ id: 'p1', status: 'failed' }, 'start', 'validation'],
  [made, 'slides', undefined],
])('opened from the history, %j shows at "%s"', async (json, step, code) => {
  const { state } = await open(json)
  expect([state.state.step, state.actions.state.error?.code]).toEqual([step, code])
})

test('slides are made under the name that their presentation was given before', async () => {
  const { server, state, during, sent } = await open()
  // The outline in this answer still has the old title "طرح", yet the order below must carry the
  // new name.
  server.on(editing, presentation({ ...planned, version: 1, title: 'نام تازه' }))
  await during(saveTitle(state, state.document.state!, 'نام تازه'))
  server.on(runs, done(made))
  await during(state.generateFromOutline())
  expect(sent()).toMatchObject([{ outline: { title: 'نام تازه', slides: [{ id: 's1' }] } }])
})

test('a guest’s outline is there again from when it shows, until its slides are made', async () => {
  const guest = { guest: { daily_limit: 2 } }
  const { server, state, during } = await open(planned, {}, guest)
  // A second state on the same container, never opened: what it shows at once can only be what the
  // first one left there.
  const again = () => new PresentationBuilderState(state.container, toolOf(guest), {}).state
  state.fill({ inputType: 'topic', topic: 'انرژی خورشیدی' })
  server.on(runs, done(planned))
  await during(state.startFromSource('outline'))
  expect(again()).toMatchObject({ step: 'outline', outline: { title: 'طرح' } })
  server.on(runs, done({ ...planned, status: 'completed', slides }))
  await during(state.generateFromOutline())
  expect([state.state.step, again().step]).toEqual(['slides', 'start'])
})

test('an edited outline is there again with its presentation, after another one was opened', async () => {
  const { server, state, during } = await open()
  server.on('GET /ai/presentations/p2', presentation({ ...made, id: 'p2' }))
  state.changeOutline({ title: 'من' })
  // p2 brings its own outline, titled "طرح". The server's p1 has that title too, so "من" at the
  // end can only come from the edits that were kept for p1.
  await during(state.openPresentation('p2'))
  expect(state.state.outline.title).toBe('طرح')
  await during(state.openPresentation('p1'))
  expect(state.state).toMatchObject({ step: 'outline', outline: { title: 'من' } })
})
