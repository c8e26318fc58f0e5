import type { JsonMap } from '#core/api/json.ts'
import { onlyGiven } from '#core/api/only-given.ts'
import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import type { ProductSearchItem } from '../../products/product-contents-repository.ts'
import { type AdCopySettings, settingsFields } from './ad-copy-settings.ts'

/** What an ad is written from. */
export interface AdForm {
  readonly text: string
  readonly product?: ProductSearchItem
  readonly objective?: string
  readonly channel?: string
  readonly tone?: string
  readonly settings: AdCopySettings
}

/** As much of a handed-over result as the field has room for: the server finds the rest in the run that it is from. */
export function fittingWords(text: string, maxChars: number): string {
  if (maxChars === 0 || trimmedCharCount(text) <= maxChars) return text
  return [...text.trim()]
    .slice(0, maxChars)
    .join('')
    .replace(/\s+\S*$/, '')
}

/** Why no ad can be written from this, with the code by which the error card knows a way out. */
export function adProblem({ text, product }: AdForm, maxChars: number, isGuest: boolean) {
  const count = trimmedCharCount(text)
  if (count === 0 && !product) return problem('بنویسید چه چیزی را می‌خواهید تبلیغ کنید.')
  return lengthProblem(count, maxChars, isGuest)
}

/** `from` is the run whose result the user came with. */
export function adRequest({ text, product, objective, channel, tone, settings }: AdForm, from?: string): JsonMap {
  const fields = {
    text: text.trim(),
    product_ref: product?.ref.replace('catalog:', ''),
    source_run: from,
    objective,
    channel,
    tone,
  }
  return { action: 'generate', ...onlyGiven(fields), ...settingsFields(settings) }
}
