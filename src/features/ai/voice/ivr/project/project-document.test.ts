/*
 * Tests how `ProjectDocument` brings typed text to the server through slow saves, lost answers,
 * other people's changes and pages that close too early. `ProjectServer` plays the other side,
 * with a version check and failures that a test queues up. Time is faked, so nothing is saved
 * until a test moves the clock past the autosave's pause of 1200 ms and the server's `saveTime`.
 * Most expectations compare three things: the text on the page, the text on the server and the
 * notices shown.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { IvrProject } from '../records/ivr-project.ts'
import { ProjectDocument } from './project-document.ts'

type Sent = JsonMap & { readonly messages: readonly JsonMap[] }

/**
 * The async variant also lets promises settle between timers, which the chain of request, answer
 * and next save needs.
 */
const later = (time: number) => vi.advanceTimersByTimeAsync(time)

/** Keeps one project as the real server does, and loses answers on demand. */
class ProjectServer extends FakeServer {
  project: Sent = {
    id: 'p1',
    lock_version: 1,
    business_name: 'آریا',
    details: {},
    messages: [
      { id: 'm1', kind: 'welcome', title: 'خوش‌آمد', script: 'سلام' },
      { id: 'm2', kind: 'menu', title: 'فهرست', script: 'فروش، ۱' },
    ],
  }
  /** What happens to the next saves. */
  readonly troubles: ('lost on the way' | 'answer lost')[] = []
  saveTime = 100

  constructor() {
    super()
    const tell = () => answerWith({ project: this.project })
    this.on('GET /ai/ivr/projects/p1', tell)
    this.on('PATCH /ai/ivr/projects/p1', async ({ body }) => {
      // Each save uses up one trouble. A save lost on the way fails before anything is stored;
      // with a lost answer the project is changed first and the error comes after, so page and
      // server disagree about what was saved.
      const trouble = this.troubles.shift()
      if (trouble === 'lost on the way') throw new TransportFailure('NETWORK')
      await new Promise((resolve) => setTimeout(resolve, this.saveTime))
      if (body.lock_version !== this.project.lock_version) {
        return refuseWith('CONFLICT', 409, { message: 'تغییر کرده', meta: { project: this.project } })
      }
      this.change(body as Sent)
      if (trouble) throw new TransportFailure('NETWORK')
      return tell()
    })
  }

  change({ messages = this.project.messages, ...change }: Partial<Sent>) {
    // A message without an id is named by its place: the third becomes `m3`. Sending a stored
    // message again without its id could thus give it another name.
    const named = messages.map((message, index) => ({ ...message, id: message.id ?? `m${index + 1}` }))
    // The version is set last, so the `lock_version` in a save's body can't overwrite the raised
    // one.
    this.project = { ...this.project, ...change, messages: named, lock_version: Number(this.project.lock_version) + 1 }
  }

  changeScript(position: number, script: string) {
    this.change({ messages: this.project.messages.map((it, index) => (index === position ? { ...it, script } : it)) })
  }

  get scripts() {
    return this.project.messages.map(({ script }) => script)
  }
}

let server: ProjectServer
/** The notices that the user has got. */
let told: string[]
let preferences: MemoryPreferences
beforeEach(() => {
  vi.useFakeTimers()
  told = []
  vi.spyOn(toastQueue, 'add').mockImplementation((message) => void told.push(message))
  server = new ProjectServer()
  preferences = new MemoryPreferences()
})
afterEach(() => vi.useRealTimers())

const blank = IvrProject.fromJson({})
const scriptsOf = ({ state }: ProjectDocument) => state.project.messages.map(({ script }) => script)

/** A page about the project; another one stands for a second phone or a later visit. */
async function open(container = testContainer(server, { preferences })) {
  const document = new ProjectDocument(container, blank, 'p1')
  document.open()
  await document.load()
  return { document, container, type: (script: string, position = 0) => document.editMessage(position, { script }) }
}

test('what is typed during a slow save follows it', async () => {
  const { document, type } = await open()
  server.saveTime = 5000
  // The first save goes out at 1200 ms and takes until 6200. The second text is typed at 2000, in
  // the middle of it, so the answer must neither replace it nor mark it as stored.
  type('سلام و')
  await later(2000)
  type('سلام و درود')
  await later(20_000)
  expect([scriptsOf(document)[0], server.scripts[0], document.autosave.state]).toEqual([
    'سلام و درود',
    'سلام و درود',
    'saved',
  ])
  // One read when the page opened and two saves.
  expect([server.requests.length, told]).toEqual([3, []])
})

test('a lost answer is no conflict with anybody, and a new message is stored only once', async () => {
  const { document, type } = await open()
  server.troubles.push('answer lost')
  const { messages } = document.state.project
  document.edit({ messages: [...messages, { id: null, kind: 'queue', title: 'صف', script: 'صبر', enabled: true }] })
  // The save was stored at 1300 ms and its answer lost, so the new message has an id on the server
  // but still `null` on the page.
  await later(1500)
  type('صبر کنید', 2)
  await later(20_000)
  expect(server.scripts).toEqual(['سلام', 'فروش، ۱', 'صبر کنید'])
  expect([scriptsOf(document), document.state.project.messages[2]!.id]).toEqual([server.scripts, 'm3'])
  expect([document.state.hasChanged, told]).toEqual([false, [expect.stringContaining('اینترنت')]])
})

test('a build has raised the version: what is typed after it is stored all the same', async () => {
  const { document, type } = await open()
  // Raises the version from 1 to 2 without touching the texts. The save with version 1 is refused,
  // but the project that comes with the refusal has the known content, so the page takes over the
  // version and sends again without a notice.
  server.change({ status: 'ready' })
  type('درود')
  await later(5000)
  expect([server.scripts[0], document.state.project.status, told]).toEqual(['درود', 'ready', []])
})

test('somebody else wins where both have changed the same thing, and only there; the user is told', async () => {
  const { document, type } = await open()
  type('مال من')
  type('فروش، ۱. پشتیبانی، ۲', 1)
  document.edit({ details: { ...document.state.project.details, website: 'arya.ir' } })
  server.changeScript(0, 'مال همکار')
  server.change({ business_name: 'آریا نو' })
  // Read after the edits, which raise it themselves: only the merge can account for a further
  // rise.
  const { revision } = document.state
  await later(5000)
  expect(server.scripts).toEqual(['مال همکار', 'فروش، ۱. پشتیبانی، ۲'])
  expect(server.project).toMatchObject({ business_name: 'آریا نو', details: { website: 'arya.ir' } })
  expect([scriptsOf(document), document.state.project.businessName]).toEqual([server.scripts, 'آریا نو'])
  expect([told, document.state.revision > revision]).toEqual([['تغییر کرده'], true])
})

test('a colleague who writes after a lost answer replaces nothing that was typed since', async () => {
  const { document, type } = await open()
  server.troubles.push('answer lost')
  type('سلام و')
  await later(1500)
  // The server now has the user's first text and the colleague's second one. The page must
  // recognise the first as its own from what it sent unanswered; otherwise it would pass for
  // somebody else's change and replace the longer text typed since.
  server.changeScript(1, 'مال همکار')
  type('سلام و درود')
  await later(20_000)
  expect([scriptsOf(document), server.scripts]).toEqual(Array(2).fill(['سلام و درود', 'مال همکار']))
})

test.each([['lost on the way'], ['answer lost']] as const)(
  'whoever leaves in mid-word (%s) and comes back at once finds the word, and it is stored',
  async (trouble) => {
    const { document, type } = await open()
    server.troubles.push(trouble)
    type('سلام و در')
    document.close()
    // Lets promises settle but no time pass: a save that needs its 100 ms is still unfinished when
    // the second page opens.
    await later(0)
    // This page has a container of its own and shares only `preferences` with the first, so the
    // word has to come from the draft kept there.
    const second = await open()
    expect(scriptsOf(second.document)[0]).toBe('سلام و در')
    second.type('سلام و درود')
    await later(120_000)
    expect([scriptsOf(second.document)[0], server.scripts[0]]).toEqual(Array(2).fill('سلام و درود'))
    // Once all is stored, no draft may be left behind.
    expect([...preferences.entries.keys()].filter((key) => key.includes('ivr'))).toEqual([])
  },
)

test('a project that is created keeps the texts that were there, one by one, and what is typed meanwhile', async () => {
  const container = testContainer(server, { preferences })
  const document = new ProjectDocument(container, blank)
  document.open()
  const message = (kind: string, script: string) => ({ id: null, kind, title: kind, script, enabled: true })
  const messages = [message('welcome', 'یک'), message('queue', 'دو'), message('welcome', 'سه')]
  document.edit({ businessName: 'نان سحر ', messages })
  server.on('POST /ai/ivr/projects', ({ body }) => {
    // Stands for typing while the creation is under way: the name in the answer is already older
    // than the one on the page.
    document.edit({ businessName: 'نان سحر و پسران' })
    server.project = { ...server.project, business_name: body.business_name }
    return answerWith({ project: server.project })
  })
  // Awaited only after the clock has moved, since the save inside waits for a fake timer and would
  // otherwise never end.
  const stored = document.store()
  await later(5000)
  expect(await stored).toBe(true)
  // The created project had `m1` of kind welcome and `m2` of kind menu. The first text takes over
  // `m1`; the queue and the second welcome find none of their kind left, go out without ids and
  // are named by place. The unused menu is gone.
  expect(server.project.messages).toMatchObject([
    { id: 'm1', script: 'یک' },
    { id: 'm2', script: 'دو' },
    { id: 'm3', script: 'سه' },
  ])
  expect([server.project.business_name, document.state.project.businessName]).toEqual(Array(2).fill('نان سحر و پسران'))
})

test('an unsaved project outlives its page', () => {
  const container = testContainer(server, { preferences })
  const first = new ProjectDocument(container, blank)
  first.chooseStarter('promo')
  first.edit({ businessName: 'نان سحر' })
  // The first page was neither opened nor closed, so the draft must have been kept with the edits
  // themselves.
  const second = new ProjectDocument(container, blank)
  expect(second.state).toMatchObject({ starter: 'promo', project: { businessName: 'نان سحر' } })
  second.reset(blank)
  expect(new ProjectDocument(container, blank).state).toMatchObject({ starter: 'menu', project: blank })
})
