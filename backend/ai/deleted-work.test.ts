/*
 * Checks that deleting what a tool is still working on ends its run and frees the credits held for
 * it. The same steps run for five tools: start a run, take the first thing in the tool's list,
 * delete it, then compare the credits and read the run.
 */
import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openPhone } from './open-tool.ts'

const quiz = { action: 'generate', source_type: 'topic', topic: 'کسرها' }

test.each<[tool: string, list: string, input: Json]>([
  ['research_writer', '/ai/writing?tool=research_writer', { action: 'research', topic: 'دورکاری چه اثری دارد؟' }],
  ['presentation_builder', '/ai/presentations', { action: 'outline', input_type: 'topic', topic: 'خواب' }],
  ['quiz_generator', '/ai/education/quizzes', quiz],
  ['flashcard_generator', '/ai/flashcard-decks', quiz],
  ['text_to_speech', '/ai/speech', { action: 'generate', text: 'سلام به همهٔ شنوندگان این برنامه.' }],
])('what the tool %s still works on can be deleted: its run ends at once and costs nothing', async (...work) => {
  const [tool, list, input] = work
  const { backend, call, signIn } = openPhone()
  await signIn()
  const customer = backend.accounts.byMobile(sampleMobile)!
  const credits = () => [backend.credits.available(customer), backend.credits.reserved(customer)]
  const before = credits()
  const { data } = await call('POST', `/ai/tools/${tool}/runs`, { idempotency_key: crypto.randomUUID(), ...input })
  // Shows that the run holds credits; without this, the comparison after deleting would prove
  // nothing.
  expect(credits()).not.toEqual(before)

  // Takes the first entry of the first property, since the lists go by different names.
  const [[latest]] = Object.values((await call('GET', list)).data) as [[Json]]
  // The query is cut off, and what is listed under "speech" is deleted under "audio".
  await call('DELETE', `${list.replace('speech', 'audio').split('?')[0]}/${latest.id}`)
  expect(credits()).toEqual(before)
  const { run } = (await call('GET', `/ai/tools/runs/${data.run.run_id}`)).data
  expect(run).toMatchObject({ status: 'failed', charged_credits: null })
})
