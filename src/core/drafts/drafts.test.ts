import { expect, test } from 'vitest'
import { MemoryPreferences } from '#platform/preferences.ts'
import { Drafts } from './drafts.ts'

test('a draft outlives a restart, a secret one only its page', () => {
  const preferences = new MemoryPreferences()
  const drafts = new Drafts(preferences)
  drafts.open('seller/password', { isSecret: true }).keep('hunter2')
  drafts.beginSession('sara')
  drafts.open('support/new').keep('my code does not work')
  drafts.open('seller/codes', { isSecret: true }).keep('ABCD-1234')
  expect(['seller/password', 'seller/codes'].map((it) => drafts.open(it).text)).toEqual(['hunter2', 'ABCD-1234'])
  expect([...preferences.entries.values()]).toEqual(['my code does not work'])
  const restarted = new Drafts(preferences, 'sara')
  expect(restarted.open('support/new').text).toBe('my code does not work')
  expect(restarted.open('seller/codes').text).toBeUndefined()
})

test.each([
  { ended: 'by the server', next: 'sara', finds: true },
  { ended: 'by the server', next: 'reza', finds: false },
  { ended: 'by the server', next: undefined, finds: false },
  { ended: 'by the user', next: 'sara', finds: false },
  { ended: 'by nobody', next: 'reza', finds: false },
])('a session ended $ended; $next signs in and finds the draft: $finds', ({ ended, next, finds }) => {
  for (const isRestarted of [false, true]) {
    const preferences = new MemoryPreferences()
    let drafts = new Drafts(preferences, 'sara')
    const page = drafts.open('chat/42')
    page.keep('half a')
    if (ended !== 'by nobody') drafts.endSession({ isWanted: ended === 'by the user' })
    // The page is just being closed.
    page.keep('half a question')
    if (ended !== 'by nobody') expect(drafts.open('chat/42').text).toBeUndefined()
    // As after looking for the code in another application.
    if (isRestarted && ended !== 'by nobody') drafts = new Drafts(preferences)
    drafts.beginSession(next)
    page.keep(page.text)
    expect(drafts.open('chat/42').text).toBe(finds ? 'half a question' : undefined)
    if (!finds) expect(preferences.entries.size).toBe(0)
  }
})

test('what a guest has typed goes along into the sign-in, and ends once it is sent', () => {
  const preferences = new MemoryPreferences()
  const drafts = new Drafts(preferences)
  const page = drafts.open('tool/letter')
  page.keep('to whom')
  drafts.beginSession('sara')
  page.keep('to whom it may concern')
  expect(drafts.open('tool/letter').text).toBe('to whom it may concern')
  page.keep(undefined)
  expect(preferences.entries.size).toBe(0)
})
