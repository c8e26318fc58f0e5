/*
 * Checks that a change made from an outdated view of a word leaves alone what the server has
 * learned since.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { GlossaryTerm, glossaryState, termFields } from './glossary.ts'

test('a word that is switched off keeps the note that was written on another phone', async () => {
  const term = { id: 't1', source_term: 'Varnelo', source_language: 'en', target_language: 'fa' }
  const server = new FakeServer()
    .on('GET /ai/glossary', answerWith({ terms: [{ ...term, notes: 'نام برند' }] }))
    .on('PATCH /ai/glossary/t1', answerWith({}))
  const state = glossaryState(testContainer(server))
  state.open()
  const shown = GlossaryTerm.fromJson(term)
  // Both maps have the same `notes` and differ only in `enabled`, so the note in the PATCH must
  // come from the server's list.
  await state.change('t1', termFields({ ...shown, isEnabled: false }), termFields(shown))
  expect(server.received('PATCH /ai/glossary/t1')[0]?.body).toMatchObject({ enabled: false, notes: 'نام برند' })
})
