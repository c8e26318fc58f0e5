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

export const purposes = [
  { key: 'leave', label: 'درخواست مرخصی' },
  { key: 'reminder', label: 'یادآوری پرداخت' },
  { key: 'complaint', label: 'شکایت' },
  { key: 'refusal', label: 'رد محترمانه' },
  { key: 'message', label: 'اطلاع‌رسانی' },
]

export const recipients = [
  { key: 'manager', label: 'مدیر' },
  { key: 'colleague', label: 'همکار' },
  { key: 'customer', label: 'مشتری' },
  { key: 'teacher', label: 'استاد' },
  { key: 'organisation', label: 'اداره یا شرکت' },
]

export const relationships = [
  { key: 'new', label: 'نخستین تماس' },
  { key: 'known', label: 'آشنا' },
  { key: 'close', label: 'نزدیک' },
]

export const replyModes = [
  { key: 'acceptance', label: 'می‌پذیرم' },
  { key: 'refusal', label: 'محترمانه رد می‌کنم' },
  { key: 'delay', label: 'زمان بیشتری می‌خواهم' },
  { key: 'question', label: 'سؤال دارم' },
]

export const rewrites = [
  { key: 'shorter', label: 'کوتاه‌تر' },
  { key: 'formal', label: 'رسمی‌تر' },
  { key: 'friendly', label: 'صمیمانه‌تر' },
  { key: 'polite', label: 'مؤدبانه‌تر' },
  { key: 'assertive', label: 'قاطع‌تر' },
  { key: 'natural', label: 'طبیعی‌تر' },
]

export const alternativeLabels = { short: 'کوتاه‌تر', clear: 'روشن‌تر' }
