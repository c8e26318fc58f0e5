import { labelOf, optionsOf } from '#backend/ai/hub/options.ts'

// What the tools offer to choose from, as their descriptions list it.

export const objectives = [
  { key: 'sales', label: 'فروش', default: true },
  { key: 'awareness', label: 'معرفی' },
  { key: 'engagement', label: 'گفت‌وگو' },
  { key: 'visit', label: 'مراجعهٔ حضوری' },
]

export const tones = [
  { key: 'auto', label: 'خودکار', default: true },
  { key: 'friendly', label: 'صمیمی' },
  { key: 'formal', label: 'رسمی' },
  { key: 'energetic', label: 'پرانرژی' },
]

export const languages = [
  { key: 'fa', label: 'فارسی', default: true },
  { key: 'en', label: 'انگلیسی' },
]

export const callTypes = [
  { key: 'auto', label: 'خودکار', default: true },
  { key: 'direct', label: 'پیام در دایرکت' },
  { key: 'comment', label: 'کامنت' },
  { key: 'link', label: 'لینک بایو' },
  { key: 'phone', label: 'تماس' },
  { key: 'visit', label: 'مراجعه' },
  { key: 'save', label: 'ذخیرهٔ پست' },
  { key: 'share', label: 'فرستادن برای دوستان' },
]

export const hashtagStrategies = [
  { key: 'niche', label: 'مرتبط با موضوع', default: true },
  { key: 'mixed', label: 'ترکیبی' },
  { key: 'broad', label: 'پرمخاطب' },
  { key: 'brand', label: 'با نام برند' },
  { key: 'custom', label: 'دلخواه' },
  { key: 'none', label: 'بدون هشتگ' },
]

export const hookTypes = optionsOf({ news: 'خبری', question: 'پرسشی', invitation: 'دعوت', plain: 'ساده' })

export const captionTypes = [
  { key: 'post', label: 'پست', default: true },
  { key: 'carousel', label: 'پست چندعکسی' },
  { key: 'story', label: 'استوری' },
]

export const lengths = [
  { key: 'auto', label: 'خودکار', default: true },
  { key: 'short', label: 'کوتاه' },
  { key: 'medium', label: 'متوسط' },
  { key: 'long', label: 'بلند' },
]

export const reelTypes = [
  { key: 'product', label: 'معرفی محصول', default: true },
  { key: 'tutorial', label: 'آموزشی' },
  { key: 'behind_scenes', label: 'پشت صحنه' },
  { key: 'experience', label: 'روایت تجربه' },
]

export const durations = [15, 30, 45, 60].map((seconds) => ({
  key: String(seconds),
  label: `${seconds} ثانیه`,
  ...(seconds === 30 && { default: true }),
}))

export const cameraModes = [
  { key: 'auto', label: 'خودکار', default: true },
  { key: 'on_camera', label: 'رو به دوربین' },
  { key: 'voice_over', label: 'صدا روی تصویر' },
]

export const feedbackReasons = optionsOf({
  tone: 'لحن مناسب نیست',
  facts: 'حرف من را درست نگفت',
  dull: 'جذاب نیست',
  length: 'بلند یا کوتاه است',
})

/** A field of the form in which one of these is chosen. */
export const choice = (
  key: string,
  choices: readonly { key: string; default?: boolean }[],
  usual = choices.find((one) => one.default)?.key,
) => ({ key, type: 'choice', choices, default: usual })

/** Guests may only have a first text written. */
export const actionsFor = <Action extends { key: string }>(isGuest: boolean, actions: readonly Action[]): Action[] =>
  actions.filter(({ key }) => !isGuest || key === 'generate')

/** As the user saw it; nothing where they left the choice to the writer. */
export const chosen = (from: readonly { key: string; label: string }[], key: string | undefined): string | null =>
  labelOf(from, key === 'auto' ? undefined : key)
