import { optionsOf } from '#backend/ai/hub/options.ts'
// What the tools offer to choose from, as their descriptions list it.

export const tones = [
  { key: 'formal', label: 'رسمی', default: true },
  { key: 'friendly', label: 'صمیمانه' },
  { key: 'polite', label: 'مؤدبانه' },
  { key: 'assertive', label: 'قاطع' },
]

export const lengths = [
  { key: 'short', label: 'کوتاه' },
  { key: 'medium', label: 'متوسط', default: true },
  { key: 'long', label: 'بلند' },
]

export const languages = [
  { key: 'fa', label: 'فارسی', default: true },
  { key: 'en', label: 'انگلیسی' },
]

export const purposes = optionsOf({
  leave: 'درخواست مرخصی',
  reminder: 'یادآوری پرداخت',
  complaint: 'شکایت',
  refusal: 'رد محترمانه',
  message: 'اطلاع‌رسانی',
})

export const recipients = optionsOf({
  manager: 'مدیر',
  colleague: 'همکار',
  customer: 'مشتری',
  teacher: 'معلم یا استاد',
  organisation: 'اداره یا شرکت',
})

export const relationships = optionsOf({ new: 'نخستین تماس', known: 'آشنا', close: 'نزدیک' })

export const replyModes = optionsOf({
  acceptance: 'می‌پذیرم',
  refusal: 'محترمانه رد می‌کنم',
  delay: 'زمان بیشتری می‌خواهم',
  question: 'سؤال دارم',
})

export const rewrites = optionsOf({
  shorter: 'کوتاه‌تر',
  formal: 'رسمی‌تر',
  friendly: 'صمیمانه‌تر',
  polite: 'مؤدبانه‌تر',
  assertive: 'قاطع‌تر',
  natural: 'طبیعی‌تر',
})

export const alternativeLabels = { short: 'کوتاه‌تر', clear: 'روشن‌تر' }
