/*
 * Checks the plain functions behind the translator without a server or a screen: reading the
 * config, moving a pair of languages, reading a result and counting changed options. `configOf`
 * and `resultOf` send raw JSON through the real parsers, so the cases show what becomes of fields
 * that are missing or of the wrong type.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { type LanguagePair, swapped, withSourceLanguage, withTargetLanguage } from './language-pair.ts'
import { canShowBilingual, TranslationResult } from './result/translation-result.ts'
import { TranslatorConfig } from './translator-config.ts'
import { changedCount, defaultOptions } from './translator-options.ts'

/**
 * `tool` is spread last, so a case can add fields beside `translator` or replace those given here.
 */
const configOf = (translator: JsonMap, tool: JsonMap = {}) =>
  TranslatorConfig.fromTool(AiToolDefinition.fromJson({ slug: 'natural_translator', translator, ...tool }))

test('what is switched off is not offered, and a glossary lies nowhere but in the application', () => {
  const refinements = [{ key: 'again' }, { key: 'reverse' }, { key: 'explain' }]
  const glossary = { path: 'https://evil.example/x' }
  // The word "true" is no flag: "reverse" stays off although the server names it, and the glossary
  // is dropped for want of its own flag.
  const off = configOf({ glossary, features: { reverse: 'true' } }, { refinements })
  expect([off.refinements.map(({ key }) => key), off.glossary, off.minChars]).toEqual([['again'], null, 1])
  // Now the flags are real booleans, so all three refinements stay. The glossary is kept too, but
  // its outside address gives way to the usual path.
  const on = configOf({ glossary, features: { glossary: true, reverse: true, explanation: true } }, { refinements })
  expect([on.refinements.length, on.glossary?.path]).toEqual([3, '/ai/glossary'])
})

const options = (...keys: string[]) => keys.map((key) => ({ key, label: key, isDefault: false, description: null }))
/**
 * The lists differ: "auto" is a source only and "ar" a target only. That is why swapping "fa" to
 * "ar" below can't make "ar" the source and ends with "auto".
 */
const languages = { sourceLanguages: options('auto', 'fa', 'en'), targetLanguages: options('en', 'fa', 'ar') }
const pair = (sourceLanguage: string, targetLanguage: string): LanguagePair => ({ sourceLanguage, targetLanguage })

test.each<[string, LanguagePair, LanguagePair]>([
  ['a new source moves the target away', withSourceLanguage(languages, pair('auto', 'en'), 'en'), pair('en', 'fa')],
  ['finding out moves nothing', withSourceLanguage(languages, pair('fa', 'en'), 'auto'), pair('auto', 'en')],
  ['a new target changes places', withTargetLanguage(languages, pair('fa', 'en'), 'fa'), pair('en', 'fa')],
  ['or leaves the source open', withTargetLanguage(languages, pair('fa', 'ar'), 'fa'), pair('auto', 'fa')],
  ['a swap knows what was found', swapped(languages, pair('auto', 'en'), 'fa'), pair('en', 'fa')],
  ['or takes the first other one', swapped(languages, pair('auto', 'fa')), pair('fa', 'en')],
  ['a target that is no source', swapped(languages, pair('fa', 'ar')), pair('auto', 'fa')],
])('%s', (_, result, expected) => {
  expect(result).toEqual(expected)
})

const resultOf = (result: JsonMap, run: JsonMap = {}) =>
  TranslationResult.fromRun(AiToolRun.fromJson({ run_id: 'r1', output: 'Hello', result, ...run }))

test('a result is read as far as it makes sense', () => {
  expect(resultOf({})).toMatchObject({ kind: 'translation', text: 'Hello', explanation: 'Hello', issues: [] })
  // An output of blanks counts as none, so `translated_text` takes its place.
  expect(resultOf({ translated_text: 'Hi' }, { output: ' ' }).text).toBe('Hi')
  // A single detail becomes a list of one, and numbers become text. The last issue has no detail
  // and must give an empty list, not the word "undefined".
  const issues = [{ detail: 'یک' }, { detail: ['یک', 2], severity: 'critical' }, { detail: 5 }, {}]
  expect(resultOf({ quality_checks: { issues } }).issues.map(({ details }) => details)).toEqual([
    ['یک'],
    ['یک', '2'],
    ['5'],
    [],
  ])
  // No segment, one without a time, one that starts at 0 and two without times. The third counts
  // because 0 is compared with null and not taken as false.
  const bilingual = [[], [{}], [{ start_ms: 0 }], [{}, {}]].map((segments) => canShowBilingual(resultOf({ segments })))
  expect(bilingual).toEqual([false, false, true, true])
})

test('only what differs from the usual counts as changed', () => {
  const config = configOf({
    contexts: [{ key: 'a' }, { key: 'b' }],
    default_context: 'b',
    features: { glossary: true },
  })
  const usual = defaultOptions(config)
  // Nothing counts here: the note is blank once trimmed, and this config lacks the "alternatives"
  // feature that the switch belongs to.
  expect(changedCount({ ...usual, contextNote: ' ', wantsAlternatives: false }, config)).toBe(0)
  expect(changedCount({ ...usual, context: 'a', usesGlossary: false, brandProfileId: 'b1' }, config)).toBe(3)
})
