import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { announcedSubject } from '#backend/ai/presentations/text/announced.ts'
import { subjectIn } from '#backend/ai/presentations/text/prose.ts'
import { isToUs, type Passage } from './lines.ts'
import { canName, leadOf } from './phrases.ts'

/** «مهندس ساعدی گفت نگهداری دستگاه اینجوریه» */
const toldBy = /^(?:\S+ ){1,3}(?:گفت|گفته|گفتن|می‌گه|می‌گوید) (?:که )?/
/** Nouns that many texts repeat, whatever they are about. */
const everywhere =
  /^(?:همراه|قانون|داستان|قصه|کتاب|متن|امام|حضرت|دکتر|استاد|شاه|سوره|لایه|استان|سال|روز|ماه|هفته|ساعت|دقیقه|نفر|متر|درجه|درصد|مردم|انسان|بدن|کار|چیز|قسمت|بخش|نوع|شهر|کشور|جهان|بار|زمان|وقت|نام|حال|مواد|غذا|تومان|هزار|میلیون|نظر|صورت|باز|کم|زیاد|اول|بعد|قبل|بزرگ|بلند|بالا|پایین)$/

/** «انقلاب صنعتی در قرن هجدهم …» */
const isDated = /^(?:\S+ ){1,4}(?:در|از) (?:سال|قرن|سده) /

/** What a text is about, by how it begins and what comes back later; nothing where that isn't sure. */
export function subjectOfText(sentences: readonly Passage[]): string | undefined {
  const [first = '', ...others] = sentences.flatMap(({ text }) => (isToUs(text) || /[؟?]$/.test(text) ? [] : text))
  // «دیابت» also in «بیمار دیابتی»
  const comesBack = (words: string) =>
    others.some((other) => readWords(other).has(words) || (words.length > 4 && other.includes(` ${words}`)))
  const told = first.replace(toldBy, '')
  const [, aim] = /^برای (\S+ \S+(?: \S+)?) (?:اول|ابتدا|باید) /.exec(told) ?? []
  const announced = aim ?? announcedSubject(told) ?? /^(.{3,50}?) (?:این[ ‌]?جوریه|این[ ‌]?طوریه)$/.exec(told)?.[1]
  if (announced) return announced
  // «او» and «این شهر» speak of the one that was just named.
  const isMeant = /(?:^| )(?:او|وی|این|آن‌ها) /.test(others[0] ?? '')
  const named = [subjectIn(first), leadOf(first)].find(
    (name) =>
      name &&
      canName(name) &&
      (isMeant || isDated.test(first) || others.length === 0 || comesBack(name.split(' ').at(-1)!)),
  )
  if (named) return wholeName(named, told)
  const words = first.split(' ')
  const beginnings = [3, 2, 1].map((count) => words.slice(0, count).join(' ')).filter(comesBack)
  // «فشار خون» rather than «فشار», but «سلول» where «سلول گیاهی» is one of several.
  const most = countIn(others, beginnings.at(-1) ?? '')
  const begun = beginnings.find((words) => countIn(others, words) * 1.5 >= most)
  const isName =
    begun &&
    begun.length > 3 &&
    !/^(?:در|از|به|با|بر|برای|تا) |های$| (?:از|به|در|با|بر|برای|تا|و|که|را|رو|هم)$/.test(begun)
  return isName && isNoun(begun.split(' ')[0]!) && !everywhere.test(begun) ? begun : undefined
}

/** «جنگ جهانی اول», «دیابت نوع ۲», and «سیندرلا» of «سیندرلا دختر مهربانی بود» */
function wholeName(name: string, sentence: string): string {
  const [, number = ''] = /^( (?:اول|دوم|سوم|چهارم|پنجم|[\d۰-۹]+))(?= )/.exec(sentence.slice(name.length)) ?? []
  // But «سرعت نور ۳۰۰ هزار …»
  const isItsNumber = !/[\d۰-۹]/.test(number) || / نوع$/.test(name)
  if (sentence.startsWith(name) && number && isItsNumber && !/ سال$/.test(name)) return name + number
  // «دماوند بلندترین قلهٔ ایران …»
  const plain = name.replace(/ (?:\S+ترین|(?:دو|سو|چهار|پنج|شش|هفت|هشت|نه|ده)مین|نخستین|اولین|تنها)(?: .*)?$/, '')
  return /^(\S+) \S+ \S+ی (?:است|بود)(?: |$)/.exec(sentence)?.[1] ?? plain
}

const countIn = (sentences: readonly string[], words: string) =>
  sentences.filter((sentence) => readWords(sentence).has(words)).length

/** «این حادثه» may mean «زلزله بم». */
const events = /^(?:زلزله|زمین‌لرزه|سیل|جنگ|نبرد|انقلاب|آتش‌سوزی|حادثه|فاجعه)/

/** «شاه اسماعیل» isn't «شاه عباس». */
const titles = /^(?:شاه|سید|امام|حضرت|دکتر|استاد|میرزا|ملا|شیخ|خواجه|محمد|علی|جنگ|انقلاب)$/
/** Nobody says «او» of them. */
const things = /^(?:سلسله|حکومت|دوره|عصر|قرن|کتاب|شهر|کشور|استان|نظام|قانون|درس|علم)/

/** «ساخت آن» behind «تخت جمشید …» */
const ofThings =
  /^(مرکز|پایتخت|مقر|زیستگاه|مساحت|جمعیت|ساخت|سازندهٔ?|نویسندهٔ?|علائم|نشانه‌های|علت|درمان|طول|ارتفاع|عمق|رنگ|میوهٔ?|طعم|غذای|محل زندگی) آن (?=\S)/

const relatives = 'پدر|مادر|همسر|پسر|دختر|برادر|خواهر|استاد'

/** «او در شیراز …» and «این کوه …» with the name of whom they mean, where the sentence before speaks of the same. */
export function withNames(sentences: readonly Passage[], subject: string | undefined): Passage[] {
  if (!subject) return [...sentences]
  let before = ''
  return sentences.map((sentence) => {
    const text = named(sentence.text, subject, before)
    before = text
    return text === sentence.text ? sentence : { ...sentence, text }
  })
}

function named(text: string, subject: string, before: string): string {
  const [, kind = ''] = /(?:^| )این (\S+) /.exec(text) ?? []
  const isEvent = events.test(subject) && /^(?:حادثه|رویداد|واقعه|اتفاق|فاجعه)$/.test(kind)
  // «این رود» is «زاینده‌رود», «این جنگل‌ها» «جنگل‌های شمال».
  if (kind !== '' && (subject.startsWith(kind) || subject.endsWith(`\u200c${kind}`) || isEvent))
    return text.replace(`این ${kind}`, subject)
  // «دیوان پروین» is «این دیوان», not «پروین».
  if (kind !== '' && before.startsWith(`${kind} ${subject}`)) return text.replace(`این ${kind}`, `${kind} ${subject}`)
  const [first = '', ...others] = before.split(' ')
  const isSaidBefore =
    before.startsWith(subject) ||
    others.join(' ').startsWith(subject) ||
    new RegExp(`(?:معروف|مشهور|ملقب) به ${subject}`).test(before) ||
    // «نادر» for «نادرشاه افشار»
    (first.length > 2 && !titles.test(first) && subject.startsWith(first))
  if (!isSaidBefore) return text
  // «دماوند بلندترین کوه ایران است. این کوه …»
  const isOne = before.startsWith(subject) && /(?:است|بود)$/.test(before) && readWords(before).has(kind)
  if (kind !== '') return isOne && subject !== kind ? text.replace(`این ${kind} `, `${subject} `) : text
  const owned = ofThings.exec(text)?.[1]
  if (owned && before.startsWith(subject)) return text.replace(`${owned} آن`, `${owned} ${subject}`)
  if (events.test(subject) || things.test(subject)) return text
  return text
    .replace(/^((?!(?:از|به|با|در|بر|برای|که|و|پس|پیش|بعد|قبل) )\S+ )?(?:او|وی|ایشان)(?= )/, `$1${subject}`)
    .replace(new RegExp(`^(${relatives})ش (?=\\S)`), `$1 ${subject} `)
}
