/*
 * Drives the whole state of the telephone menu generator against a fake server, without any page.
 * The tests open a project, edit it or start an action, let the fake time pass, and then look at
 * the state and at the requests the server received. Every `open` builds a new container, but
 * within one test they share the server and the preferences, so opening again acts like a later
 * page on the same device.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { pickers } from '#platform/pickers.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { IvrGeneratorState } from './ivr-generator-state.ts'
import { uploadMusic } from './sound/upload-music.ts'

/**
 * Writing messages and building files are both runs of this one route. The result tells them
 * apart: `messages` for the one, `render` for the other.
 */
const runs = 'POST /ai/tools/ivr_voice_generator/runs'
/**
 * Only `shop` brings departments of its own; the tests also choose a type that isn't listed here.
 */
const tool = AiToolDefinition.fromJson({
  slug: 'ivr_voice_generator',
  ivr: { businesses: [{ key: 'shop', departments: [{ name: 'سفارش', key: '1' }] }] },
})
const message = (id: string, kind: string, script: string) => ({ id, kind, title: kind, script })
/**
 * The two menus show that only the first message of a kind is filled. Version 3 is what the first
 * build has to send.
 */
const project = {
  id: 'p1',
  lock_version: 3,
  messages: [message('m1', 'welcome', 'سلام'), message('m2', 'menu', 'فروش'), message('m3', 'menu', 'دیگر')],
}
const quote = { accepted_credits: '12.0000', enough_credit: true }
const made = { id: 'r1', status: 'completed', version: 2, charged_credits: '9' }

let server: FakeServer
let preferences: MemoryPreferences
// The clock is faked before any state exists, so the timers of the states run on it too. The PATCH
// answers with the fields it was sent and version 4, while the GET goes on giving the project
// above.
beforeEach(() => {
  vi.useFakeTimers()
  preferences = new MemoryPreferences()
  server = new FakeServer()
    .on('GET /ai/ivr/projects/p1', answerWith({ project }))
    .on('GET /ai/ivr/projects/p1/quote', answerWith({ quote }))
    .on('PATCH /ai/ivr/projects/p1', ({ body }) => answerWith({ project: { ...project, ...body, lock_version: 4 } }))
})
afterEach(() => vi.useRealTimers())

/**
 * Also lets pending promises go on, which is all that `later(0)` is for.
 */
const later = (time: number) => vi.advanceTimersByTimeAsync(time)
const finished = (result: JsonMap): FakeAnswer => answerWith({ run: { run_id: 'run1', result } })
const scriptsOf = ({ project }: IvrGeneratorState) => project.messages.map(({ script }) => script)

/**
 * Signs in before the state is made, since guests have no projects. `open` of the state only
 * starts the reading; the wait lets it finish.
 */
async function open(projectId?: string) {
  const container = testContainer(server, { preferences })
  await container.read(authStateProvider.notifier).markSignedIn('sara')
  const state = new IvrGeneratorState(container, tool, projectId)
  state.open()
  await later(0)
  return state
}

test('what the AI writes goes into the first message of its kind, unless that was edited meanwhile', async () => {
  const state = await open('p1')
  // The project has no `queue` message, so that text has nowhere to go. The lines are joined by
  // line breaks and the empty one is kept, which gives the blank line in the expected menu.
  const written = ['welcome', 'menu', 'queue'].map((kind) => ({ kind, lines: ['تازه', '', kind] }))
  // The edit happens inside the answer, thus after the request was sent and before its result
  // arrives.
  server.on(runs, () => {
    state.document.editMessage(0, { script: 'سلام، مال من' })
    return finished({ messages: written, notices: [{ text: 'مرور کنید.' }, { text: 'عددها را هم.' }] })
  })
  const writing = state.scripts.write()
  await later(100)
  await writing
  expect(scriptsOf(state)).toEqual(['سلام، مال من', 'تازه\n\nmenu', 'دیگر'])
  expect(state.state.notice).toBe('مرور کنید. عددها را هم.')

  // A message with no lines, or with an empty list of them, must not clear the text that is there.
  server.on(runs, finished({ messages: [{ kind: 'menu' }, { kind: 'welcome', lines: [] }] }))
  const again = state.scripts.write()
  await later(5000)
  await again
  expect(scriptsOf(state)).toEqual(['سلام، مال من', 'تازه\n\nmenu', 'دیگر'])
})

test('a price counts only for what it was asked for', async () => {
  const state = await open('p1')
  // A quote remembers the revision of the document it was asked for, and any edit raises that of
  // the document.
  const hasPrice = () => state.output.state.quote?.revision === state.document.state.revision
  await state.output.requestQuote()
  expect(hasPrice()).toBe(true)
  state.document.editMessage(0, { script: 'سلام و درود' })
  expect(hasPrice()).toBe(false)
  // With an outdated price the build doesn't even reach the server.
  await state.output.build()
  expect(server.received(runs)).toEqual([])

  // This time the text changes while the price is on its way, so the answer is already too old
  // when it arrives.
  server.on('GET /ai/ivr/projects/p1/quote', () => {
    state.document.editMessage(0, { script: 'سلام' })
    return answerWith({ quote })
  })
  await state.output.requestQuote()
  // The single PATCH is that of the first edit, stored before the price was asked for.
  expect([hasPrice(), server.received('PATCH /ai/ivr/projects/p1').length]).toEqual([false, 1])
})

test('nobody learns the price of a text that could not be stored', async () => {
  const state = await open('p1')
  // The price is worked out from what the server has, so a refused save has to stop the request
  // for it.
  server.on('PATCH /ai/ivr/projects/p1', refuseWith('VALIDATION_FAILED', 422, { message: 'خیلی بلند' }))
  state.document.editMessage(0, { script: 'خیلی بلند' })
  await state.output.requestQuote()
  expect(state.actions.state.error?.text).toContain('ذخیره نشده')
  expect(server.received('GET /ai/ivr/projects/p1/quote')).toEqual([])
})

test('a build that is refused for its old price asks for a new one; after any other failure it can be tried again', async () => {
  const state = await open('p1')
  await state.output.requestQuote()
  // A run that failed in the making leaves the price as it was, so the same build can be started
  // again.
  server.on(runs, answerWith({ run: { run_id: 'run1', status: 'failed', failure_code: 'synthesis_failed' } }))
  await state.output.build()
  expect([state.output.state.quote?.acceptedCredits, state.actions.state.error?.code]).toEqual([
    '12.0000',
    'synthesis_failed',
  ])
  // Here the price itself is refused, and keeping it would have every further try refused too.
  server.on(runs, refuseWith('CONFLICT', 409, { meta: { tool_code: 'quote_outdated' } }))
  await state.output.build()
  expect(state.output.state.quote).toBeUndefined()
})

test('files show though the read after them fails, and the next build knows that they have raised the version', async () => {
  const state = await open('p1')
  state.goTo('output')
  await state.output.requestQuote()
  // The build succeeds, but reading the project afterwards fails. The render in the run's own
  // result has to be enough, and the failed read must not show up as an error.
  server.on('GET /ai/ivr/projects/p1', refuseWith('SERVER_ERROR', 500)).on(runs, finished({ render: made }))
  await state.output.build()
  await later(0)
  expect(state.output.state).toMatchObject({ render: { id: 'r1' }, quote: undefined })
  expect([state.state.notice, state.actions.state.error]).toEqual([expect.stringContaining('9 اعتبار'), undefined])

  server.on('GET /ai/ivr/projects/p1', answerWith({ project: { ...project, lock_version: 4 } }))
  await state.output.requestQuote()
  // Whoever goes on writing meanwhile hears of it too.
  state.goTo('script')
  toastQueue.subscribe(() => {})
  await state.output.build()
  // The first build raised the version from 3 to 4; sending 3 again would be out of date.
  expect(server.received(runs).map(({ body }) => body.lock_version)).toEqual([3, 4])
  // The user has left the output step by now, so the charge is looked for in a toast.
  expect(toastQueue.current?.message).toContain('9 اعتبار')
})

test('a build that an earlier page has begun shows with its project, wherever the tool is opened', async () => {
  const first = await open('p1')
  await first.output.requestQuote()
  // The run is only queued, so the first page closes while it is still going on. The answer for
  // `run1` set up below lets it finish in the meantime.
  server.on(runs, answerWith({ run: { run_id: 'run1', status: 'queued' } }))
  void first.output.build()
  await later(100)
  first.close()
  server.on('GET /ai/tools/runs/run1', finished({ render: made }))

  // Opened without a project, the tool points to `p1` by `elsewhere` instead of taking over the
  // run itself.
  const tool = await open()
  expect([tool.state.elsewhere, tool.actions.state.action]).toEqual(['p1', undefined])
  tool.close()
  // A different project must show neither the files nor a way to them.
  const other = await open('p2')
  expect([other.output.state.render, other.state.elsewhere]).toEqual([undefined, undefined])
  other.close()
  const again = await open('p1')
  expect(again.output.state.render).toMatchObject({ id: 'r1', chargedCredits: '9' })
  // Still the one request: the later pages followed the run and didn't start it again.
  expect(server.received(runs).length).toBe(1)
})

test('a build whose answer was lost with its page is followed by its project', async () => {
  const first = await open('p1')
  await first.output.requestQuote()
  // Never answers, so the page closes without having learned the id of its run.
  server.on(runs, () => new Promise<never>(() => {}))
  void first.output.build()
  await later(100)
  first.close()

  const renders = (status: string) => answerWith({ project: { ...project, renders: [{ ...made, status }] } })
  // The project's own list of renders is now the only trace of the build. A queued entry is enough
  // for the page to show it as running.
  server.on('GET /ai/ivr/projects/p1', renders('queued'))
  const again = await open('p1')
  expect(again.actions.state).toMatchObject({ action: 'build', isRun: true })
  server.on('GET /ai/ivr/projects/p1', renders('completed'))
  // Time enough for the project to be read again, now with the finished render.
  await later(2000)
  expect([again.actions.state.action, again.project.renders[0]?.status]).toEqual([undefined, 'completed'])
  expect(server.received(runs).length).toBe(1)
})

test('another type of business brings its departments, unless the user has named their own', async () => {
  const state = await open()
  state.chooseBusinessType('shop')
  // The departments of the type are not copied into the project; `undefined` means that the user
  // hasn't named any.
  expect(state.project.details.departments).toBeUndefined()
  const edit = (name: string) => state.document.editDetails({ departments: [{ name, key: '1' }] })
  edit('نان')
  state.chooseBusinessType('private_company')
  expect([state.project.businessType, state.project.details.departments]).toEqual([
    'private_company',
    [{ name: 'نان', key: '1' }],
  ])
  // A blank name doesn't count as the user's own, so the next change of type clears the list.
  edit(' ')
  state.chooseBusinessType('shop')
  expect(state.project.details.departments).toBeUndefined()
})

test('messages are written with the departments that the form shows, also before somebody has touched those', async () => {
  const state = await open('p1')
  // Leaves `details.departments` undefined, yet the request below has to carry the shop's list, as
  // that is what the form shows.
  state.chooseBusinessType('shop')
  server.on('POST /ai/ivr/compose', answerWith({ messages: [{ kind: 'menu', lines: ['سفارش، عدد 1'] }] }))
  await state.scripts.compose()
  const departments = [{ name: 'سفارش', key: '1' }]
  expect(server.received('POST /ai/ivr/compose')).toMatchObject([{ body: { details: { departments } } }])
  expect(scriptsOf(state)).toEqual(['سلام', 'سفارش، عدد 1', 'دیگر'])
})

test('ready messages follow the business as soon as its form is left; those of the user’s own stay and are marked', async () => {
  const state = await open('p1')
  const compose = 'POST /ai/ivr/compose'
  // The text depends on the opening hours, with a greeting where there are none, so messages made
  // before and after the edit differ.
  server.on(compose, ({ body }) => {
    const { open } = (body as { details: { open: string } }).details
    return answerWith({ messages: ['welcome', 'menu'].map((kind) => ({ kind, lines: [`${kind} ${open || 'سلام'}`] })) })
  })
  // Exactly what the server gives for the form as it is now, so this message counts as a ready one
  // and may be replaced. The two menus don't match theirs; they stay and are listed as outdated.
  state.document.editMessage(0, { script: 'welcome سلام' })
  state.goTo('business')
  state.document.editDetails({ open: '9' })
  state.goTo('output')
  await later(0)
  expect([scriptsOf(state), state.state.outdated]).toEqual([
    ['welcome 9', 'فروش', 'دیگر'],
    ['فروش', 'دیگر'],
  ])
  // This visit changes nothing in the form, so it must not add to the requests.
  state.goTo('business')
  state.goTo('script')
  await later(0)
  expect(server.received(compose).length).toBe(2)
})

test('what one tap has written anew comes back with another, except where it was edited since', async () => {
  const state = await open('p1')
  server.on(
    'POST /ai/ivr/compose',
    answerWith({ messages: ['welcome', 'menu'].map((kind) => ({ kind, lines: [kind] })) }),
  )
  await state.scripts.compose()
  expect(scriptsOf(state)).toEqual(['welcome', 'menu', 'دیگر'])
  // An edit after the writing makes this text the user's own, so `restore` brings back only the
  // first message. Then `replaced` is empty and there is nothing left to undo.
  state.document.editMessage(1, { script: 'menu 2' })
  state.scripts.restore()
  expect([scriptsOf(state), state.state.replaced]).toEqual([['سلام', 'menu 2', 'دیگر'], undefined])
})

test('own music needs the right to play it, and room on the server; without any there is nothing to build', async () => {
  const state = await open('p1')
  // Chooses own music without having uploaded any, so there is no `upload_id` and even the price
  // isn't asked for.
  state.changeSetting('music', { mode: 'upload' })
  await state.output.requestQuote()
  expect(state.actions.state.error?.text).toContain('هنوز انتخاب نکرده‌اید')
  expect(server.received('GET /ai/ivr/projects/p1/quote')).toEqual([])
  // One byte more than 20 × 1,048,576, the smallest size that is refused.
  const pick = vi.spyOn(pickers, 'files').mockResolvedValue([new File([new Uint8Array(20 * 1_048_576 + 1)], 'a.mp3')])
  await uploadMusic(state)
  // No calls of the picker: the right to the music is asked for before the user has to choose a
  // file.
  expect([pick.mock.calls.length, state.actions.state.error?.text]).toEqual([0, expect.stringContaining('حق استفاده')])
  state.set({ hasMusicRights: true })
  await uploadMusic(state)
  expect(state.actions.state.error?.text).toContain('20 مگابایت')
  pick.mockResolvedValue([new File(['la'], 'a.mp3')])
  server.on('POST /ai/ivr/music', answerWith({ music: { id: 'u1', name: 'a.mp3' } }))
  await uploadMusic(state)
  // The uploaded file's id and name join the mode, which makes the setting complete.
  expect(state.project.settings.music).toEqual({ mode: 'upload', upload_id: 'u1', upload_name: 'a.mp3' })
})
