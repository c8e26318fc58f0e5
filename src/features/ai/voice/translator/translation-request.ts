/*
 * Builds the body of a translation run from the form and its source, and tells whether a typed
 * text will do. The source gives the first fields, the form the rest. A choice that is undefined
 * or empty leaves its field out, while the switches for the glossary and the alternatives are sent
 * even when false, provided the server has the feature.
 */
import type { JsonMap } from '#core/api/json.ts'
import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import type { LanguagePair } from './language-pair.ts'
import type { TranslatorConfig } from './translator-config.ts'
import type { TranslatorOptions } from './translator-options.ts'

interface TranslatorForm extends LanguagePair {
  readonly config: TranslatorConfig
  readonly mode?: string
  readonly options: TranslatorOptions
  readonly offersBrands: boolean
}

/** What is translated: what was typed, a file, or what another tool has written. */
type TranslationSource = { readonly text: string } | { readonly file: File } | { readonly sourceRun: string }

export function buildTranslationRequest(form: TranslatorForm, source: TranslationSource): JsonMap {
  const { config, sourceLanguage, targetLanguage, mode, options, offersBrands } = form
  const { context, domain, quality, brandProfileId, usesGlossary, wantsAlternatives } = options
  // Trimmed before the check below, so a note of nothing but blanks leaves `context_note` out.
  const contextNote = options.contextNote.trim()
  const { features } = config
  return {
    ...sourceFields(source),
    ...(sourceLanguage && { source_language: sourceLanguage }),
    ...(targetLanguage && { target_language: targetLanguage }),
    ...(mode && { mode }),
    ...(context && { context }),
    ...(contextNote && { context_note: contextNote }),
    ...(domain && { domain }),
    ...(quality && { quality }),
    ...(offersBrands && brandProfileId && { brand_profile_id: brandProfileId }),
    ...(features.has('glossary') && { use_glossary: usesGlossary }),
    ...(features.has('alternatives') && { alternatives: wantsAlternatives }),
  }
}

function sourceFields(source: TranslationSource): JsonMap {
  // The document's id isn't among these fields; the request that goes out carries it beside them
  // as `document_id`.
  if ('file' in source) return { input_type: 'file' }
  return 'sourceRun' in source ? { source_run: source.sourceRun } : { text: source.text.trim() }
}

/** Why a typed text can't be translated, as the user reads it, and what would help. */
export function textProblem(text: string, { minChars, maxChars }: TranslatorConfig, isGuest: boolean) {
  const count = trimmedCharCount(text)
  // One character is the least even where the server allows 0: with `minChars` 0 an empty text
  // counts 0, which is below 1.
  if (count < Math.max(minChars, 1)) return problem('متنی برای ترجمه بنویسید یا بچسبانید.')
  return lengthProblem(count, maxChars, isGuest)
}
