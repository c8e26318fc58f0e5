export const modes = [
  { key: 'natural', label: 'روان', description: 'همان‌طور که گفته می‌شود' },
  { key: 'literal', label: 'واژه‌به‌واژه', description: 'نزدیک به متن اصلی' },
  { key: 'formal', label: 'رسمی' },
  { key: 'casual', label: 'خودمانی' },
]

export const contexts = [
  { key: 'general', label: 'عمومی' },
  { key: 'work', label: 'نامه و ایمیل کاری' },
  { key: 'friends', label: 'پیام دوستانه' },
  { key: 'custom', label: 'کاربرد دیگر' },
]

export const domains = [
  { key: 'general', label: 'عمومی' },
  { key: 'business', label: 'کسب‌وکار' },
  { key: 'technical', label: 'فنی' },
  { key: 'legal', label: 'حقوقی', sensitive: true },
  { key: 'medical', label: 'پزشکی', sensitive: true },
]

/** What can be done to a translation. */
export const refinements = [
  { key: 'again', label: 'ترجمهٔ دیگر' },
  { key: 'natural', label: 'روان‌تر' },
  { key: 'formal', label: 'رسمی‌تر' },
  { key: 'casual', label: 'خودمانی‌تر' },
  { key: 'reverse', label: 'ترجمهٔ معکوس' },
  { key: 'explain', label: 'توضیح ترجمه' },
]
