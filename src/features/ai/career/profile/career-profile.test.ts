/*
 * Checks that the profile state loses no typed text and stores nothing twice when saves conflict,
 * fail or lose their answer. A fake server keeps one profile in memory with a version number, and
 * fake timers drive the autosave. Restarts are played by opening a second state on the same
 * preferences. The last test covers the conversion between an entry and its form without any
 * server.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import type { JsonMap } from '#core/api/json.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { CareerFact } from '../career-profile.ts'
import { careerProfileProvider } from '../career-profile-repository.ts'
import { CareerProfileState } from './career-profile-state.ts'
import { itemDraft, itemOf } from './item-form.ts'

beforeEach(() => {
  vi.useFakeTimers()
  toastQueue.subscribe(() => {})
})
afterEach(() => void vi.useRealTimers())

/**
 * Even with 0 this lets pending promises settle, which is how openProfile waits for the first
 * load.
 */
const later = (time = 0) => vi.advanceTimersByTimeAsync(time)

const tool = AiToolDefinition.fromJson({
  slug: 'resume_builder',
  career: { contact_fields: ['email'], fields: { experiences: { role: 'text', start: 'date', achievements: 'list' } } },
})

/** A server that keeps one profile, and refuses changes of an older version. */
function openServer() {
  const kept = {
    id: 'p1',
    version: 1,
    display_name: 'سارا',
    professional_title: '',
    facts: { experiences: [] as JsonMap[] },
  }
  const answer = () => answerWith({ profile: structuredClone(kept) })
  let losesAnswer = false
  const server = new FakeServer().on('GET /career/profile', answer).on('PATCH /career/profile', ({ body }) => {
    // contact and personal are taken out so that Object.assign below copies just the plain fields
    // onto the kept profile.
    const { base_version, op, item, contact, personal, ...basics } = body
    if (base_version !== kept.version) return refuseWith('CONFLICT', 409, { message: 'جای دیگری تغییر کرد' })
    // Whatever start was sent, the entry is kept with 2022-06, so a client has to recognise its
    // own entry in another notation.
    if (op) kept.facts.experiences.push({ ...(item as JsonMap), id: 'e1', start: '2022-06' })
    else Object.assign(kept, basics)
    kept.version += 1
    // The change and the new version are in place before the answer is dropped: the client sees a
    // failure although the server has stored everything.
    if (!losesAnswer) return answer()
    losesAnswer = false
    throw new TransportFailure('TIMEOUT')
  })
  const changeElsewhere = (change: JsonMap) => Object.assign(kept, change, { version: kept.version + 1 })
  return { server, kept, changeElsewhere, loseNextAnswer: () => void (losesAnswer = true) }
}

async function openProfile(server: FakeServer, preferences = new MemoryPreferences()) {
  const container = testContainer(server, { preferences })
  const state = new CareerProfileState(container, tool)
  state.open()
  await later()
  return { container, state }
}

test('what is typed stays while another device changes another field, and both reach the server', async () => {
  const { server, kept, changeElsewhere } = openServer()
  const { state } = await openProfile(server)
  changeElsewhere({ professional_title: 'مدیر' })
  state.type('display_name', 'سارا کریمی')
  // The autosave waits 900 ms, and its first request still names version 1 while the server is at
  // 2, so it is refused with a conflict. The rest of the time leaves room for the merge and
  // another save.
  await later(2000)
  expect(kept).toMatchObject({ display_name: 'سارا کریمی', professional_title: 'مدیر' })
  expect([state.state.typed.professional_title, toastQueue.current]).toEqual(['مدیر', undefined])
})

test('whoever leaves in mid-word finds it stored, and the other pages learn of it', async () => {
  const { server, kept } = openServer()
  const { container, state } = await openProfile(server)
  const profile = careerProfileProvider('/career/profile')
  container.listen(profile, () => {})
  await later()
  state.type('display_name', 'سارا ک')
  state.close()
  // 100 ms is less than the autosave's pause of 900, so the text can only have arrived through the
  // flush on closing.
  await later(100)
  expect([kept.display_name, container.read(profile).value?.displayName]).toEqual(['سارا ک', 'سارا ک'])
})

test('what could not be stored is there after a restart, but for what somebody else has changed since', async () => {
  const { server, changeElsewhere } = openServer()
  const preferences = new MemoryPreferences()
  const first = await openProfile(server, preferences)
  server.on('PATCH /career/profile', () => Promise.reject(new TransportFailure('NETWORK')))
  first.state.type('professional_title', 'طراح')
  first.state.type('display_name', 'سارا کریمی')
  await later(1000)
  changeElsewhere({ display_name: 'سارا رضایی' })
  // The new state shares nothing with the first but the preferences and the server. The title
  // there is unchanged, so the typed one wins; the name has changed since, so the server's wins.
  const { state } = await openProfile(server, preferences)
  expect(state.state.typed).toMatchObject({ professional_title: 'طراح', display_name: 'سارا رضایی' })
})

test('a restart after a lost answer takes back no letter that was typed since', async () => {
  const { server, loseNextAnswer } = openServer()
  const preferences = new MemoryPreferences()
  const first = await openProfile(server, preferences)
  loseNextAnswer()
  first.state.type('display_name', 'سارا ک')
  await later(1000)
  server.on('PATCH /career/profile', () => Promise.reject(new TransportFailure('NETWORK')))
  first.state.type('display_name', 'سارا کریمی')
  // The server now has the shorter name, which differs from the last stored one and would look
  // like somebody else's change. It is also among the unanswered texts, and that keeps the longer
  // name typed since.
  const { state } = await openProfile(server, preferences)
  expect(state.state.typed.display_name).toBe('سارا کریمی')
})

test('a new job whose answer got lost is not added twice', async () => {
  const { server, kept, loseNextAnswer } = openServer()
  const { state } = await openProfile(server)
  const item = { role: 'طراح', start: '1401/3', achievements: [] }
  loseNextAnswer()
  expect(await state.saveItem('experiences', item)).toBe(false)
  // The retry must find the entry through hasItem instead of adding it again: the kept 2022-06
  // reads as 1401/03, which equals the typed 1401/3 once the zero is dropped.
  expect(await state.saveItem('experiences', item)).toBe(true)
  expect(kept.facts.experiences).toHaveLength(1)
})

test('no resume is made while the last word isn’t stored', async () => {
  const { server } = openServer()
  const { state } = await openProfile(server)
  server.on('PATCH /career/profile', refuseWith('VALIDATION_FAILED', 422))
  state.type('display_name', 'سارا کریمی')
  expect(await state.createResume()).toBeUndefined()
  expect(server.received('POST /ai/resumes')).toEqual([])
})

test('a form shows solar dates and lines, and sends what was typed', () => {
  const kinds = new Map([
    ['start', 'date'],
    ['is_current', 'bool'],
    ['end', 'date'],
    ['achievements', 'list'],
    ['technologies', 'list'],
    ['level', 'choice:basic,expert'],
  ])
  // The month 13 doesn't exist, so end is shown as it came, and the text "true" isn't the boolean,
  // so is_current becomes false.
  const fact = CareerFact.fromJson({
    id: 'e1',
    start: '2022-06',
    end: '2022-13',
    is_current: 'true',
    technologies: ['Go'],
  })
  const draft = itemDraft(kinds, fact)
  expect(draft).toMatchObject({ start: '1401/03', end: '2022-13', is_current: false, technologies: 'Go' })
  // Achievements are split at line breaks only, so the comma in the first one stays. Technologies
  // are also split at commas, Persian or Latin. The level left empty is sent as null.
  const typed = { ...draft, is_current: true, achievements: 'یک، دو\n\nسه ', technologies: 'Go، React,Vue' }
  expect(itemOf(kinds, typed, 'e1')).toEqual({
    id: 'e1',
    start: '1401/03',
    is_current: true,
    end: '2022-13',
    achievements: ['یک، دو', 'سه'],
    technologies: ['Go', 'React', 'Vue'],
    level: null,
  })
})
