/*
 * Checks what a tool page finds when it is opened after a run was started elsewhere or earlier: on
 * a closed page, before a restart, in another tab, or under another sign-in. `phone` builds a fake
 * server and stored preferences, and `openTool` puts a fresh `ToolActions` on top of them. A test
 * sets the server's next answer with `server.on`, moves the fake clock with `pass`, and then
 * compares two things: what `ending` was given, and which idempotency keys the start requests
 * carried. Equal keys mean that the same request was repeated, so the number of distinct keys
 * tells how many separate requests were made.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { isGuestRun } from '../runs/ai-tool-run.ts'
import { uploadReadyDocument } from '../runs/upload-ready-document.ts'
import { ToolActions, type ToolWork } from './tool-actions.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const start = 'POST /ai/tools/research_writer/runs'
const reading = 'GET /ai/tools/runs/r1'
const run = (status: string, rest: JsonMap = {}) => answerWith({ run: { run_id: 'r1', status, ...rest } })

/** A phone on which Sara has signed in. */
async function phone() {
  // Preferences and server live outside `startApp`, so a second call acts as a restart: what was
  // stored is still there, while the container and its pages are new.
  const preferences = new MemoryPreferences()
  const server = new FakeServer().on(start, run('running')).on(reading, run('running'))
  const startApp = () => {
    const container = testContainer(server, { preferences })
    // Opens a page as a screen would: `resumeLast` is started but not awaited, so a test has to
    // let time pass before a followed run can show. Pages opened before stay open unless the test
    // closes them.
    const openTool = (openedWith: object = {}) => {
      const ending = vi.fn()
      const openText = vi.fn(async (_: string) => {})
      const actions = new ToolActions(container, 'research_writer', { ending, openText, keepsResult: isGuestRun })
      actions.open()
      void actions.resumeLast(openedWith)
      // Reduces the calls of `ending` to pairs of run id and action. A failed run is passed on as
      // undefined, so it reads as [undefined, 'research'].
      const shown = () => ending.mock.calls.map(([ended, action]) => [ended?.runId, action])
      return { actions, shown, openText }
    }
    return { container, auth: container.read(authStateProvider.notifier), openTool }
  }
  const app = startApp()
  await vi.advanceTimersByTimeAsync(0)
  await app.auth.markSignedIn('sara')
  return { ...app, server, startApp, keys: () => server.received(start).map(({ body }) => body.idempotency_key) }
}

/**
 * The async variant also lets promises settle between timers, which the chain of start, wait and
 * read depends on. Pass 0 to flush what is due without moving the clock.
 */
const pass = (seconds = 5) => vi.advanceTimersByTimeAsync(seconds * 1000)

test('a run is followed and shown after a restart, once; asked for again it is another one', async () => {
  const { server, openTool, startApp, keys } = await phone()
  void openTool().actions.run('research', { topic: 'قهوه' }, 'در حال تحقیق…')
  await pass()
  const restarted = startApp()
  const { actions, shown } = restarted.openTool()
  await pass()
  expect(actions.state).toMatchObject({ action: 'research', busyLabel: 'در حال تحقیق…', run: { runId: 'r1' } })
  // The restarted page has been reading r1 as running until here. Its next read finds the run
  // completed, `ending` gets it, and the record is forgotten, which leaves the state empty.
  server.on(reading, run('completed'))
  await pass()
  expect([shown(), actions.state]).toEqual([[['r1', 'research']], {}])

  const next = restarted.openTool()
  await pass()
  expect([next.shown(), next.actions.state.action]).toEqual([[], undefined])
  // The input is the same as before, but its result has been shown and forgotten, so `requestFor`
  // has nothing to repeat and a second key appears.
  void next.actions.run('research', { topic: 'قهوه' }, '…')
  await pass()
  expect(new Set(keys()).size).toBe(2)
})

// Each row gives the answer to the next read, what `ending` is told, and the error code. A plain
// failure goes through `#show`, which refuses and calls `ending` with undefined. A 404 and a run
// with failure code 'cancelled' are both turned into undefined by `#resume`, so neither an error
// nor a call of `ending` follows.
test.each([
  ['has failed', run('failed'), [[undefined, 'research']], 'failed'],
  ['is gone', refuseWith('NOT_FOUND', 404), [], undefined],
  ['has ended with what it made', run('failed', { failure_code: 'cancelled' }), [], undefined],
])('of a run that %s meanwhile the user hears once at most', async (_, answer, told, code) => {
  const { server, openTool } = await phone()
  const first = openTool().actions
  void first.run('research', {}, '…')
  await pass()
  // The page must close before the answer changes. Otherwise it would read the end of the run
  // itself and forget the record, and the second page would have nothing to find.
  first.close()
  server.on(reading, answer)
  const { actions, shown } = openTool()
  await pass()
  expect([shown(), actions.state.error?.code]).toEqual([told, code])
  const next = openTool()
  await pass()
  expect(next.shown()).toEqual([])
})

test('an earlier text can be read while a run goes on, which shows when the tool is opened next', async () => {
  const { server, openTool } = await phone()
  const { actions, shown } = openTool()
  void actions.run('research', {}, '…')
  await pass()
  // `leaveRun` frees the lock, so `perform` can go ahead, and clears the page's own key. The later
  // `letGo` compares that empty key with the key of the stored run, finds them different and
  // leaves the record alone.
  actions.leaveRun()
  expect(await actions.perform('open', async () => 'earlier')).toBe('earlier')
  // "New" is about the earlier text.
  actions.letGo()
  server.on(reading, run('completed'))
  await pass()
  expect(shown()).toEqual([])
  const next = openTool()
  await pass()
  expect(next.shown()).toEqual([['r1', 'research']])
})

test('an answer that comes after the page has closed still tells which run to follow', async () => {
  const { server, openTool } = await phone()
  let answer = () => {}
  // Holds the answer to the start back until the test calls `answer`, so that the page can close
  // in between. `#follow` records a run before it checks whether its work was aborted, which is
  // how the id still gets stored.
  server.on(start, () => new Promise((resolve) => (answer = () => resolve(run('completed')))))
  const { actions } = openTool()
  void actions.run('research', {}, '…')
  await pass(1)
  actions.close()
  answer()
  await pass(1)
  server.on(reading, run('completed'))
  const { shown } = openTool()
  await pass()
  expect(shown()).toEqual([['r1', 'research']])
})

test('a run from a file whose answer got lost is asked for again by whoever opens the tool or picks that file', async () => {
  const { server, startApp } = await phone()
  // Each upload gets another id, d1 to d3. The start bodies must be equal all the same, since a
  // repeat that named a new document would not be the same request.
  let uploads = 0
  server.on('POST /ai/documents', () => answerWith({ document: { id: `d${++uploads}`, status: 'ready' } }))
  const press = async ({ container, openTool }: ReturnType<typeof startApp>, text = 'درس') => {
    const { actions } = openTool()
    // Opening the page already sends the lost request again and holds the lock meanwhile. Without
    // this wait the press below would be ignored as a second action.
    await pass()
    const read = async ({ signal }: ToolWork) => {
      const { id } = await uploadReadyDocument(container, new File([text], 'a.txt'), { signal })
      return { document_id: id }
    }
    void actions.run('read', read, '…')
    // Files are read in real time.
    await vi.waitFor(() => expect(actions.state.error ?? actions.state.run).toBeDefined(), 4000)
    actions.close()
  }
  const sent = () => server.received(start).map(({ body }) => body)
  server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  const app = startApp()
  await press(app)
  await press(app)
  await press(startApp())
  expect(uploads).toBe(3)
  // Whole bodies are compared, key and document id included: three presses and two resumptions by
  // opening, one of them after a restart, have sent a single distinct body.
  expect(new Set(sent().map((body) => JSON.stringify(body))).size).toBe(1)

  server.on(start, run('completed'))
  // Nobody presses anything here. `resumeLast` finds a recent request without a run id and sends
  // the stored body again, and this time the answer is a completed run.
  const { shown } = startApp().openTool()
  await pass()
  expect([shown(), sent().at(-1)]).toEqual([[['r1', 'read']], sent()[0]])
  server.on(start, run('running'))
  await press(startApp())
  // The result has been shown by now, so picking the same file again counts as a new request with
  // a key of its own.
  expect(sent().at(-1)!.idempotency_key).not.toBe(sent()[0]!.idempotency_key)
})

test('the text that a run works on is opened again first', async () => {
  const { openTool } = await phone()
  const first = openTool().actions
  void first.run('section', {}, '…', { textId: 'w1' })
  await pass()
  first.close()
  const { actions, openText } = openTool()
  await pass()
  // The text id was stored with the run. `resumeLast` awaits `openText` before it follows the run,
  // so the text is open by the time a result can arrive.
  expect([openText.mock.calls, actions.state.action]).toEqual([[['w1']], 'section'])
})

test('nothing comes over what a page was opened with', async () => {
  const { server, openTool } = await phone()
  void openTool().actions.run('research', {}, '…')
  await pass()
  const reads = server.received(reading).length
  // One truthy value, here `documentId`, is enough for `resumeLast` to return at once; an
  // undefined `prefill` alone would not count. The clock then stands still, because the first page
  // is still open and its next read would spoil the count.
  const { actions } = openTool({ documentId: 'w1', prefill: undefined })
  await pass(0)
  expect([actions.state.action, server.received(reading).length]).toEqual([undefined, reads])
})

test('a lost answer leaves its key to the same request, whatever is asked for between, also after "new"; a refusal ends it', async () => {
  const { server, openTool, keys } = await phone()
  const { actions } = openTool()
  const press = async (input: JsonMap) => {
    void actions.run('research', input, '…')
    await pass()
    return keys().at(-1)
  }
  const lose = () => server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  lose()
  const first = await press({ topic: 'الف', list: [{ a: 1, b: 2 }] })
  expect(actions.state.error).toMatchObject({ code: 'TIMEOUT', isLost: true })
  // The order of properties differs, also inside the list, and the key is still the same: requests
  // are matched by content, not by how they were written down.
  expect(await press({ list: [{ b: 2, a: 1 }], topic: 'الف' })).toBe(first)
  server.on(start, refuseWith('VALIDATION_FAILED', 422))
  // The refused request still goes out under the first key. It is the refusal that ends that key,
  // so the next lost request starts with another one.
  expect(await press({ topic: 'الف', list: [{ a: 1, b: 2 }] })).toBe(first)
  lose()
  const second = await press({ topic: 'الف' })
  expect(await press({ topic: 'ب' })).not.toBe(second)
  expect(await press({ topic: 'الف' })).toBe(second)
  // `letGo` gives up what the page was waiting for, but a lost request keeps its key, so asking
  // for the same again can't be charged as a second request.
  actions.letGo()
  expect(await press({ topic: 'الف' })).toBe(second)
})

const callOff = 'POST /ai/tools/runs/call-off'
type Phone = Awaited<ReturnType<typeof phone>>

test.each<[string, (actions: ToolActions, phone: Phone) => ToolActions | Promise<ToolActions>]>([
  ['changes it', (actions) => actions],
  [
    'has put the phone away meanwhile',
    (actions) => {
      // The lifecycle object is shared by the whole module, so this also puts back what the test
      // has changed for the cases that follow.
      appLifecycle.change('resumed')
      return actions
    },
  ],
  [
    'begins anew',
    (actions) => {
      actions.letGo()
      return actions
    },
  ],
  [
    'comes back later, closes the notice about it and asks for something else',
    async (_, { startApp }) => {
      // After ten minutes the request is no longer recent, so the new page asks about it and
      // doesn't resend it. `closeError` then sets it aside, and it must still be called off before
      // something else goes out.
      await pass(600)
      const { actions } = startApp().openTool()
      actions.closeError()
      return actions
    },
  ],
])('a request that got lost is called off before the next one goes out, for whoever %s', async (way, next) => {
  const opened = await phone()
  const { server, openTool, keys } = opened
  const press = async (topic: string, actions: ToolActions) => {
    void actions.run('research', { topic }, '…')
    await pass()
  }
  server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  const first = openTool().actions
  // While the app is paused, `recordFailure` stores the loss as not yet told. The next action
  // makes up for that through `onAction`, and only then does the loss count as one that the user
  // knew of.
  if (way.includes('phone')) appLifecycle.change('paused')
  await press('قهوه', first)
  const actions = await next(first, opened)
  // If the call-off gets lost too, nobody knows whether the first request was carried out.
  // `unlessUnable` rethrows, the new request stays unsent, and there is still one key.
  server.on(callOff, () => Promise.reject(new TransportFailure('TIMEOUT')))
  await press('چای', actions)
  expect([actions.state.error?.isLost, new Set(keys()).size]).toEqual([true, 1])

  server.on(callOff, answerWith({ run: null })).on(start, run('running'))
  await press('چای', actions)
  expect(server.received(callOff).at(-1)!.body).toEqual({ idempotency_key: keys()[0] })
  expect(new Set(keys()).size).toBe(2)
  // Somebody waits for this one.
  await press('دمنوش', openTool({ prefill: 'دمنوش' }).actions)
  // The two call-offs are the one that timed out and the one that was answered. The second run was
  // heard of, so it isn't lost, and the third request goes out beside it without calling it off.
  expect([server.received(callOff).length, new Set(keys()).size]).toEqual([2, 3])
})

test.each([
  ['gets its result', [['r1', 'research']], 1],
  ['asks for the new one again', [], 2],
])('a lost request that had been paid for is offered in place of the changed one: who %s', async (_, seen, paid) => {
  const { server, openTool, keys } = await phone()
  const { actions, shown } = openTool()
  const press = async (topic: string) => {
    void actions.run('research', { topic }, '…')
    await pass()
  }
  server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  await press('قهوه')
  // The call-off comes too late and brings back a completed run. `#hasPaidBefore` stores it and
  // returns true, so the changed request is held back and the card offers the earlier result.
  server.on(callOff, run('completed')).on(start, run('running')).on(reading, run('completed'))
  await press('چای')
  expect([actions.state.error?.code, new Set(keys()).size]).toEqual(['unanswered', 1])
  // `onAgain` leads to `resumeLast`, which now finds a run id and reads r1: one key in all.
  // Pressing again sends the changed request under a second key; it is made to fail, so that a
  // shown r1 could not come from it.
  if (paid === 1) actions.state.error!.onAgain!()
  else {
    server.on(start, run('failed'))
    await press('چای')
  }
  await pass()
  expect([shown().filter(([id]) => id), new Set(keys()).size]).toEqual([seen, paid])
})

test('who wants nothing done about an old lost request is asked once, and pays once for the same', async () => {
  const { server, openTool, keys } = await phone()
  const press = async () => {
    void openTool().actions.run('research', { topic: 'الف' }, '…')
    await pass()
  }
  server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  await press()
  await pass(600)
  const { actions } = openTool()
  // Can be checked without waiting: with no text to open, `resumeLast` reaches its refusal before
  // it awaits anything.
  expect(actions.state.error?.code).toBe('unanswered')
  actions.closeError()
  expect(openTool().actions.state).toEqual({})
  await press()
  // Four start requests went out in all, yet under one key: setting the question aside doesn't
  // give up the key.
  expect([keys().length, new Set(keys()).size]).toEqual([4, 1])
})

test('who lets go of a run can begin something else at once, and it never comes back', async () => {
  const { server, openTool } = await phone()
  const { actions, shown } = openTool()
  void actions.run('research', { topic: 'الف' }, '…')
  await pass()
  actions.letGo()
  expect(actions.state.action).toBeUndefined()
  server.on(reading, run('completed'))
  await pass()
  const next = openTool()
  await pass()
  expect([shown(), next.shown()]).toEqual([[], []])
})

test('what a guest lets go of is called off, since nobody would find it again; a customer has a history', async () => {
  const { server, auth, openTool, keys } = await phone()
  const deletion = 'DELETE /ai/tools/runs/r1'
  server.on(deletion, answerWith({})).on(callOff, answerWith({ run: null }))
  const letGo = async () => {
    const { actions } = openTool()
    void actions.run('research', {}, '…')
    await pass()
    actions.letGo()
    await pass()
    // The counts add up over the three calls. A signed-in user's run is left alone: [0, 0]. A
    // guest's run with a known id is deleted: [1, 0]. A guest's start that has had no answer has
    // no id yet, so it is called off by its key: [1, 1].
    return [server.received(deletion).length, server.received(callOff).length]
  }
  expect(await letGo()).toEqual([0, 0])
  await auth.signOut()
  expect(await letGo()).toEqual([1, 0])
  server.on(start, () => new Promise(() => {}))
  expect(await letGo()).toEqual([1, 1])
  expect(server.received(callOff)[0]!.body).toEqual({ idempotency_key: keys().at(-1) })
})

test('who begins anew while a lost request is called off doesn’t find the next one started later', async () => {
  const { server, openTool, keys } = await phone()
  const { actions } = openTool()
  server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  void actions.run('research', { topic: 'قهوه' }, '…')
  await pass()
  let answer = () => {}
  server.on(callOff, () => new Promise((resolve) => (answer = () => resolve(answerWith({ run: null })))))
  void actions.run('research', { topic: 'چای' }, '…')
  await pass(1)
  // Aborts the work while the call-off is still waiting. Once that is answered, `run` checks the
  // signal before `requestFor`, so the second request is neither stored nor sent.
  actions.letGo()
  answer()
  await pass()
  openTool()
  await pass()
  expect(new Set(keys()).size).toBe(1)
})

test('a guest who begins anew while a file is sent keeps what was asked for before', async () => {
  const { server, auth, openTool, keys } = await phone()
  await auth.signOut()
  const { actions } = openTool()
  const ask = async (input: JsonMap | (() => Promise<JsonMap>)) => {
    void actions.run('research', input, '…')
    await pass()
  }
  const sendFile = () => new Promise<JsonMap>(() => {})
  await ask({ topic: 'قهوه' })
  // From here the page has no key of its own, and an upload that doesn't finish never gets as far
  // as setting one. The first `letGo` therefore spares the earlier run. Before the second one the
  // page does own the lost request, but `#callOffUnseen` skips what is lost, and its key is used
  // again.
  actions.leaveRun()
  await ask(sendFile)
  actions.letGo()
  server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  await ask({ topic: 'چای' })
  await ask(sendFile)
  actions.letGo()
  await ask({ topic: 'چای' })
  expect([server.received('DELETE /ai/tools/runs/r1'), server.received(callOff)]).toEqual([[], []])
  expect(new Set(keys()).size).toBe(2)
})

test.each<[string, (actions: ToolActions) => unknown]>([
  ['begins anew', (actions) => actions.letGo()],
  ['calls a run off', (actions) => actions.callOff()],
])('who %s in one tab still sees what another tab has asked for since', async (_, end) => {
  const { server, openTool } = await phone()
  const { actions } = openTool()
  void actions.run('research', { topic: 'قهوه' }, '…')
  await pass()
  const later = { run: { run_id: 'r2', status: 'running' } }
  server.on(start, answerWith(later)).on('GET /ai/tools/runs/r2', answerWith(later))
  server.on('DELETE /ai/tools/runs/r1', answerWith({}))
  // The prefill keeps this tab from following r1, and its own run replaces r1 as the latest in the
  // shared record. `letGo` then sees a key that isn't its own, and `letGoOf` an id other than r1,
  // so both leave r2 in place.
  void openTool({ prefill: 'چای' }).actions.run('research', { topic: 'چای' }, '…')
  await pass()
  end(actions)
  await pass()
  const next = openTool().actions
  await pass()
  expect(next.state.run?.runId).toBe('r2')
})

test.each([
  ['sara', [['r1', 'research']]],
  ['reza', []],
])('after a session that the server has ended, %s signs in and sees %j', async (next, seen) => {
  const { server, auth, openTool } = await phone()
  void openTool().actions.run('research', {}, '…')
  await pass()
  await auth.signOutLocally()
  server.on(reading, run('completed'))
  const { actions, shown } = openTool()
  await pass()
  expect(shown()).toEqual([])
  await auth.markSignedIn(next)
  // While signed out the page found nothing unseen and stayed unused, so `forgetGuest` looks again
  // for whoever has signed in. The run belongs to the first user; another one gets nothing.
  actions.forgetGuest()
  await pass()
  expect(shown()).toEqual(seen)
})

test('a start that the server refused since the session is over leaves nothing to wait for', async () => {
  const { server, auth, openTool } = await phone()
  // The session ends while the start is still under way, so the refusal arrives when its user is
  // already signed out. It must still clear the stored request, or the next sign-in would wait for
  // a run that doesn't exist.
  server.on(start, async () => {
    void auth.signOutLocally()
    return refuseWith('SESSION_REVOKED', 401)
  })
  void openTool().actions.run('research', {}, '…')
  await pass()
  await auth.markSignedIn('sara')
  expect(openTool().actions.isAwaited({})).toBe(false)
})

test('a run that a guest has started is there after the sign-in', async () => {
  const { server, auth, openTool } = await phone()
  await auth.signOut()
  const first = openTool().actions
  void first.run('research', {}, '…')
  await pass()
  first.close()
  await auth.markSignedIn('sara')
  server.on(reading, run('completed'))
  const { shown } = openTool()
  await pass()
  expect(shown()).toEqual([['r1', 'research']])
})

test('what a guest has asked for in vain costs nobody who signs in anything, unless they say so', async () => {
  const { server, auth, openTool, keys } = await phone()
  await auth.signOut()
  server.on(start, () => Promise.reject(new TransportFailure('TIMEOUT')))
  const first = openTool().actions
  void first.run('research', {}, '…')
  await pass()
  first.close()
  await auth.markSignedIn('sara')
  const asked = keys().length
  const { actions } = openTool()
  await pass()
  // The request was free for a guest and may cost a signed-in user something, so `#isStillWanted`
  // is false even though it is recent. The page asks, and the number of start requests stays as it
  // was.
  expect([actions.state.error?.code, keys().length]).toEqual(['unanswered', asked])
})

test('a guest, who has no history, finds the last result again until something new is asked for', async () => {
  const { server, auth, openTool, keys } = await phone()
  await auth.signOut()
  server.on(start, run('completed', { guest: { remaining: 2 } }))
  const press = async () => {
    const { actions } = openTool()
    void actions.run('research', {}, '…')
    await pass()
    return actions
  }
  await press()
  // `keepsResult` holds for this run, so its result is stored, not forgotten, and `resumeLast`
  // hands it to `ending` at once on both pages. Asking again takes a new key, and `letGo` removes
  // what was kept.
  expect([openTool().shown(), openTool().shown()]).toEqual([[['r1', 'research']], [['r1', 'research']]])
  const actions = await press()
  expect(new Set(keys()).size).toBe(2)
  actions.letGo()
  expect(openTool().shown()).toEqual([])
})
