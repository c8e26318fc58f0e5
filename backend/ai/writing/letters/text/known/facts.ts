import { months } from '#backend/ai/hub/text-tools/times-and-amounts.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { nounAsWritten, sentences } from '../as-written.ts'
import { runsOn } from '../last-look.ts'
import { behindVerb } from '../last-reading.ts'
import { marked } from '../marked.ts'
import { isForWriter } from '../reader-phrases.ts'
import { isOfficial, isSomebody } from '../readers.ts'
import { saidToReader } from '../to-reader/said-to-reader.ts'
import { isStillOrder, isStillSpoken, speaksPastReader } from '../unfit.ts'

const number = '(?:[\\d۰-۹]+|یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|چند|پانزده|بیست)'
const weekday = '(?:یک|دو|سه|چهار|پنج)?[ ‌]?شنبه|جمعه'
const next = '(?:بعد|آینده|پیش|قبل|گذشته|جاری)'
const later = '(?:بعد|آینده|پیش|قبل|گذشته|جاری|دیگه|دیگر)'
const month = `(?:${months.join('|')})`
const hour = `ساعت ${number}(?::[\\d۰-۹]+)?(?: و نیم)?(?: (?:صبح|ظهر|عصر|شب|بعد ?‌?از ?‌?ظهر))?`
const day = [
  `(?:(?:روز|صبح|عصر|شب|ظهر) )?(?:${weekday}|فردا|پس[ ‌]?فردا|امروز|امشب|دیروز|پریروز)(?: (?:این )?هفته(?: ${next})?)?(?: ${next})?(?: [\\d۰-۹]+ ${month})?(?: (?:صبح|ظهر|عصر|شب))?`,
  `(?:${number} )?(?:روز|هفته|ماه|سال|ترم) ${later}`,
  `(?:اول|آخر|وسط|پایان|اواسط|اوایل|اواخر|نیمه) (?:این |همین )?(?:ماه|هفته|سال|ترم|${month})(?: ${next})?`,
  `این (?:هفته|ماه)`,
  `(?<=(?:از|تا) )${month}`,
  `[\\d۰-۹]+(?:(?: تا | و )[\\d۰-۹]+)? ${month}(?: [\\d۰-۹]{4})?`,
  '[\\d۰-۹]+/[\\d۰-۹]+(?:/[\\d۰-۹]+)?',
].join('|')
const one = `(?:(?:${day})(?: ${hour})?|${hour})`
/** «از شنبه تا دوشنبه», «جمعه ۱۸ آبان ساعت ۵», «شنبه و یکشنبه» */
export const time = `(?:(?:از )?(?:${one}|[\\d۰-۹]+) تا ${one}|(?:از |تا )?${one}(?: و (?:${day}))?)`
export const duration = `${number} (?:روز|هفته|ماه|سال|ساعت)`

/** What stands beside the noun that a letter is asked for by. */
export interface Facts {
  /** As the writer calls them. */
  reader?: string
  /** The noun with what belongs to it: «مرخصی بدون حقوق». */
  what: string
  /** «از شنبه تا دوشنبه» */
  when?: string
  /** «برای عروسی خواهرم» */
  why?: string
  /** «به مدت سه روز» */
  duration?: string
  /** «به مبلغ ۵ میلیون تومان» */
  amount?: string
  /** «در شرکت پارس» */
  where?: string
  /** «تالار یاس» */
  place?: string
  /** «از طرف همکاران» */
  sender?: string
  /** «چون مادرم عمل دارد» without its «چون» */
  because?: string
  /** What else the writer tells, each a whole sentence. */
  told: string[]
}

/** Told to the writer of the letter, and nothing that it says. */
const wishes =
  /(?<![\p{L}‌])(?:(?:(?:یه|یک) )?(?:نامه|متن|پیام|ایمیل|پیامک)(?:‌?ای|ی)?(?: (?:رسمی|اداری|کوتاه|محترمانه|خوب|قشنگ))*|(?<!● *)(?:درخواست|تقاضای?)|باید|بگیرم|بدم|بدهم|بنویسم|کنم|برم|می‌خوا(?:ه)?م|می‌خواستم|لازم (?:دارم|داریم)|نیاز دارم|(?<=(?:درخواست|تقاضای?) .*)دارم|ب(?:نویس|د|گیر)(?:ید|ه|ن)?|بزن|بگو|بخواه|به من|برام|برایم|لطفاً?|من|که|ر[وا]|(?:یه|یک)(?! (?:روز|هفته|ماه|سال|ساعت)))(?![\p{L}‌])/gu

/** In their order: a preposition and what it leads. */
const towards = /^(به خاطر|بخاطر|به دلیل|به علت|به مناسبت|بابت|برای|واسه|جهت|به|از|در|تو|توی|با) (.+)$/u
const begins = / (?=(?:به خاطر|بخاطر|به دلیل|به علت|به مناسبت|بابت|برای|واسه|جهت|به|از|در|تو|توی|با) )/u
const isReason = /^(?:به (?:خاطر|دلیل|علت|مناسبت)|بخاطر|بابت|برای|واسه|جهت)$/

/** What tells a kind of letters from others. */
export interface Kind {
  /** The noun that people ask for it by. */
  sign: string
  /** What else stands beside that noun and means nothing more. */
  beside?: RegExp
  /** «برای سفارت» is what it is for, and not its reader. */
  isForPurpose?: boolean
  /** Sentences that the letter says in its own words. */
  says?: RegExp
}

const speaksOfOthers = /(?<![\p{L}‌])(?:هم|او|اون|(?:به|از|برا|با)ه?ا?(?:ش|شون))(?![\p{L}‌])/u

const hasVerb = (text: string) =>
  isSaid(text) ||
  /(?:^| )(?:کردن|شدن|دادن|گرفتن)$/.test(text) ||
  text.split(' ').some((word) => isVerb(plainText(word)) && !/^(?:کار|خرید|پرداخت|ساخت|بازگشت)$/.test(word))

const clean = (text: string) => text.replace(/\s+/g, ' ').trim()

/** Reads a head such as «از مدیرم یه هفته مرخصی می‌خوام از شنبه»; nothing where a word of it has no place. */
function readHead(head: string, { sign, beside, isForPurpose }: Kind): Omit<Facts, 'because' | 'told'> | undefined {
  const found = new RegExp(`(?<![\\p{L}‌])(?:${sign})(?![\\p{L}‌])`, 'u').exec(head)
  if (!found) return undefined
  const times: string[] = []
  const rest = `${head.slice(0, found.index)} ● ${head.slice(found.index + found[0].length)}`
    .replace(beside ?? /(?!)/u, ' □ ')
    .replace(wishes, ' □ ')
    .replace(new RegExp(`(?<![\\p{L}‌])(?=${duration}\\s+●)`, 'u'), '□ ')
    .replace(
      new RegExp(`(?:(?<=^|\\s)برای )?(?<![\\p{L}‌\\d۰-۹])(${time})(?![\\p{L}‌\\d۰-۹])`, 'gu'),
      (_, when: string) => {
        times.push(when)
        return ' ○ '
      },
    )
  const facts: Omit<Facts, 'because' | 'told'> = { what: '' }
  const noun: string[] = []
  const pieces = rest.split(/([●○□])/u).flatMap((piece) => (piece.trim() ? clean(piece).split(begins) : []))
  for (const [index, piece] of pieces.entries()) {
    if (piece === '●') noun.push(found[0])
    if (/^[●○□]$/.test(piece)) continue
    const [, to, words = ''] = towards.exec(piece) ?? []
    if (!to) {
      // «یک هفته مرخصی», «مرخصی بدون حقوق», «مرخصی می‌خوام دو روزه»
      const isBefore = pieces[index + 1] === '●' && /^(?:[\d۰-۹]|یه |یک |دو |سه |چند )/.test(piece)
      const isBeside = isBefore || pieces.slice(0, index).findLast((one) => one !== '□') === '●'
      if (!isBeside || speaksOfOthers.test(piece)) return undefined
      noun.push(piece)
    } else if (isReason.test(to) && (isForPurpose || to !== 'برای' || facts.reader || !isOfficial(words))) {
      if (facts.why) return undefined
      facts.why = nounAsWritten(`${to === 'واسه' ? 'برای' : to} ${words}`)
    } else if (/^(?:در|توی?)$/.test(to)) {
      if (facts.where) return undefined
      facts.where = nounAsWritten(`در ${words}`)
    } else if (!facts.reader && isSomebody(words)) facts.reader = words
    else return undefined
  }
  // «وام رو تأیید کردن» tells of a loan and asks for none.
  if (times.length > 1 || isSaid(facts.why ?? '') || noun.some(hasVerb)) return undefined
  return { ...facts, what: nounAsWritten(noun.join(' ')), when: times[0] && nounAsWritten(times[0]) }
}

/** A request in its single sentences, with «چون …» apart; nothing where one ends nobody knows where. */
export const clausesOf = (text: string): string[] | undefined =>
  marked(text)
    ?.split(/[،؛\n]|[.!](?![\d۰-۹])|\s(?=(?:چون|زیرا|چونکه) )/u)
    .map((clause) => clause.trim().replace(/^و /, ''))
    .filter(Boolean)

/** A sentence of the user's own, as it is written to the reader; nothing where it isn't sure that it is whole. */
export function sentenceFor(clause: string, reader?: string, isOfThing = false): string | undefined {
  if (
    (!isSaid(clause) && !isSaid(inWrittenPersian(clause, true))) ||
    isForWriter(clause) ||
    findOrders(clause).length > 0
  )
    return undefined
  const said = reader && !isOfThing ? saidToReader(clause, { reader }) : inWrittenPersian(clause, true)
  const sentence = said && sentences(said, 'formal')
  return !sentence ||
    isStillOrder(sentence) ||
    isStillSpoken(sentence) ||
    speaksPastReader(sentence) ||
    runsOn(sentence) ||
    behindVerb(sentence)
    ? undefined
    : sentence
}

const amount = /^(?:مبلغ )?[\d۰-۹]+ (?:هزار|میلیون|میلیارد)(?: و [\d۰-۹]+ (?:هزار|میلیون))?(?: (?:تومن|تومان))?$/u
/** «شماره‌م 0912…», «شماره پرونده ۸۸۲۳» */
const numbered =
  /^((?:شماره|کد|پلاک)(?: (?!م )[^\s\d۰-۹]+){0,2}?)(?:‌?(?:م|ام|ش|مون)| م)?(?: هم)?:? ([\d۰-۹][\d۰-۹ /-]*)(?: (?:هست|است|ه))?$/u

/** All that a request tells around the noun that names its kind; nothing where a word of it has no sure place. */
export function factsOf(clauses: readonly string[], kind: Kind): Facts | undefined {
  const { sign, says } = kind
  const at = clauses.findIndex((clause) => new RegExp(`(?<![\\p{L}‌])(?:${sign})(?![\\p{L}‌])`, 'u').test(clause))
  const head = at < 0 ? undefined : readHead(clauses[at]!, kind)
  if (!head) return undefined
  const facts: Facts = { ...head, told: [] }
  for (const [index, clause] of clauses.entries()) {
    if (index === at || says?.test(clause)) continue
    const [, label, number] = numbered.exec(clause) ?? []
    if (number) {
      facts.told.push(
        `\n${label === 'شماره' ? 'شمارهٔ تماس' : nounAsWritten(label!).replace(/^شماره /, 'شمارهٔ ')}: ${number}`,
      )
      continue
    }
    const [, reason] = /^(?:چون|زیرا|چونکه) (?:که )?(.+)$/u.exec(clause) ?? []
    const sentence = sentenceFor(reason ?? clause, facts.reader)
    if (sentence === undefined && amount.test(clause)) facts.what += ` به مبلغ ${nounAsWritten(clause)}`
    else if (sentence === undefined) {
      // «…، از اول آذر», «…، به خاطر مهاجرت»
      const more = reason ? undefined : readHead(`● ${clause}`, { ...kind, sign: '●' })
      if (more?.what !== '●' || (more.when && facts.when) || (more.why && facts.why) || more.where) return undefined
      facts.when ??= more.when
      facts.why ??= more.why
      facts.reader ??= more.reader
    } else if (reason && !facts.because) facts.because = sentence.replace(/\.$/, '')
    else facts.told.push(sentence)
  }
  return facts
}
