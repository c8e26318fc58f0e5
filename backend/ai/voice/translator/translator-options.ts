import { optionsOf } from '#backend/ai/hub/options.ts'
export const modes = [
  { key: 'natural', label: 'روان', description: 'همان‌طور که گفته می‌شود' },
  { key: 'literal', label: 'واژه‌به‌واژه', description: 'نزدیک به متن اصلی' },
  { key: 'formal', label: 'رسمی' },
  { key: 'casual', label: 'خودمانی' },
]

export const contexts = optionsOf({
  general: 'عمومی',
  work: 'نامه و ایمیل کاری',
  friends: 'پیام دوستانه',
  custom: 'کاربرد دیگر',
})

export const domains = [
  { key: 'general', label: 'عمومی' },
  { key: 'business', label: 'کسب‌وکار' },
  { key: 'technical', label: 'فنی' },
  { key: 'legal', label: 'حقوقی', sensitive: true },
  { key: 'medical', label: 'پزشکی', sensitive: true },
]

/** What can be done to a translation. */
export const refinements = optionsOf({
  again: 'ترجمهٔ دیگر',
  natural: 'روان‌تر',
  formal: 'رسمی‌تر',
  casual: 'خودمانی‌تر',
  reverse: 'ترجمهٔ معکوس',
  explain: 'توضیح ترجمه',
})
