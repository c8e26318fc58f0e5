// What the solver offers to choose from, as its description lists it.

export const modes = [
  { key: 'steps', label: 'گام‌به‌گام', description: 'جواب با همهٔ مرحله‌ها' },
  { key: 'hints', label: 'با راهنمایی', description: 'خودتان حل کنید؛ هر وقت خواستید راهنمایی بگیرید' },
  { key: 'answer', label: 'فقط جواب', description: 'جواب کوتاه، بدون مرحله‌ها' },
]

export const subjects = [
  { key: 'arithmetic', label: 'حساب' },
  { key: 'algebra', label: 'معادله و جبر' },
]

export const levels = [
  { key: 'primary', label: 'دبستان' },
  { key: 'middle', label: 'متوسطهٔ اول' },
  { key: 'high', label: 'متوسطهٔ دوم' },
]

export const verificationStatuses = [
  { key: 'verified', label: 'جواب بررسی شد' },
  { key: 'corrected', label: 'پس از بررسی اصلاح شد' },
  { key: 'unverified', label: 'بررسی نشده' },
  { key: 'not_checked', label: 'نیازی به بررسی نداشت' },
]
