import { copyText } from '#core/theme/copy-text.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { type TranslationAlternative, TranslationResult } from './translation-result.ts'

/** A translation with what the user has made of it since. */
export interface ShownTranslation {
  readonly run: AiToolRun
  readonly result: TranslationResult
  /** The wording that stands there now. */
  readonly text: string
  /** Others that can take its place. */
  readonly alternatives: readonly TranslationAlternative[]
  /** Translated back, to see what it says. */
  readonly reverse?: TranslationResult
  /** The latest one first. */
  readonly explanations: readonly TranslationResult[]
  /** Each sentence stands beside its translation. */
  readonly isBilingual: boolean
}

export function showTranslation(run: AiToolRun): ShownTranslation {
  const result = TranslationResult.fromRun(run)
  const { text, alternatives } = result
  return { run, result, text, alternatives, explanations: [], isBilingual: false }
}

/** Puts another wording in place; the one before takes its place among the others. */
export function takeAlternative(shown: ShownTranslation, alternative: TranslationAlternative): ShownTranslation {
  const before = { label: copyText('ترجمهٔ قبلی'), text: shown.text }
  return {
    ...shown,
    text: alternative.text,
    alternatives: shown.alternatives.map((other) => (other === alternative ? before : other)),
  }
}
