import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { type Matter, matters } from '#backend/ai/hub/words/orders.ts'
import { joined } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { isSomebody } from './readers.ts'

/** A preposition with all that belongs to it: «به بانک ملت». */
interface Phrase {
  to: string
  words: string[]
}

const reason = /^(?:بابت|برای|واسه|بخاطر|جهت|به (?:خاطر|دلیل|علت|مناسبت|پاس))$/
const prepositions = /^(?:مبلغ|به|از|برای|واسه|بابت|بخاطر|جهت|در|تو|توی|با|تا|که)$/
const ofReason = /^(?:خاطر|دلیل|علت|مناسبت|پاس)$/
/** «به موقع», «پیش از موعد», «کارت به کارت» */
const isFixed = (last: string | undefined, before: string | undefined, word: string, next: string | undefined) =>
  (word === 'به' &&
    /^(?:موقع|موقعه|عنوان|مدت|مبلغ|صورت|جای|همراه|زودی|نام|کارت|کار|تحصیل|تعویق|روز|صرفه)$/.test(next ?? '')) ||
  (word === 'از' &&
    ((/^(?:پیش|پس|قبل|بعد|بیش|غیر|کمتر|بیشتر)$/.test(before ?? '') && !/^(?:روز|هفته|ماه|سال)$/.test(last ?? '')) ||
      /^(?:کار|راه|دست)$/.test(next ?? '')))

function phrasesOf(words: readonly string[]): Phrase[] {
  const phrases: Phrase[] = [{ to: '', words: [] }]
  for (const [at, word] of words.entries()) {
    const [before, next] = [words[at - 1], words[at + 1]]
    if (/^(?:بعد|پس|قبل)$/.test(word) && next === 'از') phrases.push({ to: word, words: [] })
    else if (before === 'به' && ofReason.test(word)) phrases.at(-1)!.to = `به ${word}`
    else if (prepositions.test(word) && next && !isFixed(words[at - 2], before, word, next))
      phrases.push({ to: word, words: [] })
    else phrases.at(-1)!.words.push(word)
  }
  return phrases
}

const textOf = (phrases: readonly Phrase[]) =>
  phrases
    .map(({ to, words }) => [to, ...words].filter(Boolean).join(' '))
    .filter(Boolean)
    .join(' ')

/** Nouns that go on with «به» themselves: «انتقال به شیراز», «اعتراض به نمره». */
const takesTo =
  /(?<!\p{L})(?:انتقال\p{L}*|مهمانی?|سفر|اعزام|معرفی|تبدیل|تغییر|ارتقای?|اضافه|دسترسی|ورود|بازگشت|رسیدگی|پاسخ\p{L}*|توجه|اعتراض|وصل|اتصال|پیوستن|دعوت|مهاجرت|واگذاری|جابجایی|راهیابی|صعود|علاقه|رفتن|آمدن|بردن|خدمت|نزدیکی|بی‌احترامی|توهین)(?![\p{L}‌])/u
/** To them one gives, and of them one asks for it: only somebody is meant to read. */
const givesTo = /(?<!\p{L})(?:پرداخت|واریز|تحویل|ارسال|کمک|اهدای?|فروش|اجاره|دادن|فرستادن|خسارت|برگشت|پخش)(?!\p{L})/u
/** «انصراف از تحصیل», «ترخیص مادرم از بیمارستان» */
const takesFrom =
  /(?<!\p{L})(?:تغییر|تبدیل|انصراف|انتقال\p{L}*|معافیت|معاف|خروج|ترخیص|بازدید|حمایت|استفاده|حذف|کسر|جلوگیری|مراقبت|نگهداری|قدردانی|تقدیر|شکایت|برداشت|جابجایی|استعفا|جدایی|بازگشت|پذیرایی|پشتیبانی|رفتن|آمدن|بردن|فرار|اخراج|عکس|فیلم)(?!\p{L})/u
/** «کارت سوخت» */
const looksLikeVerb = /(?<!\p{L})(?:سوخت|خرید|برداشت|ساخت|پرداخت|شکست|بازداشت|بازگشت|برگشتی?|پخت|دوخت|کاشت)(?!\p{L})/gu
const thing =
  /^(?:زحم|لطف|همکاری|کمک|محبت|حمایت|تلاش|صبر|مهم[او]ن‌?نوازی|راهنمایی|خدمات|برخورد|حضور|همراهی|پشتیبانی|هدیه|غذا|اینکه|این|آن)/

const preps: Partial<Record<Matter, RegExp>> = {
  request: /^(?:به|از)$/,
  inquiry: /^(?:به|از)$/,
  complaint: /^به$/,
  reminder: /^(?:به|برای)$/,
  congratulation: /^(?:به|برای)$/,
  condolence: /^(?:به|برای)$/,
  thanks: /^(?:از|به|برای)$/,
  apology: /^(?:از|به|برای)$/,
  declaration: /^(?:به|برای)$/,
}

/** Which phrase names the reader of a letter about this. */
function readerAmong(phrases: readonly Phrase[], matter: Matter, noun: string): number {
  if (matter === 'thanks' || matter === 'apology') {
    const [nothing, first, next] = phrases
    const isFirst = nothing!.words.length === 0 && first !== undefined && preps[matter]!.test(first.to)
    const name = first?.words.join(' ') ?? ''
    return isFirst && (isSomebody(name) || (next && reason.test(next.to) && !thing.test(name))) ? 1 : -1
  }
  return phrases.findLastIndex(({ to, words }, at) => {
    if (at === 0 || !preps[matter]!.test(to)) return false
    const before = `${noun} ${textOf(phrases.slice(0, at))}`
    // «مهمانی به دانشگاه گیلان به …»: the first one belongs to its noun.
    const since = before.split(` ${to} `).at(-1)!
    const isGoverned = (to === 'به' ? takesTo : takesFrom).test(since)
    return (
      !isGoverned &&
      !/^[\d۰-۹]/.test(words[0] ?? '') &&
      ((to === 'به' && !givesTo.test(before)) || isSomebody(words.join(' ')))
    )
  })
}

const letter =
  /^(?:یه |یک )?(?:نامه|ایمیل|پیامک?|متن|یادداشت)(?:‌?ای|ی)?(?: (?:خیلی|کوتاه|رسمی|اداری|قشنگ|زیبا|خوب|دوستانه|صمیمی|صمیمانه|محترمانه|مودبانه|مؤدبانه))* /u
const texts = /^(?:یه|یک|نامه|ایمیل|پیام|پیامک|متن|برای|جهت|بابت|بنویس|بنویسید|بگو|بزن|بده|بفرست)$/
/** Up to where more is told. */
const headOf = /^.+?(?=[،,؛:\n]|\.(?!\d)| (?:چون|زیرا|که) |$)/su
const orders = /^(?:بگو|بگید|کن|کنید|بخواه|بنویس|بنویسید|بده|بفرست|بزن|می‌خوام|می‌خواهم|لازم|دارم)$/

/**
 * What is wanted, of whom and why, in any order: «به بانک ملت درخواست وام بنویس», «از همسایه بابت سروصدا عذرخواهی کن». Gives
 * the reader, and the noun without them.
 */
export function nounRequest(request: string): { reader: string; text: string } | undefined {
  const bare = request.replace(letter, '').replace(/[.!\s]+$/u, '')
  const [head = ''] = headOf.exec(bare) ?? []
  const words = head.split(' ')
  const at = words.findIndex((word) => preps[matterOf(word)!] !== undefined)
  const matter = matterOf(words[at] ?? '')
  if (!matter || / ر[وا](?: |$)/.test(head)) return undefined
  const after = words
    .slice(at + 1)
    .filter((word, index, all) => !((index === 0 || index === all.length - 1) && orders.test(word)))
  const ofTheirs = !/^(?:request|inquiry|complaint)$/.test(matter)
  const rest = bare.slice(head.length)
  // What is told besides may be the reader's: «تشکر از … که …».
  if (ofTheirs ? rest : matter === 'complaint' && /^ ?که /.test(rest)) return undefined
  // «به مادرم پیام تشکر بده»
  const end = words.slice(0, at).findLastIndex((word) => !texts.test(word)) + 1
  const before = phrasesOf(words.slice(0, end))
  const [nothing, named, ...reasons] = before
  // «به بانک ملت درخواست وام»
  const isNamed = named !== undefined && nothing!.words.length === 0 && preps[matter]!.test(named.to)
  if (at > 0 && !isNamed) return undefined
  const phrases = isNamed ? [...phrasesOf(after), ...reasons] : phrasesOf(after)
  const found = isNamed ? -1 : readerAmong(phrases, matter, words[at]!)
  const reader = (isNamed ? named : phrases[found])?.words.join(' ')
  const about = textOf(phrases.filter((_, index) => index !== found))
  if (
    !reader ||
    (!about && !ofTheirs) ||
    isSaid(about.replace(looksLikeVerb, '')) ||
    isSaid(reader) ||
    /(?:^| )(?:بگو|بنویس|بزن|بده|بفرست)(?: |$)/.test(reader) ||
    reader.split(' ').length > 6
  )
    return undefined
  return { reader, text: `${words[at]} ${about}${rest}`.trim() }
}

/** «نامه برای بخشودگی جریمه به بیمهٔ البرز» as most people write it: «نامه به …  برای …». */
export function readerFirst(request: string): string {
  const [start = ''] = letter.exec(request) ?? []
  const phrases = phrasesOf(request.slice(start.length).split(' '))
  const last = phrases.at(-1)!
  const name = last.words.join(' ')
  const isFor = start && phrases.length > 2 && phrases[0]!.words.length === 0 && /^(?:برای|جهت)$/.test(phrases[1]!.to)
  const before = textOf(phrases.slice(0, -1))
  const isReader =
    last.to === 'به' && !takesTo.test(before) && isSomebody(name) && !isSaid(request) && !request.includes('،')
  return isFor && isReader ? `${start}به ${name} ${before}` : request
}

const guests = /^(?:از |برای )?(?!به |برای )(\S+(?: \S+){0,5}?) (?=(?:به|برای) )/u

/** Takes the reader out of what a noun is about: «از راننده که کیفم رو پس داد». */
export function withoutReader(text: string, matter: Matter): { text: string; reader?: string } {
  const guest = matter === 'invitation' && guests.exec(text)
  if (guest) return { text: text.slice(guest[0].length), reader: guest[1] }
  const [head] = headOf.exec(text) ?? [text]
  const phrases = phrasesOf(head.split(' '))
  const isToReader = !/^(?:request|inquiry|complaint|invitation)$/.test(matter) && preps[matter]
  const found = isToReader
    ? readerAmong(phrases, matter, '')
    : phrases.findLastIndex(
        ({ to, words }) => to === 'برای' && /^(?:دعوت|درخواست وام|به)/.test(text) && isSomebody(words.join(' ')),
      )
  if (found < 0) return { text }
  const rest = text.slice(head.length)
  return {
    text: `${textOf(phrases.filter((_, index) => index !== found))}${rest}`.trim(),
    reader: phrases[found]!.words.join(' '),
  }
}

const matterOf = (word: string): Matter | undefined => matters.get(joined(plainText(word)))
