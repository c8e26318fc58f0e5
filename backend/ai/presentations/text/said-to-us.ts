import { chanceOfAside } from './aside-chances.ts'
import { isAside, isInAnotherVoice } from './asides.ts'
import { isSentence, sentencesOf } from './sentences.ts'

// What people say to whoever makes the slides: «استاد گفته هر کی ده دقیقه ارائه بده», «لطفا قشنگ باشه». No word shows it by
// itself, so all that may show it is weighed.

/** How much each kind of word shows it: fitted to some 2700 openings of which it is known. */
const signs = {
  slides: [4.2, '(?:اسلاید|پاور ?پوینت|پاور|پرزنت|پرزنتیشن|فونت|پوستر)(?:ی|ش|شو|م|ها|هاش|های|و)?'],
  talk: [
    1.8,
    '(?:ارا[ئی]ه|کنفرانس|سمینار|سخنرانی|همایش|دفاع|تکلیف|انشا|تحقیق|جزوه|پایان ?نامه|رساله|کلاس|درس)(?: ?(?:ی|ش|م|مو|ا?مه|ام|مون|یه|ای|ه|مونه))?',
  ],
  text: [
    1.4,
    '(?:متن|مطلب|مطالب|نوشته(?: ها| های)?|خلاصه|یادداشت|موضوع|اطلاعات|موارد|نکته ها|نکات|گزارش|فایل|پیش ?نویس|لیست)(?: ?(?:ی|ش|شو|م|مه|مو|و|ه|شه|هام))?',
  ],
  mine: [
    1.8,
    '(?:متن|سمینار|ارا[ئی]ه|کنفرانس|تکلیف|انشا|تحقیق|درس|نکته|پروژه|کارآموزی|جزوه|نوشته|یادداشت|صحبت)(?: ?(?:ها|های))? ?(?:م|مه|مو|ام|امه|مون|مونه|ش|شه|شو)|(?:دختر|پسر|خود|بچ|خواهر|برادر)مه',
  ],
  this: [3.2, 'این(?:و|ا|م|ه|ها|ارو| ها| رو| را)?|همین(?:ه|ا| ها)?|همون(?:ه)?|زیر|پایین|پیوست|ذیل'],
  wants: [3.2, 'می ?خوا(?:م|ستم|یم|هم|هیم|ن)|می ?خام|لازم(?:ش)? دار(?:م|یم)|نیاز دارم|قصد دار(?:م|یم)|قراره'],
  must: [0.7, 'باید|قرار است|مجبورم'],
  asks: [
    1.6,
    'لطفا|لطف|می ?شه|می ?تون(?:ی|ید|ین)|می توانید|بی ?زحمت|خواهشا?|ممنون(?:م)?|مرسی|کمکم|خواهشمند|متشکرم|ببخشید|سپاسگزارم',
  ],
  makes: [
    1.9,
    'ب?کن(?:ی|ید|ین|م|یم)?|بساز(?:ید|م|ین)?|بذار(?:ید|م)?|بزار|بچین(?:ید)?|دربیا(?:ر|رید|د)|تبدیل|آماده|مرتبش?|درست|تهیه|تنظیم|بشه|شود|باشه|گردد|نمایید|بفرمایید|اسلایدش|خوشگلش|کوتاهش|جا بدید|قرار بدید',
  ],
  me: [0.1, 'من|ما|اینجانب|بنده|برا(?:م|یم|مون)|واسم|بهم|خودم|مون'],
  does: [
    2.8,
    'دارم|نوشتم|گرفتم|درآوردم|برداشتم|هستم|بلد نیستم|(?:ارا[ئی]ه|کنفرانس|توضیح|گزارش|درس|نشون) بد(?:م|یم)|بدم|بگ(?:م|یم)|بزن(?:م|یم)|(?:توضیح|یاد|آموزش) (?:بدم|بدیم|دهم)|صحبت کنم|میفرستم|فرستادم|گذاشت(?:م|یم)|تایپ(?:ش)? کردم|میذارم|(?:پخش|ارائه|معرفی|مطرح|دفاع) کن(?:م|یم|ه)|بنویسم|آوردم|(?:یادداشت|آماده(?: ?اش)?|کپی|جمع) کردم|آماده می ?کن(?:م|یم)',
  ],
  kin: [
    1.4,
    '(?:دختر|پسر|بچه|خواهر|برادر|داداش|همسر|شوهر|خانم|مادر|مامان|پدر|بابا|همکار|دوست|رئیس|مدیر|استاد|معلم|عمه|خاله|عمو|دایی|خواهرزاده|گروه|دکتر)(?: ?(?:م|مون|ام|مان|هام|مه|امون))',
  ],
  said: [2.5, 'گفته(?! می| شده)|گفتن|گفتند?|خواسته|خواستن|خواستید|خواست|میگه'],
  school: [0.5, 'استاد|معلم|خانممون|استادمون|معلممون|مدرسه|دانشگاه|دانشجوی|دانش آموزم|سر کلاس'],
  when: [0.7, 'فردا(?:ست|مه)?|امشب|امروزه?|پس ?فردا|هفته (?:بعد|دیگه)|سریع|زود|الان'],
  for: [1.3, 'برای|واسه|برا|جهت'],
  about: [0.5, 'درباره|راجع به|در مورد|راجب'],
  gives: [0.9, 'برسون(?:ید|ین)?|بفرست(?:ید|ین)?|بدید|بدین|تحویل|ببینید|چک کنید'],
  shows: [0.4, 'پرده|مانیتور|تلویزیون|دیوار|پخش|نشون|چاپ|کلیپ'],
  within: [-0.7, '(?:در|از) این'],
  spoken: [1.1, 'رو|یه|چند ?تا|تو|واسه|بده|داره|باشه|بشه|اینا|میخواد|چیزی|همینه|اینه'],
} satisfies Record<string, [number, string]>
/** And what stands below it. */
const besides = {
  // It speaks of somebody or as one talks, and nothing below does.
  aloneInMe: 0.8,
  aloneInTalk: 1.6,
  // A sentence above what may be the title.
  aboveTitle: 0.9,
  // The share of its own words that come again.
  recurs: -0.5,
}
const bias = -5.5

type Sign = keyof typeof signs
type Clue = Sign | keyof typeof besides

const finders = Object.entries(signs).map(
  ([name, [, words]]) => [name as Sign, new RegExp(`(?<!\\p{L})(?:${words})(?!\\p{L})`, 'u')] as const,
)
const signsIn = (text: string) => new Set(finders.flatMap(([name, words]) => (words.test(text) ? [name] : [])))

/** «تو کتابخونه دیدمت» */
export const isSpoken = (text: string): boolean => signsIn(text).has('spoken')

const inPlain = (text: string) =>
  text
    .replace(/[\u064b-\u0652]/g, '')
    .replace(/[\u200c\s]+/g, ' ')
    .trim()

const joins = /^(?:از|به|در|با|که|تا|و|هم|را|یا|بر|است|هست|شده?)$/
const isOwn = (word: string) => !joins.test(word) && signsIn(word).size === 0

const linesThatTell = 6

/** What speaks for a sentence being said to us, above the lines of the text. */
function cluesOf(sentence: string, rest: readonly string[]): Partial<Record<Clue, number>> {
  const plain = inPlain(sentence)
  const found = signsIn(plain)
  const [next = '', ...others] = rest.slice(0, linesThatTell).map(inPlain)
  const below = [next, ...others].join(' ')
  const foundBelow = signsIn(below)
  const isAlone = (...names: Sign[]) =>
    names.some((name) => found.has(name)) && !names.some((name) => foundBelow.has(name))
  const mayBeTitle = next !== '' && next.length < 50 && !/[\d۰-۹:.]/.test(next) && !isSentence(next)
  const own = (plain.match(/\p{L}{4,}/gu) ?? []).filter(isOwn)
  return {
    ...Object.fromEntries([...found].map((name) => [name, 1])),
    aloneInMe: Number(isAlone('me', 'does', 'wants', 'kin')),
    aloneInTalk: Number(isAlone('spoken')),
    aboveTitle: Number(mayBeTitle && isSentence(plain)),
    recurs: own.filter((word) => below.includes(word)).length / Math.max(own.length, 1),
  }
}

/** «متن ارائه:», «همین» */
const alone =
  /^(?:موضوع|عنوان|کنفرانس درس|(?:ارا[ئی]ه|پاور ?پوینت|اسلاید|تحقیق|پروژه|مقاله) (?:برای )?(?:درس|کلاس)(?: [^\s:：]+){1,4}|خسته نباشید|(?:خیلی )?(?:ممنون|مرسی|متشکر|سپاس|سپاسگزار)(?:م|یم)?(?: می ?ش(?:م|یم))?|(?:با )?تشکر(?: فراوان)?|پیشاپیش (?:ممنون|متشکرم?|سپاس)|(?:ممنون|مرسی|سپاس|تشکر) از (?:زحم|لطف|کمک|وقت|شما)\S*(?: شما)?|دست(?:ت|تون|تان) درد نکن[هد]|(?:شروع )?(?:متن|فایل)(?:ش| من| ما)?(?: ارا[ئی]ه| کنفرانس| سخنرانی)?(?: گروه)?(?: من| ما)?(?: (?:در|برای|تو) \S+(?: \S+)?)?(?: این(?:ه| است))?|همین(?:ا| ?ها)?|(?:کوتاه|مختصر|خلاصه|قشنگ|خوشگل|شیک|ساده) باش[هد]|(?:تموم|تمام)(?: شد)?|پایان|(?:خوب |خب )?(?:بچه ?ها|دوستان|همه) (?:گوش|توجه) (?:بدید|بدین|کنید|کنین))$/u

/** Longer ones tell something, too. */
const mostToUs = 170

/** Between 0 and 1. What stands in quotes is to be shown, and «چگونه سخنرانی کنیم» is what a text is called. */
function chanceOfBeingToUs(sentence: string, rest: readonly string[]): number {
  const plain = inPlain(sentence)
  if (isAside(sentence)) return 1
  if (/^(?:[«"]|(?:چرا|چطور|چطوری|چجوری|چگونه) )/.test(plain) || plain.length > mostToUs) return 0
  if (alone.test(plain.replace(/[^\p{L}\p{N}]+$/u, ''))) return 1
  const weightOf = (clue: string) => (clue in besides ? besides[clue as keyof typeof besides] : signs[clue as Sign][0])
  const sum = Object.entries(cluesOf(sentence, rest)).reduce((all, [clue, much]) => all + weightOf(clue) * much, bias)
  return 1 / (1 + Math.exp(-sum))
}

const asksHow = /^(?:\S+ ){0,3}(?:چه|چرا|چطور|چطوری|چجوری|چگونه|چقدر|چیکار|کجا|کدام)(?=\s|$)/

/** Too much to show it, and too little to leave it out. */
export const mayBeToUs = (sentence: string, rest: readonly string[]): boolean =>
  !asksHow.test(sentence) && chanceOfBeingToUs(sentence, rest) >= (isSentence(sentence) ? 0.15 : 0.25)

const isToUs = (sentence: string, rest: readonly string[], sure = 0.5) => chanceOfBeingToUs(sentence, rest) >= sure
/** Whoever has said what it is for begins with the text then. */
const sureAgain = 0.85

const fewestWordsTold = 5

/** «اینو قشنگ کنید. برای افتتاح کتابخونه ست» */
const occasion = /^(?:برای|واسه) (?:\S+ ){1,4}(?:ست|است|هست|میخوام)[.!]?$/

/** «وقت اسلاید ندارم. خودت مرتبش کن.» */
const leadsUp = /^این(?:ا|ها|و|م)?(?: \S+){1,3}[:：]$/
const makeIt = /^(?:\S+ ){0,2}\S+(?:ش|شون) کن(?:ید|ین)?[.!]?$/

/** The line without what it first says to us. */
export function withoutWordsToUs(line: string, below: readonly string[], isFirst = true): string {
  const sentences = sentencesOf(line).flatMap((sentence) => sentence.split(/(?<=[:：])\s+/))
  const [first = '', ...others] = sentences
  const all = [...others, ...below]
  // «من مدیر یک مهدکودکم. شنبه جلسه داریم. می‌خوام اینا رو بگم:»
  const isLeadingUp = others.length > 0 && others.length < 4 && below.length > 1 && isToUs(others.at(-1)!, below)
  if (isLeadingUp) return ''
  if (
    !first ||
    (!isFirst && first.length > mostAgain) ||
    !(
      isToUs(first, all, isFirst ? undefined : sureAgain) ||
      (!isFirst && (occasion.test(first) || makeIt.test(first) || leadsUp.test(first) || isAsideAmong(first, all)))
    )
  )
    return line
  const rest = line.slice(first.length).trim()
  // «بذارید از اول توضیح بدم، من پارسال یه گلخونه زدم»
  const [clause = '', told = ''] = first.split(/،\s*(.*)/s)
  const tells = told.split(' ').length >= fewestWordsTold && isToUs(clause, all) && !isToUs(told, all)
  return tells ? `${told} ${rest}`.trim() : withoutWordsToUs(rest, below, false)
}

/** Whoever has said what it is for goes on with what it says. */
const mostAgain = 80

/** «برای شریکمه», «واسه جلسه فردا میخوام» */
const forWhom =
  /^(?:برای|برا|واسه|جهت) (?:\S+ ){0,5}(?:\S+(?:مه|مونه|هامه|شونه|ست)|می ?خوا(?:م|یم|ستم|هم|هیم)|لازم(?: دار[میه]+|ه))[.!]?$/

/** The line without what it says to us at its end, in words of its own or as nothing above it is said. */
export function withoutLastWordsToUs(line: string, above: readonly string[] = [], isApart = false): string {
  const last = sentencesOf(line).at(-1) ?? ''
  if (!last) return line
  const rest = line.slice(0, line.lastIndexOf(last)).trim()
  const isSaid =
    forWhom.test(last) ||
    alone.test(last.replace(/\P{L}+$/u, '')) ||
    isAside(last) ||
    (isText([...above, rest]) &&
      (isAsideAmong(last, [...above, rest], isApart ? sureApart : undefined) ||
        (isToUs(last, []) && isInAnotherVoice(last, [...above, rest].join('\n')))))
  return isSaid ? withoutLastWordsToUs(rest, above, isApart) : line
}

const fewestLetters = 200
/** «سلام» alone has nothing beside it. */
export const isText = (lines: readonly string[]): boolean =>
  lines.filter(Boolean).length > 2 || lines.join('').length > fewestLetters

const sureAside = 0.85
/** A paragraph of its own at the end is rather said to us. */
const sureApart = 0.6
/** Where the whole text speaks like that, no line of it is said to us. */
export const isAsideAmong = (line: string, others: readonly string[], sure = sureAside): boolean =>
  chanceOfAside(line) > sure &&
  others
    .slice(1)
    .flatMap(sentencesOf)
    .filter((other) => other !== line && chanceOfAside(other) > 0.5).length < 2

const mostInSubject = 5
const endOfSubject = /^(?:توضیح|صحبت|حرف|چند|چیزی|برا\S*|واس\S*|ن?می\S*|هست|است|بگ\S+)$/

/** «انرژی خورشیدی» in «باید درباره انرژی خورشیدی کنفرانس بدم». */
export function subjectAnnouncedTo(toUs: string): string {
  const [, about = ''] = /(?:درباره|در مورد|راجع به|راجب)(?:ٔ|[ ‌]?ی)? (.+)/.exec(toUs) ?? []
  const words = about.split(/[\s.،!؟]+/)
  const end = words.findIndex((word) => endOfSubject.test(word) || signsIn(word).size > 0)
  const subject = end < 0 ? words : words.slice(0, end)
  return subject.length > mostInSubject ? '' : subject.join(' ')
}

/** What is said to us names it, or both that and the text speak of it: «موضوع من آتشفشانه», and then «آتشفشان …». */
export function subjectSaidToUs(toUs: string, text: string): string {
  // «خلاصه کتاب «عادت های اتمی» رو نوشتم», «این رو میگیم چطور آتیش رو خاموش کنیم»
  const named = /«([^«»]{3,60})»|(?:^|\s)((?:چرا|چطور|چگونه|چجوری) \S.{8,60})$/u.exec(toUs.trim())
  if (named) return (named[1] ?? named[2])!.replace(/[.:؟!]+$/, '')
  const inWords = (of: string) => of.replace(/[^\p{L}\p{N}\u200c]+/gu, ' ').trim()
  const words = inWords(toUs).split(' ')
  const within = ` ${inWords(text)} `
  const phrases = [4, 3, 2, 1].flatMap((count) =>
    words.slice(count - 1).map((_, from) => words.slice(from, from + count)),
  )
  const common = phrases
    .filter((phrase) => isOwn(phrase[0]!) && isOwn(phrase.at(-1)!) && !/^(?:ها|ای)/.test(phrase[0]!))
    .flatMap((phrase) => [phrase.join(' '), phrase.join(' ').replace(/(?<=\S{3})ه$/, '')])
    .find((phrase) => {
      const times = within.split(` ${phrase} `).length - 1
      return phrase.length > 3 && (times > 1 || (phrase.includes(' ') && within.startsWith(` ${phrase} `)))
    })
  const announced = subjectAnnouncedTo(toUs)
  // «درباره لاک‌پشت‌ها بیاره»
  return common && announced.startsWith(common) && !announced.startsWith(`${common} و `)
    ? common
    : announced || common || ''
}
