import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isPersian, lettersOf, plainText } from '#backend/core/plain-text.ts'
import { type Brief, composeText, problemOf, readAny } from './compose.ts'
import { runsOn } from './last-look.ts'
import { behindVerb, lostWords, saysNothing } from './last-reading.ts'
import { isWrittenTo, type OwnWords, ownWords } from './own-words.ts'
import { wordsOf } from './part-chances.ts'
import { partedRequest } from './parts-of-request.ts'
import { type Point, problems } from './read-request.ts'
import { addressed, isSomebody } from './readers.ts'
import { isNear } from './ready/ready-text.ts'
import { isCalled, tokensOf } from './to-reader/words.ts'

// Only what came out right for people whose requests nobody had seen is sold: ready texts for an occasion, and a few words to
// somebody who is named. All else is a draft that costs nothing.

export interface Reading {
  brief: Brief
  /** Its letter is only a draft, and this says so. */
  doubt?: string
  /** Why there is none at all. */
  problem?: string
}

/** `named` tells what in it is in doubt, where that is clear. */
const draft = (named?: string) => `این پیش‌نویس رایگان است؛ پیش از فرستادن یک بار بخوانید.${named ? ` ${named}` : ''}`

/** `briefFor` tells what a request in these words is a brief for. */
export function surestReading(request: string, briefFor: (request: string) => Brief): Reading {
  const reading = likeliestReading(request, briefFor)
  const problem = reading.problem ?? problemOf(reading.brief)
  if (problem) return { ...reading, problem: asksAgain(problem, request) ? problems.orders : problem }
  const isSold =
    isNamed(reading.brief) && (isForOccasion(reading.brief) || isShort(request, briefFor(request), reading.brief))
  return isSold ? reading : { ...reading, doubt: reading.doubt ?? draft() }
}

/** Whoever has told a lot isn't asked what they want to say. */
const asksAgain = (problem: string, request: string) =>
  /^دربارهٔ «.*چه می‌خواهید بگویید|^بنویسید دعوت/.test(problem) && request.trim().split(/\s+/).length > 6

const isPlainRequest = ({ incoming, purpose, language, mustInclude }: Brief) =>
  !incoming && !purpose && language === 'fa' && mustInclude.length === 0

/** «به آقا رضا» gets a greeting without his name. */
const isNamed = ({ request }: Brief) => addressed(readAny(request).reader ?? '') !== undefined

function isForOccasion(brief: Brief): boolean {
  const { request } = brief
  const { reader = '', points } = readAny(request)
  // «تولد همکارم مریمه»
  const isCalledSo = isWrittenTo(request, reader) || !/(?:ه|ست)$/.test(reader)
  // «تسلیت به دایی بابت فوت مادربزرگ»: it is his mother who has died.
  const isTheirLoss = !/تسلیت|همدردی/.test(request) || /(?<!دادا|خواه)(?:ش|شون|شان)(?!\p{L})/u.test(request)
  // Those to whom one says «تو» hear «دوستت دارم», and not from two.
  const isFromMany = /از طرف/.test(request)
  const isReady = points.length > 0 && points.every(({ form }) => form?.ways && !(form.isClose && isFromMany))
  return isPlainRequest(brief) && isReady && isCalledSo && isTheirLoss
}

const question = /(?<!\p{L})(?:کی|کجا|چرا|چه|چی|چند|چطور|چقدر|چجوری|کد[او]م|آیا)(?:ه|ست|ن)?(?!\p{L})|[؟?]/u

/** «به آقای رضایی بگو جلسه لغو شد» */
function isShort(request: string, typed: Brief, written: Brief): boolean {
  const [order, ...others] = findOrders(request)
  if (order?.task !== 'tell' || !order.reader || order.start > 0 || others.length > 0) return false
  const said = request.slice(order.end).trim()
  const isOne = said.split(/\s+/).length <= 7 && !/[،,؛:.!؟?\n](?=.)/u.test(said)
  const { body } = composeText({ ...written, length: 'short' })
  // «دوستتان دارم» is nothing to say to a daughter.
  const isStiff = isNear(order.reader) && /(?:ید|تان)(?!\p{L})/u.test(body)
  // «کی بیاد پکیج رو ببینه» was no statement.
  const isAskedSo = question.test(said) === body.includes('؟')
  return isPlainRequest(typed) && typed.request === request && isOne && isAskedSo && !isStiff && !behindVerb(body)
}

function likeliestReading(request: string, briefFor: (request: string) => Brief): Reading {
  const typed = briefFor(request)
  const { incoming, purpose, language } = typed
  if (incoming || purpose || language === 'en' || !isPersian(request)) return { brief: typed }
  const quoted = quotedReading(request, briefFor)
  if (quoted) return quoted
  const isWritten = !problemOf(typed)
  const { reader, points } = readAny(request)
  const isOfKind = isWritten && points.length > 0 && points.every((point) => point.form || point.matter)
  if (isOfKind && isWhole(request, reader, points, composeText(typed))) return { brief: typed }
  const isOwn = isWritten && points.every((point) => !point.form && !point.matter)
  if (isOwn && !toWriter.test(request) && reader === undefined && !isToSomebody(request)) return { brief: typed }
  const own = ownWords(request)
  const told = own && briefOf(own, briefFor)
  if (!own || !told || problemOf(told)) return { brief: typed, doubt: draft() }
  // The rules have read the same.
  const isAgreed = isOwn && isSame(composeText(typed), composeText(told))
  if (own.isSure || (!own.isOdd && isAgreed)) return { brief: told }
  if (!isWritten && !isSaid(own.said)) return { brief: typed }
  // «از شما سپاسگزارم که …» is said better than in anybody's own words.
  const isCourtesy = isWritten && /^(?:thanks|apology|congratulation|condolence)$/.test(points[0]?.matter ?? '')
  if (own.chance > 0 && !isCourtesy) return { brief: told, doubt: draft(own.doubt) }
  return isWritten ? { brief: typed, doubt: draft(own.doubt) } : { brief: typed, problem: problems.orders }
}

const isToSomebody = (request: string) => {
  const { reader = '' } = partedRequest(request)
  return isSomebody(reader) && isWrittenTo(request, reader)
}
/** Who orders nothing has written what is to be sent. */
const toWriter =
  /(?:^|[،.] ?)به [^،:.]{2,30}:|(?<!\p{L})(?:از طرف|ب(?:گو|گم|گید|گین|نویس|پرس|زن|فرست)\p{L}*|نامه|پیام|پیامک|متن|ایمیل|یادداشت|درخواست|تشکر|تبریک|تسلیت|دعوت|ن?می[\s‌]?خوا(?:م|ستم))(?!\p{L})/u

function briefOf({ reader, said, sender }: OwnWords, briefFor: (request: string) => Brief): Brief {
  const brief = briefFor(`${reader ? `به ${reader} ` : ''}بگو «${said}»`)
  return sender ? { ...brief, mustInclude: [...brief.mustInclude, `از طرف ${sender}`] } : brief
}

/** Whoever puts all that they tell in quotes wants it said word for word. */
function quotedReading(request: string, briefFor: (request: string) => Brief): Reading | undefined {
  const [quote] = /«[^«»]{15,}»/.exec(request) ?? []
  if (!quote && !/["“]/.test(request)) return undefined
  if (readAny(request).points.some((point) => point.isQuoted)) return { brief: briefFor(request) }
  const { reader, told } = partedRequest(request.replace(quote ?? '', ' '))
  if (quote && reader && !told) return { brief: briefFor(`به ${reader} بگو ${quote}`) }
  return { brief: briefFor(request), doubt: draft() }
}

type Letter = ReturnType<typeof composeText>
const isSame = (one: Letter, other: Letter) =>
  lettersOf(one.greeting + one.body) === lettersOf(other.greeting + other.body)

const titled = /(?<=(?:آقای|خانم|مهندس|دکتر|مرحوم) )[\p{L}‌]+/gu
const anywhere = /^(?:..?|برای|دعوت|تبریک|تسلیت|تشکر|شکایت|اعتراض|معرفی|رزرو|شما|است)$/
/** Sentences of ours. */
const ours = /:|^از طرف|(?:آرزو می‌کنم|فرمایید|سپاسگزارم|می‌گویم|ممکن نیست)\.$/
const clauses = /[^،.؛:!؟\n]+/gu

/** Whether a letter in words of ours says all of its request, in its order and to the right one. */
function isWhole(request: string, reader: string | undefined, points: readonly Point[], letter: Letter): boolean {
  const text = `${letter.greeting}\n${letter.subject}\n${letter.body}`
  const { reader: other, words } = partedRequest(request)
  const isToSame =
    !other ||
    !isSomebody(other) ||
    !request.includes(`به ${other}`) ||
    (reader !== undefined &&
      (reader.startsWith(other) || other.startsWith(reader) || addressed(reader) === addressed(other)))
  const told = words.filter(({ part }) => part === 'told').map((word) => word.text)
  const names = tokensOf(request.replace(/\p{M}/gu, '')).filter(isCalled)
  const isLost =
    // The others find a place for each word, or aren't written.
    (points.some(({ form }) => form?.ways) && lostWords(told.join(' '), text, 0).length > 0) ||
    [...names.map(({ word }) => word), ...(request.match(titled) ?? [])].some(
      (name) => !plainText(text).includes(plainText(name)),
    )
  const typed = words.map(({ word }) => word)
  // «به موضوع زمین پدری درخواست استعلام رسیدگی فرمایید»
  const isInOrder = (letter.body.match(clauses) ?? []).every((clause) => {
    const places = wordsOf(clause).flatMap(({ word }) =>
      typed.includes(word) && !anywhere.test(word) ? [typed.indexOf(word)] : [],
    )
    return places.every(
      (place, at) =>
        at === 0 || place >= places[at - 1]! || typed.indexOf(typed[place]!) !== typed.lastIndexOf(typed[place]!),
    )
  })
  const isGuessed = /به مناسبت/.test(letter.body) && !/مناسبت/.test(request)
  // «…. پس گرفتن شهریه، زانویم را عمل کردم.» is left over from a sentence.
  const isAllSaid = letter.body
    .split(/\n|(?<=\.) /)
    .every((said) => ours.test(said) || !(saysNothing(said) ?? runsOn(said)))
  return (
    isToSame &&
    !isLost &&
    (isInOrder || points.every(({ form }) => !form)) &&
    !isGuessed &&
    isAllSaid &&
    points.every((point) => point.form || isPlain(point.text, reader))
  )
}

/** «وام ازدواج», but «تمدید پروانه، صنف خواربار، به اتحادیه» */
const isPlain = (noun: string, reader?: string): boolean =>
  !/[،:]/.test(noun) &&
  (reader !== undefined ||
    !noun.split(/ (?=به )/).some((part, at) => at > 0 && isSomebody(part.replace(/^به /, '')))) &&
  !noun.split(' ').some((word) => /^ن?می/.test(word) && isVerb(plainText(word)))
