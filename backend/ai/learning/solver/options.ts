import { optionsOf } from '#backend/ai/hub/options.ts'
// What the solver offers to choose from, as its description lists it; quizzes have the same subjects and levels.

export const modes = [
  { key: 'steps', label: 'گام‌به‌گام', description: 'جواب با همهٔ مرحله‌ها' },
  { key: 'hints', label: 'با راهنمایی', description: 'خودتان حل کنید؛ هر وقت خواستید راهنمایی بگیرید' },
  { key: 'answer', label: 'فقط جواب', description: 'جواب کوتاه، بدون مرحله‌ها' },
]

export const subjects = optionsOf({
  mathematics: 'ریاضی',
  science: 'علوم',
  history: 'تاریخ',
  geography: 'جغرافیا',
  literature: 'ادبیات',
  english: 'زبان انگلیسی',
})

export const levels = optionsOf({ primary: 'دبستان', middle: 'متوسطهٔ اول', high: 'متوسطهٔ دوم' })

export const verificationStatuses = [
  { key: 'verified', label: 'جواب بررسی شد' },
  { key: 'unverified', label: 'بررسی نشده' },
  // At most its calculation was done once more.
  { key: 'not_checked', label: 'جواب هوش مصنوعی' },
]
