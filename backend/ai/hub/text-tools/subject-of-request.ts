import { readWords } from '../words/read-words.ts'
import { withoutCourtesy } from './courtesy.ts'

const pattern = (source: string, flags = 'u') => new RegExp(source.replaceAll(' ', '[\\s\\u200c]+'), flags)
const optional = '[\\s\\u200c]*'
const end = '(?![\\p{L}\\p{M}\\u200c])'

const kinds = `(?:تحقیق|پژوهش|مقاله(?:${optional}ای)?|مطلب|گزارش|متن|انشا|کنفرانس|پاورپوینت|اسلاید(?:ها)?|ارائه|ارایه|پرزنت(?:یشن)?|پروژه)${end}`
const doing = 'کن(?:م|یم|ی|ید|ین|ه)?'
const wanting = `(?:می${optional}(?:خوام|خواهم|خوایم|خواهیم|خواستم)|لازم (?:دارم|داریم)|بنویس(?:م|ی|ید|ین)?|بساز(?:م|ی|ید|ین)?|(?:درست|آماده|تهیه|تحقیق|کمک) ${doing}|ارائه (?:بدم|بدهم|بدیم|بدهیم)|بیار(?:م|یم)|ببر(?:م|یم))${end}`
const about = `(?:درباره(?:ٔ|${optional}ی)?|در${optional}مورد|راجع به|راجب(?: به)?|با موضوع|در خصوص)${end}`

/** What stands between the subject and the wish: «… یه پاورپوینت برام …», «… برای مدرسه …». */
const beside = `(?:(?:برای|واسه) (?:مدرسه|دانشگاه|کلاس|درس|فردا|کار|سایت|پیج|وبلاگ|کانال)م?(?: \\p{L}+){0,2}?|برام|برایم|برای من|لطفاً?|یه|یک|${kinds}|کوتاه|کامل|خوب)`
const wish = pattern(`[\\s،]+(?:${beside} )*${wanting}.*$`, 'su')
/** «… مولانا برای دانشگاه» */
const purpose = pattern(
  `(?<=\\S) (?:برای|واسه) (?:مدرسه|دانشگاه|کلاس|درس|فردا|امتحان)[\\u200c]?(?:م|مون|مان)?(?: \\p{L}+)?$`,
)
const thanks = pattern(`[\\s،,.]+(?:ممنون|مرسی|متشکرم|با تشکر|لطفاً?)${end}[\\s.!]*$`)
const introduction = pattern(`^(.*?)${about} (?=\\S)`)
const order = pattern(`^(?:برای|واسه) |(?:^|\\s)(?:${kinds}|${wanting})`)
const slides = pattern(`^(?:(?:یک|یه) )?(?:پاورپوینت|اسلاید|پرزنت(?:یشن)?)${end} (?:برای )?(?=\\S)`)
const englishOrder =
  /^(?:(?:hi|hello)[\s,.!]+)?(?:please\s+)?(?:(?:i need|write|give me|make|create)(?:\s+me)?\s+)?(?:an?\s+)?(?:research|report|article|essay|paper|blog post|presentation|slides|powerpoint)\s+(?:about|on)\s+/i

/** «سلام، یه پاورپوینت درباره دیابت می‌خوام برای مدرسه» is about «دیابت». A text that asks for nothing is its own subject. */
export function subjectOf(request: string): string {
  const line = request.trim().replace(/\s+/g, ' ')
  const asked = (withoutCourtesy(line) || line).replace(thanks, '')
  const [whole = '', before = ''] = introduction.exec(asked) ?? []
  // «نظر مردم درباره مهاجرت» asks for nothing.
  const isIntroduced = whole !== '' && (!before.trim() || order.test(before) || wish.test(asked))
  const named = isIntroduced
    ? asked.slice(whole.length).replace(/ (?:هست|است)[.]?$/, '')
    : asked.replace(slides, '').replace(englishOrder, '')
  const [subject = '', ...more] = (
    isIntroduced ? named.replace(wish, '').replace(purpose, '') : named.replace(wish, '')
  ).split(/\s*[،,.]\s+/)
  // What else is told: «…، گلخانه دارم در محلات».
  const told = more.findIndex((part) => isIntroduced && readWords(part).hasVerb())
  return [subject, ...more.slice(0, told < 0 ? undefined : told)].join('، ').trim() || line
}
