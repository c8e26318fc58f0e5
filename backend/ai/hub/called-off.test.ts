/*
 * Checks how unfinished runs are called off: by the run's id, or by the key it was started with.
 * In both cases the thing being made has to vanish from the tool's list. A finished run must
 * refuse to be called off, yet can still be deleted.
 */
import { expect, test } from 'vitest'
import { openPhone } from '#backend/ai/open-tool.ts'

const mobile = '09351112233'
const text = 'هسته: بخشی از یاخته که فرمان‌های آن را نگه می‌دارد'

test.each([
  ['quiz_generator', '/ai/education/quizzes', { action: 'generate', source_type: 'text', text }],
  ['flashcard_generator', '/ai/flashcard-decks', { action: 'generate', source_type: 'text', text }],
  ['research_writer', '/ai/writing?tool=research_writer', { action: 'research', topic: 'دورکاری' }],
  ['article_writer', '/ai/writing?tool=article_writer', { action: 'outline', topic: 'دورکاری' }],
  ['presentation_builder', '/ai/presentations', { action: 'outline', input_type: 'topic', topic: 'دورکاری' }],
])('what %s was making stands among the user’s own until it is called off', async (tool, path, input) => {
  const { backend, call, signIn } = openPhone()
  await signIn(mobile)
  backend.credits.add(backend.accounts.byMobile(mobile)!, 'purchased', 100)
  // Looks for an id anywhere in the answer, which works for every list whatever its name. The
  // customer must own nothing else there, or the checks for false would fail.
  const listed = async () => JSON.stringify((await call('GET', path)).data).includes('"id"')
  const start = (idempotency_key: string) => call('POST', `/ai/tools/${tool}/runs`, { ...input, idempotency_key })
  const { data } = await start('a key for one that takes long')
  expect(await listed()).toBe(true)
  await call('DELETE', `/ai/tools/runs/${data.run.run_id}`)
  expect(await listed()).toBe(false)
  // The answer is dropped on purpose, so only the key is left to call the run off by.
  await start('a key whose answer got lost')
  await call('POST', '/ai/tools/runs/call-off', { idempotency_key: 'a key whose answer got lost' })
  expect(await listed()).toBe(false)
})

test('what has finished, and so is paid for, is not called off any more; it can be deleted', async () => {
  const { call, run, signIn } = openPhone()
  await signIn()
  const { run: made } = await run('summarizer', { text: text.repeat(5) })
  const path = `/ai/tools/runs/${made.run_id}`
  // With "unfinished=true" the call may only stop work under way, so a finished run gives 409 and,
  // as the next line checks, stays unchanged. Without it the same path deletes the run.
  expect(await call('DELETE', `${path}?unfinished=true`)).toMatchObject({ status: 409, code: 'ACTION_NOT_ALLOWED' })
  expect((await call('GET', path)).data.run).toEqual(made)
  expect((await call('DELETE', path)).status).toBe(200)
})
