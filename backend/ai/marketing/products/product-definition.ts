/*
 * Builds the description of the product form that a client gets: its controls, choices, defaults
 * and limits. One flag, whether the user is a guest, narrows the actions, sources, features and
 * lengths.
 */
import { optionsOf } from '#backend/ai/hub/options.ts'
import { searchLimits } from '#backend/ai/hub/search-texts.ts'
import type { Json } from '#backend/core/answers.ts'
import { actionsFor, feedbackReasons, languages } from '../options.ts'
import { categories, modes, tones } from './product-options.ts'
import { scopes, sections, tabs } from './sections.ts'

/**
 * productTool refuses longer specs by this same function, so the form and the server agree: 500
 * characters for guests, 3000 for others.
 */
export const maxChars = (isGuest: boolean) => (isGuest ? 500 : 3000)

/** What the tool offers: guests describe one product of their own. */
export function productDefinition(isGuest: boolean): Json {
  const placeholder = 'هر ویژگی در یک خط؛ مثلاً جنس: چرم طبیعی'
  // The keys are those that the tool's input accepts as its action. A guest's list is narrowed
  // below by actionsFor, and the tool itself turns guests away from everything but "generate".
  const actions = optionsOf({
    generate: 'ساخت توضیحات',
    improve: 'بهتر کن',
    shorten: 'کوتاه‌تر',
    translate: 'زبان دیگر',
    section: 'ساخت دوبارهٔ یک بخش',
  })
  // The lengths given below (120, 120 and 80) repeat the limits in the tool's input schema. If the
  // form allowed more, a text could be typed that the tool then refuses.
  const text = (key: string, label: string, hint: string, longest: number) => ({
    key,
    type: 'text',
    label,
    placeholder: hint,
    max_chars: longest,
  })
  // The defaults must be keys of the lists offered beside them. For seo and faq they matter
  // doubly: the tool takes a missing value as false, so a form has to send its true.
  return {
    submit_label: 'ساخت توضیحات',
    busy_label: 'در حال ساخت توضیحات…',
    feedback_reasons: feedbackReasons,
    controls: [
      text('brand', 'برند (اختیاری)', 'مثلاً: نیلا', 120),
      text('business', 'نام فروشگاه یا کسب‌وکار (اختیاری)', 'مثلاً: گالری نیلا', 120),
      text('focus_keyword', 'کلمهٔ کلیدی اصلی (اختیاری)', 'مثلاً: کیف چرم زنانه', 80),
    ],
    input: { placeholder, min_chars: 3, max_chars: maxChars(isGuest) },
    product: {
      actions: actionsFor(isGuest, actions),
      sources: [
        { key: 'manual', label: 'محصول خودم' },
        ...(isGuest ? [] : [{ key: 'product', label: 'محصول وارنلو' }]),
      ],
      categories,
      modes,
      tones,
      languages,
      scopes,
      sections,
      tabs,
      fact_statuses: [{ key: 'repaired', label: 'اصلاح‌شده' }],
      validation_statuses: [{ key: 'repaired', label: 'چند ادعا اصلاح شد' }],
      defaults: {
        category: 'other',
        mode: 'complete',
        tone: 'friendly',
        language: 'fa',
        scope: 'all',
        seo: true,
        faq: true,
      },
      features: {
        product_core: !isGuest,
        fact_validation: true,
        translation: !isGuest,
        ad_copy: true,
        seo: true,
        faq: true,
      },
      limits: {
        max_input_chars: maxChars(isGuest),
        seo_title_chars: searchLimits.seo_title,
        meta_description_chars: searchLimits.meta_description,
      },
      sign_in_for_more: isGuest,
    },
  }
}
