/*
 * Holds the values of the compose form and turns them into a request. `newProductForm` fills them
 * from the config's defaults and from what the screen was opened with, `productProblem` says what
 * still prevents a run, and `productRequest` builds the body. The last two both go through
 * `sourceOf`, so the check and the request agree on the source. The functions are pure; the form
 * is replaced, not changed.
 */
import { type JsonMap, readIntField, readMapField } from '#core/api/json.ts'
import { onlyGiven } from '#core/api/only-given.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import type { ProductSearchItem } from '../product-contents-repository.ts'
import { canUseCatalogProduct, defaultOptionKey, type ProductDescriptionConfig } from '../product-description-config.ts'

/** What a description is written from. */
export interface ProductForm {
  /** "manual" for what users describe themselves, "product" for what the shop sells. */
  readonly source: string
  /**
   * When the screen is opened with a product only its reference is known, so the name is a general
   * wording until another one is picked.
   */
  readonly product?: ProductSearchItem
  /** The shop's present text about it is to become better. */
  readonly improveExisting: boolean
  readonly name: string
  readonly brand: string
  readonly business: string
  readonly category?: string
  readonly specs: string
  readonly audience: string
  readonly focusKeyword: string
  readonly notes: string
  readonly hasExisting: boolean
  readonly existing: string
  readonly mode?: string
  readonly tone?: string
  readonly language?: string
  readonly scope?: string
  readonly seo: boolean
  readonly faq: boolean
}

interface FormStart {
  readonly prefill?: string
  /** With its kind. */
  readonly product?: string
}

/**
 * A product to start with also sets the source; without one the form starts as manual, with
 * `prefill` as its properties.
 */
export function newProductForm(config: ProductDescriptionConfig, { prefill = '', product }: FormStart): ProductForm {
  // Needs both the feature and a default of exactly true; a default for a feature that is not
  // offered counts for nothing.
  const flag = (name: string) => config.features.has(name) && config.defaults[name] === true
  return {
    source: product ? 'product' : 'manual',
    product: product ? { ref: product, name: copyText('محصول انتخاب‌شده'), typeLabel: '' } : undefined,
    improveExisting: false,
    name: '',
    brand: '',
    business: '',
    category: defaultOptionKey(config, config.categories, 'category'),
    specs: prefill,
    audience: '',
    focusKeyword: '',
    notes: '',
    hasExisting: false,
    existing: '',
    mode: defaultOptionKey(config, config.modes, 'mode'),
    tone: defaultOptionKey(config, config.tones, 'tone'),
    language: defaultOptionKey(config, config.languages, 'language'),
    scope: defaultOptionKey(config, config.scopes, 'scope'),
    seo: flag('seo'),
    faq: flag('faq'),
  }
}

/** Guests describe every product themselves, also one that they have come with. */
export const sourceOf = (config: ProductDescriptionConfig, { source }: Pick<ProductForm, 'source'>): string =>
  canUseCatalogProduct(config) ? source : 'manual'

/** Why no description can be written from this, with the code by which the error card knows a way out. */
export function productProblem(
  form: ProductForm,
  config: ProductDescriptionConfig,
  { raw, guestDailyLimit }: Pick<AiToolDefinition, 'raw' | 'guestDailyLimit'>,
) {
  // A catalog product needs no name or properties, so the checks below are for described ones
  // only.
  if (sourceOf(config, form) === 'product') return form.product ? undefined : problem('محصولی را انتخاب کنید.')
  if (trimmedCharCount(form.name) < 2) return problem('نام محصول را بنویسید.')
  const count = trimmedCharCount(form.specs)
  const most = config.limits.get('max_input_chars') ?? 0
  // At least one character is needed even where the tool asks for 0. With `min_chars` 3, "12" is
  // refused and "123" goes on to the upper limit.
  if (count < Math.max(1, readIntField(readMapField(raw, 'input'), 'min_chars'))) {
    return problem('مشخصات یا ویژگی‌های محصول را بنویسید.')
  }
  // A guest limit that is not null marks a guest, whose problem carries the code `sign_in`
  // instead.
  return lengthProblem(count, most, guestDailyLimit !== null, 'مشخصات بیشتر از {n} نویسه است.')
}

/**
 * Does not check anything itself: `productProblem` has to pass first, or a catalog request could
 * go out with an undefined `product_ref`.
 */
export function productRequest(form: ProductForm, config: ProductDescriptionConfig): JsonMap {
  const { mode, tone, language, scope, seo, faq } = form
  const choices = { mode, tone, language, scope }
  return {
    action: 'generate',
    ...(sourceOf(config, form) === 'product' ? chosenProduct(form) : describedProduct(form)),
    ...onlyGiven(choices),
    ...(config.features.has('seo') && { seo }),
    ...(config.features.has('faq') && { faq }),
  }
}

/**
 * Name, properties and the other typed fields stay behind, even if they were filled in before the
 * source was switched.
 */
const chosenProduct = ({ product, improveExisting }: ProductForm): JsonMap => ({
  source: 'product',
  product_ref: product?.ref,
  ...(improveExisting && { improve_existing: true }),
})

/**
 * Name and specs are always present, since the check has required them; the rest is trimmed first
 * so that a field of blanks counts as not given.
 */
const describedProduct = (form: ProductForm): JsonMap => ({
  source: 'manual',
  name: form.name.trim(),
  specs: form.specs.trim(),
  ...onlyGiven({
    category: form.category,
    audience: form.audience.trim(),
    notes: form.notes.trim(),
    existing: form.existing.trim(),
    brand: form.brand.trim(),
    business: form.business.trim(),
    focus_keyword: form.focusKeyword.trim(),
  }),
})
