/*
 * Checks the resume builder's state against a fake server, and the two profile helpers on plain
 * data. The state tests run a parse whose answer names the import `i1`, then look at which
 * `importId` is held: after a reopening, and after a review whose fetch is refused. Timers are
 * fake, so time passes only where a test advances it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { CareerProfile } from '../career-profile.ts'
import { CareerToolConfig } from '../career-tool-config.ts'
import { isEmptyProfile, profileLine } from './profile-line.ts'
import { ResumeBuilderState } from './resume-builder-state.tsx'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const tool = AiToolDefinition.fromJson({ slug: 'resume_builder' })

test('what was read from a file while the user was away waits for their review, also after a restart', async () => {
  const server = new FakeServer()
  const preferences = new MemoryPreferences()
  // Each call builds a new container and state. Only the server and `preferences` are shared, so
  // what the second state knows of `i1` has come through them.
  const open = async () => {
    const state = new ResumeBuilderState(testContainer(server, { preferences }), tool)
    state.open()
    await vi.advanceTimersByTimeAsync(5000)
    return state
  }
  const run = { run_id: 'r1', status: 'completed', result: { action: 'parse', import: { id: 'i1' } } }
  server.on('POST /ai/tools/resume_builder/runs', answerWith({ run }))
  const first = await open()
  await first.actions.run('parse-file', { action: 'parse', document_id: 'd1' }, '…')
  expect(first.state.importId).toBe('i1')
  first.close()
  expect((await open()).state.importId).toBe('i1')
})

test.each([
  ['signedIn', ''],
  ['signedOut', 'i1'],
] as const)('a reading that is not found is given up unless a sign-in may bring it (%s)', async (session, importId) => {
  const server = new FakeServer().on('GET /ai/career/imports/i1', refuseWith('NOT_FOUND', 404))
  const state = new ResumeBuilderState(testContainer(server).override(authStateProvider, session), tool)
  state.open()
  const run = { run_id: 'r1', status: 'completed', result: { action: 'parse', import: { id: 'i1' } } }
  server.on('POST /ai/tools/resume_builder/runs', answerWith({ run }))
  await state.actions.run('parse-file', { action: 'parse', document_id: 'd1' }, '…')
  // Not awaited at once: the clock stands still until the next line moves it, so a wait inside the
  // review could otherwise never end.
  const reviewing = state.reviewImport()
  await vi.advanceTimersByTimeAsync(10)
  await reviewing
  // No earlier import is waiting, so giving up leaves an empty `importId`. The error is the same
  // in both cases, as "nothing found" is told only when a record was read.
  expect([state.state.importId, state.actions.state.error?.code]).toEqual([importId, 'NOT_FOUND'])
})

test('a profile is empty without a name and entries; its line leaves out sections without any', () => {
  const config = CareerToolConfig.fromTool({
    raw: {
      career: {
        sections: [
          { key: 'skills', label: 'مهارت‌ها' },
          { key: 'awards', label: 'افتخارات' },
        ],
      },
    },
  })
  // Trimming empties the name, and the section exists but has no entries, so both conditions for
  // an empty profile are met.
  const blank = CareerProfile.fromJson({ display_name: ' ', facts: { skills: [] } })
  // One entry is enough without a name. The count of 0 keeps the label of `awards` out of the
  // line.
  const filled = CareerProfile.fromJson({ facts: { skills: [{}] }, counts: { skills: 1, awards: 0 } })
  expect([isEmptyProfile(blank), isEmptyProfile(filled)]).toEqual([true, false])
  expect([profileLine(blank, config), profileLine(filled, config)]).toEqual(['', 'مهارت‌ها:\u00a01'])
})
