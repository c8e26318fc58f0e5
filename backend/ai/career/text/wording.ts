import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'

/** What stands before «کردم» or «دادم» and names what was done; with another word where resumes say it otherwise. */
const deeds = new Map<string, string>([
  ...[
    'طراحی بازطراحی بازنویسی پیاده‌سازی راه‌اندازی مدیریت هدایت رهبری اجرا تحلیل بررسی تهیه تدوین تولید',
    'برنامه‌ریزی سازمان‌دهی پشتیبانی بهینه‌سازی افزایش کاهش ایجاد مرتب‌سازی',
    'ترجمه نگارش ویرایش تست آزمایش مستندسازی کنترل هماهنگی ثبت ارائه تحویل یکپارچه‌سازی خودکارسازی نصب تعمیر',
    'ساده‌سازی معرفی آماده‌سازی حذف جمع‌آوری مدل‌سازی بازسازی پیگیری بسته‌بندی سرپرستی توسعه آموزش بهبود ارتقا گسترش',
  ].flatMap((words) => words.split(' ').map((word): [string, string] => [word, word])),
  ['برگزار', 'برگزاری'],
  ['منتشر', 'انتشار'],
  ['اضافه', 'افزودن'],
  ['کم', 'کاهش'],
  ['کمتر', 'کاهش'],
  ['زیاد', 'افزایش'],
  ['بیشتر', 'افزایش'],
  ['اداره', 'اداره'],
])

/** «تحویل» of «تحویل می‌دهم» */
export const isDeed = (word: string): boolean =>
  deeds.has(word) || /^(?:نظارت|کار|رانندگی|تدریس|همکاری|کمک)$/.test(word)

/** Verbs that say alone what was done. */
const verbs = new Map([
  ['ساختم', 'ساخت'],
  ['نوشتم', 'نگارش'],
  ['فروختم', 'فروش'],
  ['رساندم', 'رساندن'],
  ['چیدم', 'چیدن'],
  ['می‌چیدم', 'چیدن'],
  ['دوختم', 'دوختن'],
  ['پختم', 'پختن'],
])

const lightVerb = '(?:کرد(?:م|یم|ه‌ام|ه‌ایم)|می‌کرد(?:م|یم)|داد(?:م|یم|ه‌ام|ه‌ایم)|می‌داد(?:م|یم))'
const clauseEnd = new RegExp(`(?<=(?:^| )(?:${lightVerb}|${[...verbs.keys()].join('|')})) و (?=\\p{L})`, 'gu')
const withLightVerb = new RegExp(`^(.+?) ([\\p{L}‌]+) ${lightVerb}$`, 'u')
/** With one of these more is said than what was done with what. */
const furtherWords = /(?:^|[ ،])(?:با|در|تو|توی|به|از|برای|روی|بین|طی|بعد|قبل|که|چون|تا|وقتی|اگر|هم|رو|را|من|ما)(?: |$)/

const spokenObject = new RegExp(
  ` رو (?=(?:به موقع|${[...deeds.keys()].join('|')}) |به [\\p{L}‌]+ (?:می‌?)?(?:بر|برد|رس[او]ن|رساند|د|ده|داد|فرست|سپر|منتقل|تحویل)(?:م|یم| ))`,
  'gu',
)

/** «اسناد رو ثبت می‌کنم»: what is done to them tells that «رو» doesn't mean "on", as in «بچه‌ها رو به پارک می‌برم». */
export const withWrittenObject = (text: string): string => text.replace(spokenObject, ' را ')

/** Before what belongs to it: «توسعهٔ پنل», «اجرای طرح». */
const joined = (word: string) => (word.endsWith('ه') ? `${word}ٔ` : /[او]$/.test(word) ? `${word}ی` : word)

/**
 * What people say about their work, as resumes say it: «پنل را با React بازنویسی کردم» becomes «بازنویسی پنل با React».
 * Whatever says more than who did what stays as it is.
 */
export function resumeLine(sentence: string): string {
  const sentences = sentencesOf(sentence)
  if (sentences.length > 1) return `${sentences.map(resumeLine).join('. ')}.`
  const text = sentence.trim().replace(/[.؛،]+$/, '')
  const line = /\p{Script=Arabic}/u.test(text) ? persianLine(text) : englishLine(text)
  return line !== undefined && whatIsWrong('same', text, line).length === 0 ? line : text
}

function persianLine(text: string): string | undefined {
  const duty = text.match(/^(?:من )?(مسئول .+?) (?:بودم|هستم|بوده‌ام)$/)?.[1]
  if (duty) return furtherWords.test(duty) ? undefined : duty
  const clauses = text.replace(/^(?:من|ما) (?!و )/, '').split(clauseEnd)
  const lines = clauses.map(clauseLine)
  return lines.every((line) => line !== undefined) ? lines.join(' و ') : undefined
}

function clauseLine(clause: string): string | undefined {
  const words = clause.split(' ')
  const verb = verbs.get(words.at(-1)!)
  if (verb) return deedLine(verb, words.slice(0, -1).join(' '))
  const [, rest, word] = clause.match(withLightVerb) ?? []
  const deed = deeds.get(word ?? '')
  return deed && deedLine(deed, rest!)
}

/** Of «پنل را با React», where «را» parts what from how. */
function deedLine(deed: string, rest: string): string | undefined {
  const [, before, other] = rest.match(/^(.*?) ?([\p{L}‌]+) و$/u) ?? []
  if (other && deeds.has(other)) return deedLine(`${deeds.get(other)} و ${deed}`, before!)
  const [object = '', how, ...more] = rest.split(/ را(?: |$)/)
  // «کالا تحویل می‌گرفتم و موجودی را ثبت کردم» tells two things.
  if (how === undefined || more.length > 0 || furtherWords.test(object) || /[،؛]| و .* و |م و /.test(object))
    return undefined
  const share = how.match(/^([\d۰-۹]+) ?(?:٪|درصد)$/)?.[1]
  if (share) return `${deed} ${share} درصدی ${object}`
  if (
    how &&
    (how.split(' ').length > 6 || !/^(?:با|به|از|برای|در) /.test(how) || /(?:^| )(?:که|چون|هم)(?: |$)/.test(how))
  )
    return undefined
  return [joined(deed), object, how].filter(Boolean).join(' ')
}

const pastVerb = '(?:[a-z]+ed|(?:re)?built|led|wrote|ran|made|sold|taught|grew|won|held|kept|set|cut|drove|oversaw)'

function englishLine(text: string): string | undefined {
  const [, deed] = text.match(new RegExp(`^(?:I|We)(?: have|’ve|'ve)? (${pastVerb} .+)$`)) ?? []
  const [, duty] = text.match(/^I (?:am|was) (responsible for .+)$/) ?? []
  const line = deed ?? duty
  return line && line.charAt(0).toUpperCase() + line.slice(1)
}

/** Notes of any kind as single lines, each without the mark of its list. */
export const linesOf = (text: string): string[] =>
  text
    .split('\n')
    .flatMap((line) => sentencesOf(line.replace(/^\s*[•▪◦●*–-]\s*/, '')))
    .map((line) => line.replace(/[.؛]$/, ''))
    .filter(Boolean)
