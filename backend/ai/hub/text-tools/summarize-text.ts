import { lettersOf } from '#backend/core/plain-text.ts'
import { readWords } from '../words/read-words.ts'
import { isVerb } from '../words/verbs.ts'
import { asides, speakers } from './asides.ts'
import { isGreeting, withoutCourtesy, withoutGreeting } from './courtesy.ts'
import { correctPersian } from './persian-corrections.ts'
import { neededFor } from './refers-back.ts'
import { reworded } from './reworded.ts'
import { asSentence, sentencesOf, shorterSentence } from './rewrite-text.ts'
import { chancesOfBeingMissed, isMessage } from './sentence-worth.ts'
import { isStory, needsAll } from './untold-texts.ts'
import { idle, weigh } from './what-matters.ts'
import { withoutDetails } from './without-details.ts'
import { soundsSpoken } from './written-persian.ts'

/** Who types «میخوام» means «می‌خوام», and reads it again as it was typed. */
const asMeant = (sentence: string) => correctPersian(sentence, ['spacing']).output

const chancesOf = (sentences: readonly string[]) => chancesOfBeingMissed(sentences.map(asMeant))
const leastMissed = (chances: readonly number[]) => [...chances.keys()].sort((a, b) => chances[a]! - chances[b]!)

/** The sentences that say most of what a text says, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const sentences = sentencesOf(text)
  const key = leastMissed(chancesOf(sentences)).toReversed().slice(0, count)
  return sentences.filter((_, at) => key.includes(at))
}

/** «مالکین گرامی برج آفتاب» */
const isAddress = (line: string) =>
  line.length < 50 &&
  /(?<!\p{L})(?:گرامی|محترم|عزیز|عزیزم|ارجمند|گل|مهربان|خوب)(?!\p{L})/u.test(line) &&
  !/[.!؟\d]$/.test(line) &&
  !readWords(line).hasVerb()

const calling = /^(?:\S+ ){1,3}(?:گرامی|محترم|عزیز|ارجمند)[،,:] */u

/** What a text says, without greetings and thanks; «با سلام به مسافران پرواز ۴۲۱۷» and all else stay as they were written. */
const saidIn = (text: string) =>
  sentencesOf(text).flatMap((sentence) =>
    (isGreeting(sentence) && !/[\d۰-۹]/.test(sentence)) ||
    isAddress(sentence) ||
    !withoutCourtesy(sentence.replace(calling, '')) ||
    !shorterSentence(asMeant(sentence))
      ? []
      : withoutGreeting(sentence),
  )

/** «صورتجلسه هیئت مدیره», «تاریخ: ۱۴۰۳/۹/۱۲», «دکتر حسینی»: names, and says nothing. */
const isHeading = (line: string) =>
  /^(?:تاریخ|حاضر[یا]ن|غایب[یا]ن|مسئول|محل|شماره|دبیر)[^:.]{0,15}:/.test(line) ||
  (!/[.!؟]$|[\d۰-۹]/.test(line) && !readWords(line).hasVerb())

/** A sentence without what only leads up to it: «همکاران گرامی، …», «به گزارش ایسنا، …». */
const briefly = (sentence: string, left = asides) => {
  const brief = reworded((shorterSentence(sentence) || sentence).replace(calling, ''), left).trim()
  return readWords(brief).hasVerb() ? brief : sentence
}

/** Is read in a moment. */
const shortest = 120
/** So many sentences are never all needed, not even those of a story or a guide. */
const long = 14
/** So much of a text is its summary: of news and lessons less than of what somebody has to act on. */
const shareOfStory = 0.7
const shareOfMessage = 0.78
const most = 0.88
/** Nobody pays for what is hardly shorter than his text. */
const mostSold = 0.88

/** Whoever acts on a summary has to read on. */
const someIsGone = 'بخش‌هایی از متن در این خلاصه نیست و شاید چیز مهمی هم میان آن‌ها باشد.'

interface Brief {
  sentences: string[]
  /** News and lessons: of what people write to each other, and of minutes, somebody needs each detail. */
  isForAll: boolean
  /** That, as it was written. */
  leftOut: string[]
}

/** «ما ۴۶ نفر از اولیا …», «مقرر شد …», «شرایط گارانتی» */
const isOfSome = (sentences: readonly string[]) =>
  soundsSpoken(sentences.join(' ')) ||
  sentences.some(
    (one) =>
      /(?<!\p{L})(?:مقرر|تصویب|صورت‌?جلسه|مناقصه|مزایده|گارانتی|ضمانت|شرایط|قرارداد|آیین‌نامه|من|ما|اینجانب|حقیر|بنده)(?!\p{L})/u.test(
        one,
      ) || readWords(one.replace(/«[^»]*»/g, '')).list.some(({ text }) => /م$/.test(text) && isVerb(text)),
  )

/** Nobody reads a longer list than this. */
const longestList = 500

/** Whoever misses something finds it there. Inside a sentence words may go, too: then the list doesn't say that it is whole. */
export function whatIsGone(text: string, summary: string, parts: readonly string[]): string[] {
  const list = parts.map((part) => `«${part.replace(/[.،؛]$/, '')}»`).join('، ')
  const told = lettersOf([summary, ...parts].join(' '))
  const lost = text.split(/[\s،.؛:]+/).filter((word) => lettersOf(word).length > 3 && !told.includes(lettersOf(word)))
  if (list.length > longestList) return [someIsGone]
  if (lost.length > 3) return [list ? `بخش‌هایی از متن کنار رفت، از جمله: ${list}` : someIsGone]
  return list ? [`این‌ها کنار رفت: ${list}`] : []
}

/** What matters most in a text, in its own sentences; nothing where nearly each of them is needed. */
export function inBrief(text: string, stays = (_: string) => false): Brief | undefined {
  const lines = saidIn(text)
  const told = lines.filter((line) => !isHeading(line))
  const sentences = told.length > lines.length / 2 ? told : lines
  const isOfSteps = isStory(sentences) || needsAll(sentences)
  if (sentences.length < 4 || text.length < shortest || (isOfSteps && sentences.length < long)) return undefined
  const meant = sentences.map(asMeant)
  const isSpokenOf = meant.some((one) => /^(?:وی|او|ایشان) /.test(reworded(one, asides)))
  const left = isSpokenOf ? asides : [...speakers, ...asides]
  const inFew = (sentence: string) => asSentence(briefly(sentence, left)).replace(/(?<=[.!؟]»)\.$/, '')
  const brief = meant.map(inFew)
  const shareOf = (some: ReadonlySet<number>) =>
    brief.filter((_, at) => some.has(at)).join(' ').length / text.trim().length
  // «صورتجلسه شرکت», «تاریخ: ۱۴۰۳/۸/۶ ساعت ۱۰»
  const [date = ''] = lines.flatMap((line) => /^تاریخ:( ?[\d۰-۹]+\/[\d۰-۹/]+)/.exec(line)?.[1] ?? [])
  const heading = lines[0]!.replace(/^به: */, '').replace(/:$/, '')
  const title =
    lines[0] !== sentences[0] && heading.length < 80 ? `${heading}${heading.includes(date.trim()) ? '' : date}: ` : ''
  const headings = lines.slice(1).filter((line) => !sentences.includes(line) && !(date && line.startsWith('تاریخ')))
  const titled = (some: readonly string[]) => some.map((one, at) => (at === 0 ? title + one : one))
  const whole = withoutDetails(meant, stays, inFew, text.trim().length)
  if (whole) {
    const [signature] = lines
      .slice(-1)
      .filter((line) => !sentences.includes(line) && !/خدا|دعا|علی |ممنون|تشکر|شاد/.test(line))
    const all = [...titled(whole.sentences), ...(signature ? [asSentence(signature)] : [])]
    if (all.join(' ').length < text.trim().length * mostSold)
      return {
        sentences: all,
        isForAll: !isMessage(meant) && !isOfSome(meant),
        leftOut: [...headings.filter((line) => line !== signature), ...whole.leftOut],
      }
  }
  if (isOfSteps) return undefined
  const { chances, isToSomebody } = weigh(meant, stays)
  const share = isToSomebody ? shareOfMessage : shareOfStory
  const order = leastMissed(chances)
    .toReversed()
    .filter((at) => chances[at]! > idle)
  let kept: ReadonlySet<number> = new Set()
  for (const at of [0, ...order]) {
    const more = withNeeded(meant, at, kept)
    const hasRoom = shareOf(kept) < share && shareOf(more) < share + 0.1
    if (kept.size === 0 || hasRoom || (chances[at] === 1 && shareOf(more) < share + 0.2)) kept = more
  }
  if (shareOf(kept) > most) return undefined
  return {
    sentences: titled(brief.filter((_, at) => kept.has(at))),
    isForAll: !isMessage(meant) && !isOfSome(meant),
    leftOut: [...headings, ...meant.filter((_, at) => !kept.has(at))],
  }
}

/** Some sentences, one more, and what that can't be understood without. */
function withNeeded(sentences: readonly string[], one: number, some: ReadonlySet<number>): ReadonlySet<number> {
  if (some.has(one)) return some
  const more: ReadonlySet<number> = new Set([...some, one])
  return neededFor(sentences, one).reduce((all, other) => withNeeded(sentences, other, all), more)
}

/** A summary in still fewer sentences, two at least. */
export function shorterSummaryOf(summary: string): string[] | undefined {
  const sentences = sentencesOf(summary)
  const most = Math.max(2, Math.floor(sentences.length * 0.67))
  let kept: ReadonlySet<number> = new Set()
  for (const at of [0, ...leastMissed(chancesOf(sentences)).toReversed()]) {
    const more = withNeeded(sentences, at, kept)
    if (more.size <= most) kept = more
  }
  return kept.size > 1 && kept.size < sentences.length ? sentences.filter((_, at) => kept.has(at)) : undefined
}
