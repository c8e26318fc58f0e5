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

/** Sentences that stayed as they were read in their own direction, up to the full stop. */
export const inReadingOrder = ({ text, result }: Pick<ShownTranslation, 'text' | 'result'>): string =>
  result.segments
    .filter(({ source, target }) => source.trim() !== '' && source === target)
    .reduce((shown, { source }) => shown.replace(source, (sentence) => `\u2068${sentence}\u2069`), text)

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
