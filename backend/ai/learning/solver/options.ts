// What the solver offers to choose from, as its description lists it; quizzes have the same subjects and levels.

export const modes = [
  { key: 'steps', label: 'گام‌به‌گام', description: 'جواب با همهٔ مرحله‌ها' },
  { key: 'hints', label: 'با راهنمایی', description: 'خودتان حل کنید؛ هر وقت خواستید راهنمایی بگیرید' },
  { key: 'answer', label: 'فقط جواب', description: 'جواب کوتاه، بدون مرحله‌ها' },
]

export const subjects = [
  { key: 'mathematics', label: 'ریاضی' },
  { key: 'science', label: 'علوم' },
  { key: 'history', label: 'تاریخ' },
  { key: 'geography', label: 'جغرافیا' },
  { key: 'literature', label: 'ادبیات' },
  { key: 'english', label: 'زبان انگلیسی' },
]

export const levels = [
  { key: 'primary', label: 'دبستان' },
  { key: 'middle', label: 'متوسطهٔ اول' },
  { key: 'high', label: 'متوسطهٔ دوم' },
]

export const verificationStatuses = [
  { key: 'verified', label: 'جواب بررسی شد' },
  { key: 'unverified', label: 'بررسی نشده' },
  // At most its calculation was done once more.
  { key: 'not_checked', label: 'جواب هوش مصنوعی' },
]
