/*
 * Checks the steps between the word's form and the server: how a draft gets two different
 * languages, what keeps it from being stored, and which fields are sent in the end.
 */
import { expect, test } from 'vitest'
import { editedFields, startTerm, termProblem, withLanguage } from './edited-term.ts'
import { GlossaryTerm } from './glossary.ts'

/**
 * No language is the default, so the expected choices rest on this order.
 */
const languages = ['en', 'fa'].map((key) => ({ key, label: key, isDefault: false, description: null }))
/**
 * `enabled: null` counts as switched on; only `false` switches a word off.
 */
const kept = GlossaryTerm.fromJson({ id: 't1', source_term: 'Varnelo', do_not_translate: true, enabled: null })

test('a word begins with what is known and always goes into another language', () => {
  expect(startTerm(languages, {})).toMatchObject({ sourceLanguage: 'en', targetLanguage: 'fa', isEnabled: true })
  // The source keeps `fa`, which is then no longer offered as the target, so `en` is left.
  const selected = { sourceLanguage: 'fa', targetLanguage: 'fa', targetTerm: 'pour-over' }
  expect(startTerm(languages, selected)).toMatchObject({ targetLanguage: 'en', targetTerm: 'pour-over' })
  const turned = withLanguage(startTerm(languages, {}), 'targetLanguage', 'en', languages)
  expect([turned.sourceLanguage, turned.targetLanguage]).toEqual(['fa', 'en'])
})

test('a word that is kept as it is needs no translation, any other does', () => {
  const edited = startTerm(languages, kept)
  expect(termProblem(edited)).toEqual({})
  expect(termProblem({ ...edited, isKept: false })).toHaveProperty('targetTerm')
  expect(termProblem({ ...edited, sourceTerm: ' ' })).toHaveProperty('sourceTerm')
  // With `fa` as the only language nothing remains for the target.
  expect(termProblem(startTerm(languages.slice(1), kept))).toHaveProperty('targetLanguage')
  const sent = editedFields({ ...edited, targetTerm: 'ورنلو', notes: ' ' })
  expect(sent).toMatchObject({ source_term: 'Varnelo', target_term: null, enabled: true, notes: null })
  expect(sent).not.toHaveProperty('brand_profile_id')
})
