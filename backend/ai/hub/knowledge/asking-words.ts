import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'

/** What stands around the name of a thing in a question or a request, without changing what is meant. */
const around = wordSet(`
  چیست چیه چی چه یعنی کیست کیه کی بود بوده است هست هستند هستن رو را در تو توی درباره دربارهٔ مورد راجع به از برای واسه با و یا ی این یک یه آن اون هم که تا وقتی موقع
  توضیح بده بدهید بدین بدید بگو بگید بگین بگویید بنویس بنویسید معرفی تعریف کن کنید کنین کنم کنیم بکنم بکنیم کرد کرده کمی کامل خلاصه ساده مختصر کوتاه اطلاعات اطلاعاتی
  می‌خواهم می‌خوام می‌خواستم میخوام میشه می‌شه می‌شود میشود ممکنه لطفا سلام ممنون مرسی تشکر باید دارد داره دارند دارم من ما مون برام برایم بهم خودم بدونم بدانم شده شد شدم
  چطور چطوری چجوری چه‌جوری طور جوری چگونه چرا آیا معنی معنای منظور مقاله تحقیق متن ارائه آشنایی چند چقدر چقدره چنده کجا کجاست کدام کدوم کدامه کدومه چیا چیاست
  امسال روزی روزیه بخندیم برایمان واسم حتما سریع زود کشور شهر شهری استان نام خوبه خوب بهتره مهمه مهم انجام بدم بدهم دهم چیکار چکار کار کاری باشه باشد پیشنهاد خیلی الان دیگه دیگر همیشه فقط ها های هایی ام ات اش
`)

/** A word's shortest forms: «گوشیم» and «گوشی‌ها» are «گوشی», «نمی‌سوزه» and «بسوزد» are «سوز». */
export function rootsOf(word: string): string[] {
  const whole = plainText(word).replace(/[\s\u200c]/g, '')
  const noun = whole.replace(
    /(?<=.{3})(?:هایمان|هایتان|هایشان|هامون|هاتون|هاشون|هایم|هایت|هایش|هایی|های|ها|هام|هات|هاش|مان|تان|شان|مون|تون|شون|ام|ات|اش|م|ت|ش)$/,
    '',
  )
  const verb = whole.replace(/^(?:ن?می|ب|ن)(?=.{2})/, '').replace(/(?<=.{2})(?:یم|ید|ین|ند|م|ی|د|ه|ن)$/, '')
  // «گلدونم», «پسرونه»
  const written = [whole, noun].map((one) => one.replace(/ون(?=ه?$)/, 'ان'))
  const isVerb = /^(?:ن?می|ب|ن)/.test(whole) && verb.length > 1
  return [...new Set([whole, ...(noun.length > 2 ? [noun] : []), ...written, ...(isVerb ? [`~${verb}`] : [])])]
}

export const rootsIn = (text: string): Set<string> => new Set(readWords(text).list.flatMap(({ text }) => rootsOf(text)))

export const isKnown = (word: readonly string[], among: ReadonlySet<string>): boolean =>
  word.some((root) => among.has(root))

/** The words of a question that tell what it is about, each by its roots. */
export const askedWords = (question: string): string[][] =>
  readWords(question)
    .list.filter(({ text, forms }) => !around.has(text) && !forms.some((form) => around.has(form)))
    .map(({ text }) => rootsOf(text))
