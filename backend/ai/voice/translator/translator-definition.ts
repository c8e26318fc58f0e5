import { optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import { glossaryLimits } from './glossary.ts'
import { contexts, domains, modes, refinements } from './translator-options.ts'

export const maxChars = (isGuest: boolean) => (isGuest ? 600 : 5000)
export const phraseMaxChars = 200
export const alternativesMaxChars = 600
export const reverseNotice = 'این متن از روی ترجمه ساخته شده است تا معنی آن را بسنجید؛ لازم نیست با متن اصلی یکی باشد.'
export const sensitiveNotice = 'ترجمهٔ متن‌های حقوقی و پزشکی را پیش از استفاده به مترجم رسمی نشان دهید.'

const fa = { key: 'fa', label: 'فارسی' }
const en = { key: 'en', label: 'انگلیسی' }

/** What the tool offers. Guests get shorter texts and neither files nor a glossary. */
export const translatorDefinition = (isGuest: boolean): Json => ({
  submit_label: 'ترجمه',
  busy_label: 'در حال ترجمه…',
  input: {
    min_chars: 1,
    max_chars: maxChars(isGuest),
    placeholder: 'متن فارسی یا انگلیسی را اینجا بنویسید یا بچسبانید…',
  },
  ...(!isGuest && { files: { types: ['docx', 'pdf', 'txt', 'md'], max_mb: 10, max_pages: 30 } }),
  translator: {
    source_languages: [{ key: 'auto', label: 'تشخیص خودکار' }, fa, en],
    target_languages: [en, fa],
    default_source_language: 'auto',
    default_target_language: 'en',
    directions: [
      { key: 'fa', dir: 'rtl' },
      { key: 'en', dir: 'ltr' },
    ],
    modes,
    default_mode: 'natural',
    contexts,
    default_context: 'general',
    domains,
    default_domain: 'general',
    qualities: optionsOf({ standard: 'معمولی', high: 'دقیق‌تر' }),
    default_quality: 'standard',
    context_note_max_chars: 300,
    phrase_max_chars: phraseMaxChars,
    features: {
      auto_detect: true,
      glossary: !isGuest,
      alternatives: true,
      alternatives_max_chars: alternativesMaxChars,
      explanation: true,
      documents: !isGuest,
      audio_transcript: true,
      research: true,
      social_content: true,
      translation_memory: false,
      brand_profiles: !isGuest,
      reverse: true,
    },
    glossary: { ...glossaryLimits, path: '/ai/glossary' },
    sensitive_notice: sensitiveNotice,
    reverse_notice: reverseNotice,
  },
  refinements,
  feedback_reasons: optionsOf({
    wrong_meaning: 'معنی عوض شده است',
    unnatural: 'روان نیست',
    missing: 'بخشی جا افتاده است',
    terms: 'اصطلاح‌ها درست نیست',
  }),
})
