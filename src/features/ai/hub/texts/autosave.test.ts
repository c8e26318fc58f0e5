import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { FakeServer, testContainer } from '#core/api/fake-server.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { storeUnsavedWork } from '#core/api/session/unsaved-work.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { ToolActions } from '../actions/tool-actions.ts'
import { Autosave } from './autosave.ts'
import { keepTyped } from './keep-typed.ts'
import { VersionedDocument } from './versioned-document.ts'

beforeEach(() => {
  vi.useFakeTimers()
  toastQueue.subscribe(() => {})
})
afterEach(() => {
  appLifecycle.change('resumed')
  vi.useRealTimers()
})

const later = (time: number) => vi.advanceTimersByTimeAsync(time)
const lost = new ApiException('NETWORK', 'اینترنت نیست')
const refused = new ApiException('VALIDATION_FAILED', 'خیلی بلند است')
const outdated = new ApiException('CONFLICT', 'تغییر کرده')

/** A text with two parts, and what reaches the server: each save takes 500 ms. */
function open() {
  const typed = { summary: '', skills: '' }
  const stored: string[] = []
  const failures: ApiException[] = []
  const container = testContainer(new FakeServer())
  const autosave = new Autosave<keyof typeof typed>(container, {
    save: async (part) => {
      const text = typed[part]
      await new Promise((resolve) => setTimeout(resolve, 500))
      const failure = failures.shift()
      if (failure) throw failure
      stored.push(text)
    },
  })
  autosave.open()
  const type = (part: keyof typeof typed, text: string) => {
    typed[part] = text
    autosave.change(part)
  }
  return { container, autosave, stored, type, failures }
}

test('what is typed while a save runs stays unsaved until it has arrived itself', async () => {
  const { autosave, stored, type } = open()
  type('summary', 's')
  await later(1200)
  type('summary', 'sara')
  await later(400)
  expect([stored, autosave.isUnsaved('summary'), autosave.state]).toEqual([['s'], true, 'waiting'])
  await later(1200)
  expect([stored, autosave.isUnsaved('summary'), autosave.state]).toEqual([['s', 'sara'], false, 'saved'])
})

test('an action waits until the last letter is stored, also one typed while it waits', async () => {
  const { autosave, stored, type } = open()
  type('summary', 's')
  const flushed = autosave.flush()
  await later(100)
  type('summary', 'sara')
  await later(1000)
  expect([await flushed, stored]).toEqual([true, ['s', 'sara']])
})

test('leaving the page or the application sends at once what waits', async () => {
  const { autosave, stored, type } = open()
  type('summary', 'one')
  appLifecycle.change('paused')
  await later(500)
  expect(stored).toEqual(['one'])
  type('skills', 'two')
  autosave.close()
  await later(500)
  expect(stored).toEqual(['one', 'two'])
})

test('whoever is about to sign out has it stored at once, or hears that it is not', async () => {
  const { container, autosave, stored, type, failures } = open()
  type('summary', 'one')
  autosave.close()
  const first = storeUnsavedWork(container)
  await later(500)
  expect([await first, stored]).toEqual([true, ['one']])
  failures.push(refused)
  type('summary', 'far too long')
  const second = storeUnsavedWork(container)
  await later(500)
  expect(await second).toBe(false)
})

test('a refused part keeps an action from working on old text, and is sent again with the next change', async () => {
  const { autosave, stored, type, failures } = open()
  failures.push(refused)
  type('summary', 'one')
  const flushed = autosave.flush()
  await later(60_000)
  expect([await flushed, autosave.state, toastQueue.current?.message]).toEqual([false, 'failed', refused.message])
  type('skills', 'two')
  await later(2000)
  expect([stored, autosave.state]).toEqual([['one', 'two'], 'saved'])
})

test('a part that is refused again and again holds up no other', async () => {
  const { autosave, stored, type, failures } = open()
  failures.push(refused, refused)
  type('summary', 'far too long')
  await later(2000)
  type('skills', 'two')
  await later(5000)
  expect([stored, autosave.state]).toEqual([['two'], 'failed'])
})

test('without a connection it goes on trying, also once the page has closed', async () => {
  const { autosave, stored, type, failures } = open()
  failures.push(lost, lost)
  type('summary', 'last words')
  autosave.close()
  await later(30_000)
  expect(stored).toEqual(['last words'])
})

test('after hours without a connection it sends what waits as soon as there is one again', async () => {
  const { container, autosave, stored, type, failures } = open()
  failures.push(...Array(6).fill(lost))
  type('summary', 'one')
  await later(7_200_000)
  expect([stored, autosave.state, failures]).toEqual([[], 'failed', []])
  container.read(appEventBusProvider).emit(new ChangeEvent('all'))
  await later(500)
  expect([stored, autosave.state]).toEqual([['one'], 'saved'])
})

test('somebody else changed it meanwhile: it is sent again on top of that', async () => {
  const { stored, type, failures } = open()
  failures.push(outdated)
  type('summary', 'one')
  await later(2000)
  expect(stored).toEqual(['one'])
})

test('once another text is open, the rest of the old one is sent no more', async () => {
  const { autosave, stored, type } = open()
  type('summary', 'old')
  type('skills', 'old')
  void autosave.flush()
  await later(100)
  autosave.forget()
  await later(5000)
  expect([stored, autosave.state]).toEqual([['old'], 'untouched'])
})

test('a form over a versioned text loses neither what is typed nor what somebody else has changed', async () => {
  const container = testContainer(new FakeServer())
  const server = { id: 'a', version: 1, title: 'old', body: 'old' }
  const textsOf = ({ title, body }: typeof server) => ({ title, body })
  let losesAnswer = true
  let typed: Readonly<Record<string, string>> = textsOf(server)
  let sent: Readonly<Record<string, string>>[] = []

  const document = new VersionedDocument<typeof server>(new ToolActions(container, 'resume_builder'), {
    read: async () => ({ ...server }),
    async patch({ version }, _, fields) {
      if (version !== server.version) throw outdated
      Object.assign(server, fields, { version: version + 1 })
      if (!losesAnswer) return { ...server }
      losesAnswer = false
      throw lost
    },
    isUnfinished: () => false,
    onShow(now, before) {
      typed = before ? keepTyped(typed, { before: textsOf(before), sent, now: textsOf(now) }) : textsOf(now)
    },
  })
  const autosave = new Autosave<'title' | 'body'>(container, {
    async save(field) {
      const fields = { [field]: typed[field]! }
      sent.push(fields)
      await document.save('update', fields)
      sent = []
    },
  })
  autosave.open()
  document.show({ ...server })

  typed = { ...typed, title: 'mi' }
  autosave.change('title')
  await later(1100)
  Object.assign(server, { body: 'theirs', version: 3 })
  typed = { ...typed, title: 'mine' }
  autosave.change('title')
  await later(2000)
  expect([typed, autosave.state]).toEqual([{ title: 'mine', body: 'theirs' }, 'saved'])
  expect(server).toMatchObject(typed)
})
