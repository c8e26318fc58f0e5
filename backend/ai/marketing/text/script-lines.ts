import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { hasSpokenIs } from '#backend/ai/hub/text-tools/spoken-is.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import type { Brief } from './brief.ts'
import { isTrouble } from './closings.ts'
import { type Fact, factOf, isPriced, matterOf } from './facts.ts'
import { closingsOf, saidIn } from './invitations.ts'
import type { Request } from './read-request.ts'
import { begun, greeting, introduced, isGathering, isShop, isWhenOrWhere, spoken } from './spoken-facts.ts'
import { isService, picturesOf } from './things.ts'

/** What is said, what stands on the picture meanwhile, and what one sees. */
interface Line {
  spoken: string
  written: string
  /** None: whoever speaks. */
  picture?: string
}

const pictures: Record<Fact['about'], string> = {
  price: 'همان چیز، با قیمت درشت روی تصویر',
  offer: 'همان چیز، با این نوشتهٔ درشت',
  delivery: 'بستهٔ آماده یا پیک',
  place: 'ورودی یا تابلوی آنجا',
  time: 'همین نوشته، درشت روی تصویر',
  phone: 'همین شماره، درشت روی تصویر',
  other: 'جزئیاتش، از نزدیک',
}
const ofGoods = ['نمای کامل، در نور روز', 'جزئیاتش، از نزدیک', 'همان چیز هنگام استفاده']
const ofWork = ['پیش از شروع کار', 'دست‌ها هنگام کار، از نزدیک', 'نتیجهٔ کار']
const ofShop = ['ورودی و تابلو', 'داخل، نمای کلی', 'دست‌ها هنگام کار']
const ofGathering = ['جایی که برگزار می‌شود', 'آماده کردن وسایل', 'پوستر یا دعوت‌نامه']

const offered: Fact['about'][] = ['price', 'offer', 'phone', 'delivery']
export const isOfferedIn = ({ subject, facts }: Request) =>
  [subject, ...facts.map(({ text }) => text)].some((text) => offered.includes(matterOf(text)))

/** «کتابخونه محلمون، هر روز بازه» */
export const isVisited = (request: Request) => isShop(request.subject) && !isOfferedIn(request)

const picturesFor = ({ subject }: Request): readonly string[] =>
  isGathering(subject)
    ? ofGathering
    : ((/^(?:مغازه|فروشگاه|پیج) /.test(subject) ? ofShop : picturesOf(subject)) ??
      (isShop(subject) ? ofShop : isService(subject) ? ofWork : ofGoods))

/** When and where are said in one go. */
function gathered(facts: readonly Fact[]): Fact[] {
  const [first, ...others] = facts.filter(isWhenOrWhere)
  if (!first) return [...facts]
  const text = `${[first, ...others].map((fact) => fact.text).join('، ')}`
  return facts.flatMap((fact) =>
    fact === first ? { text, about: 'time' as const } : others.includes(fact) ? [] : fact,
  )
}

/** A thing with what is said of it. What can't be said is shown. */
function linesOfThing(request: Request): Line[] {
  const shown = picturesFor(request)
  const first = introduced(request)
  // Who only greets has to have something else to say.
  if (first === greeting && request.facts.filter(({ text, about }) => isSentence(text) || about === 'price').length < 2)
    return []
  const isEvent = isGathering(request.subject) || request.subject.startsWith('دعوت به ')
  const facts = isEvent ? gathered(request.facts) : request.facts
  let seen = 0
  const lines = facts.map((fact): Line => {
    const said =
      isEvent && fact.about === 'time' && !isSaid(fact.text)
        ? `${fact.text} منتظرتونیم`
        : fact.about === 'phone'
          ? fact.text
          : spoken(fact, request)
    const about = fact.about === 'other' && isWhenOrWhere(fact) ? 'place' : fact.about
    const picture = about === 'other' ? (shown[++seen] ?? pictures.other) : pictures[about]
    return { spoken: said ?? '', written: fact.text, picture }
  })
  const silent = lines.filter((line) => !line.spoken)
  const written = silent.map((line) => line.written).join('، ')
  return [
    { spoken: first, written: request.subject, picture: shown[0] },
    ...lines.flatMap((line) => (line === silent[0] ? { ...line, written } : line.spoken ? line : [])),
    ...(request.kind === 'news' ? closingsOf(request).slice(0, 1) : []).map((closing) => ({
      spoken: closing,
      written: '',
    })),
  ]
}

/** «هر روز بازیم» says something, as it is or as one writes it. */
const isSentence = (text: string): boolean =>
  isSaid(text) || / (?:کن|بزن|بذار|بریز)$/.test(text) || hasSpokenIs(text) || isSaid(inTone(text, 'formal'))

const thanks = /^(?:تشکر|قدردانی|ممنون|مرسی) از (.+)$/u
const person =
  /(?<!\p{L})(?:مادر|پدر|مامان|بابا|همسر|شوهر|خواهر|برادر|داداش|پسر|دختر|دوست|نوه|معلم|پرستار|همکار|عمو|دایی|خاله|عمه)(?:‌?ها)?/u
const animal = /(?<!\p{L})(?:سگ|گربه|پرنده|طوطی|قناری|خرگوش)/u

/** Whose news are for its customers. */
const business =
  /(?<!\p{L})(?:مغازه|فروشگاه|کافه|رستوران|قنادی|نانوایی|نونوایی|کارگاه|شعبه|پیج|کانال|شرکت|مطب|درمانگاه|کلینیک|باشگاه|آموزشگاه|کلاس|مدرسه|کتابخانه|سالن|نمایشگاه|مشتری|سفارش|ارسال|نوبت|قیمت|ساعت کار|تخفیف|منو|هزینه|شهریه)|فروشی(?!\p{L})|(?:آب|برق|گاز|اینترنت|تلفن) .*قطع/u

/** Each line is a sentence; what is none by itself belongs to the one before. */
function clausesOf(request: Request, isBusiness: boolean): string[] {
  const { subject, facts } = request
  const lines: string[] = []
  for (const clause of [subject, ...facts.map(({ text }) => text)].flatMap((text) => text.split(/[،؛]\s+|\n/))) {
    const said =
      (isBusiness && (begun(clause) ?? spoken(factOf(clause), request))) || clause.replace(thanks, 'از $1 تشکر می‌کنیم')
    const last = lines.at(-1)
    if (last === undefined || (isSentence(said) && isSentence(last))) lines.push(said)
    else lines[lines.length - 1] = `${last}، ${said}`
  }
  return lines
}

function pictureOf(line: string): string | undefined {
  if (/می‌\S+م$| (?:کن|بزن|بذار|بریز)$/.test(line)) return 'همین کار، از نزدیک'
  if (isPriced(line) || /[\d۰-۹]/.test(line)) return pictures.time
  const [who] = person.exec(line) ?? animal.exec(line) ?? []
  return who && `عکس یا فیلمی از ${who}`
}

/** What its user tells, in whole sentences. Whoever has one piece of news greets before, and says something friendly behind. */
function linesTold(request: Request): Line[] {
  const isBusiness = request.kind === 'news' && business.test(saidIn(request)) && !isTrouble.test(saidIn(request))
  const told = clausesOf(request, isBusiness)
  if (/^استخدام، /.test(told[0]!)) return []
  const closing = closingsOf(request)[0] ?? (isBusiness && !isOfferedIn(request) ? 'ممنون که همراه ما هستید.' : '')
  const hello = { spoken: 'سلام، یه خبر براتون داریم', written: 'یک خبر', picture: 'ورودی یا نمایی از محل' }
  return [
    ...(isBusiness && told.length < 3 ? [hello] : []),
    ...told.map((line) => ({ spoken: line, written: line.replace(/\.$/, ''), picture: pictureOf(line) })),
    ...(closing ? [{ spoken: closing, written: '' }] : []),
  ]
}

export function linesFor({ language }: Brief, request: Request): Line[] {
  const { subject, facts, isTold } = request
  if (language === 'en') return [factOf(subject), ...facts].map(({ text }) => ({ spoken: text, written: text }))
  return isTold || (facts.length === 0 && request.kind === 'news') ? linesTold(request) : linesOfThing(request)
}
