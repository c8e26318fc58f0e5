import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'

/** What stands before «کردم» or «دادم» and names what was done; with another word where resumes say it otherwise. */
const deeds = new Map<string, string>([
  ...[
    'طراحی بازطراحی بازنویسی پیاده‌سازی راه‌اندازی توسعه مدیریت هدایت رهبری اجرا تحلیل بررسی تهیه تدوین تولید',
    'برنامه‌ریزی سازمان‌دهی پشتیبانی آموزش تدریس مذاکره همکاری بازاریابی جذب استخدام بهبود بهینه‌سازی افزایش کاهش ایجاد',
    'ترجمه نگارش ویرایش تست آزمایش مستندسازی نظارت کنترل هماهنگی ثبت ارائه تحویل یکپارچه‌سازی خودکارسازی نصب تعمیر',
    'عکاسی ساده‌سازی ارتقا گسترش مشارکت تبدیل معرفی آماده‌سازی حذف جمع‌آوری مدل‌سازی بازسازی پیگیری بسته‌بندی سرپرستی',
  ].flatMap((words) => words.split(' ').map((word): [string, string] => [word, word])),
  ['برگزار', 'برگزاری'],
  ['منتشر', 'انتشار'],
  ['اضافه', 'افزودن'],
  ['کم', 'کاهش'],
  ['کمتر', 'کاهش'],
  ['زیاد', 'افزایش'],
  ['بیشتر', 'افزایش'],
  ['اداره', 'اداره'],
  ['کار', 'فعالیت'],
])

/** Verbs that say alone what was done. */
const verbs = new Map([
  ['ساختم', 'ساخت'],
  ['ساختیم', 'ساخت'],
  ['نوشتم', 'نگارش'],
  ['نوشتیم', 'نگارش'],
  ['فروختم', 'فروش'],
  ['فروختیم', 'فروش'],
])

const lightVerb = '(?:کرد(?:م|یم|ه‌ام|ه‌ایم)|می‌کرد(?:م|یم)|می‌کن(?:م|یم)|داد(?:م|یم|ه‌ام|ه‌ایم)|می‌داد(?:م|یم)|می‌ده(?:م|یم))'
const clauseEnd = new RegExp(`(?<=(?:^| )(?:${lightVerb}|${[...verbs.keys()].join('|')})) و (?=\\p{L})`, 'gu')
const withLightVerb = new RegExp(`^(.+?) ([\\p{L}‌]+) ${lightVerb}$`, 'u')
const preposition = /^(?:با|در|به|از|برای|روی|بین|طی) /

/** Before what belongs to it: «توسعهٔ پنل», «اجرای طرح». */
const joined = (word: string) => (word.endsWith('ه') ? `${word}ٔ` : /[او]$/.test(word) ? `${word}ی` : word)

/**
 * What people say about their work, as resumes say it: «پنل را با React بازنویسی کردم» becomes «بازنویسی پنل با React».
 * What fits no rule stays as it is.
 */
export function resumeLine(sentence: string): string {
  const sentences = sentencesOf(sentence)
  if (sentences.length > 1) return `${sentences.map(resumeLine).join('. ')}.`
  const text = sentence.trim().replace(/[.؛،]+$/, '')
  if (!/\p{Script=Arabic}/u.test(text)) return englishLine(text)
  const responsible = text.match(/^(?:من )?(مسئول .+?) (?:بودم|هستم|بوده‌ام)$/)?.[1]
  if (responsible) return responsible
  const clauses = text.replace(/^(?:من|ما|همچنین|بعد|آنجا|در آنجا) /, '').split(clauseEnd)
  const lines = clauses.map(clauseLine)
  return lines.every((line) => line !== undefined) ? lines.join(' و ') : text
}

function clauseLine(clause: string): string | undefined {
  const words = clause.split(' ')
  const verb = verbs.get(words.at(-1)!)
  if (verb) return deedLine(verb, words.slice(0, -1).join(' '))
  const [, rest, word] = clause.match(withLightVerb) ?? []
  const deed = deeds.get(word ?? '')
  return deed && deedLine(deed, rest!)
}

function deedLine(deed: string, rest: string): string {
  const [, before, other] = rest.match(/^(.*?) ?([\p{L}‌]+) و$/u) ?? []
  if (other && deeds.has(other)) return deedLine(`${deeds.get(other)} و ${deed}`, before!)
  const [object, how] = rest.split(/ را(?: |$)/) as [string, string | undefined]
  const share = how?.match(/^([\d۰-۹]+) ?(?:٪|درصد)$/)?.[1]
  if (share) return `${deed} ${share} درصدی ${object}`
  const isObject = how !== undefined || !preposition.test(object)
  return [isObject ? joined(deed) : deed, object, how].filter(Boolean).join(' ')
}

function englishLine(text: string): string {
  const line = text.replace(/^(?:I|We)(?: have| was| were|’ve|'ve)? /, '')
  return line.charAt(0).toUpperCase() + line.slice(1)
}

/** Notes of any kind as single lines, each without the mark of its list. */
export const linesOf = (text: string): string[] =>
  text
    .split('\n')
    .flatMap((line) => sentencesOf(line.replace(/^\s*[•▪◦●*–-]\s*/, '')))
    .map((line) => line.replace(/[.؛]$/, ''))
    .filter(Boolean)
