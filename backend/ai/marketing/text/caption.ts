import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { pointsAbout } from './advice.ts'
import { besideFor } from './beside.ts'
import { type Brief, separatorOf, turn } from './brief.ts'
import { type Fact, factOf, isDenied, matterOf } from './facts.ts'
import { requestInEnglish } from './in-known-english.ts'
import { englishInvitations, isOwnNews, persianInvitations, saidIn } from './invitations.ts'
import { saidOf } from './moments.ts'
import { englishOpenings, type Opening, persianOpenings } from './openings.ts'
import { brandLine, isFree, stripForbidden, withoutForbidden } from './own-words.ts'
import { type Kind, type Request, readRequest } from './read-request.ts'
import { hasVerb, wordCount } from './request-pieces.ts'

const signs: Record<Fact['about'], string> = {
  price: '💰',
  offer: '🎁',
  delivery: '🚚',
  time: '⏰',
  place: '📍',
  phone: '📞',
  other: '🔹',
}

/** What the request says, in the language of the text and as the brand would say it. */
export function requestOf(brief: Brief): Request {
  const read = (brief.isAd ? undefined : ofMoment(brief)) ?? readRequest(brief.request)
  const request =
    brief.language === 'en' ? requestInEnglish(read) : brief.tone === 'formal' ? inFormalWords(read) : read
  const own = (text: string) => stripForbidden(text, brief.voice?.forbiddenWords)
  const lesson = request.facts.length === 0 && !brief.isAd ? pointsAbout(brief) : []
  const facts = lesson.length > 0 ? lesson : request.facts
  return {
    ...request,
    ...(brief.isAd && { kind: kindOfAd(request) }),
    ...(lesson.length > 0 && { kind: 'advice' as const, isTold: false }),
    subject: own(request.subject),
    facts: facts.flatMap((fact) => {
      const text = own(fact.text)
      // "قیمت ارزان" and "۲۰ درصد تخفیف" without their last word say nothing.
      return text === fact.text || wordCount(text) > 2 ? [{ ...fact, text }] : []
    }),
  }
}

/** «آموزش رقص آذری» is a class there, and «حفاظ پنجره» something to be had. */
function kindOfAd(request: Request): Kind {
  const { kind, subject, isTold } = request
  if (kind === 'advice' && /^(?:آموزش|تدریس)(?!\p{L})/u.test(subject)) return 'class'
  if (kind === 'news' && /^(?:نمایشگاه|جشن|جشنواره|بازارچه|کنسرت|همایش)(?!\p{L})/u.test(subject)) return 'event'
  const said = saidIn(request)
  return kind === 'news' && !isTold && !isDenied(said) && !/رایگان|خیریه|نذری|کمک به|نیازمند/.test(said)
    ? 'offer'
    : kind
}

/** «عکس غروب دریا», «روز معلم»: there is something to say, though its user says nothing. */
function ofMoment({ request, language, attempt }: Brief): Request | undefined {
  const said = language === 'fa' ? saidOf(request) : undefined
  if (!said) return undefined
  const { lines, isDay, told } = said
  const [line, next] = [turn(lines, attempt), turn(lines, attempt + 1)]
  const [subject, ...facts] = said.subject
    ? [said.subject, ...(isDay ? [line, ...told] : [...told, line])]
    : [line, next]
  return { kind: 'moment', subject, isStatement: true, isTold: true, facts: facts.map(factOf) }
}

const inFormalWords = (request: Request): Request => ({
  ...request,
  subject: inTone(request.subject, 'formal'),
  facts: request.facts.map((fact) => ({ ...fact, text: inTone(fact.text, 'formal') })),
})

/** Several first lines to choose from, the best one first. */
export function openingsFor(brief: Brief, request: Request): Opening[] {
  const openings = brief.language === 'en' ? englishOpenings(request) : persianOpenings(request)
  const allowed = withoutForbidden(
    openings.map(({ text }) => text),
    brief.voice,
  )
  return openings
    .filter(({ text }) => allowed.includes(text))
    .map((opening) => ({ ...opening, text: lively(brief, request.kind, opening) }))
}

const lively = ({ tone, voice }: Brief, kind: Kind, { text, type }: Opening): string =>
  (type === 'news' && tone === 'energetic' && !/[.!؟?]$/.test(text) ? `${text}!` : text) +
  (voice?.emoji === 'many' && kind !== 'sorrow' ? ' ✨' : '')

export function invitationsFor(brief: Brief, request: Request): readonly string[] {
  if (brief.customCall) return [brief.customCall]
  const ways = brief.language === 'en' ? englishInvitations(brief, request) : persianInvitations(brief, request)
  return withoutForbidden(ways, brief.voice)
}

const persianFigure = (figure: number) => figure.toLocaleString('fa')

const emojiOf = ({ voice, tone }: Brief) => voice?.emoji ?? (tone === 'formal' ? 'none' : 'few')

/** Each fact is a line of its own, in the user's words. */
export function factLines(brief: Brief, request: Request, facts: readonly Fact[]): string[] {
  const { kind, isTold } = request
  // «سگمون دیشب مرد، ۱۴ سال با ما بود» is no list.
  // «بلیت کنسرت، دو تا دارم، نمی‌تونم برم»
  const isOwnWord = ({ text }: Fact) => /[^ی]م$/.test(text) && isVerb(text.split(' ').at(-1)!)
  if (
    isTold ||
    kind === 'greeting' ||
    kind === 'sorrow' ||
    isOwnNews(request) ||
    (kind === 'news' && facts.some(isOwnWord))
  )
    return facts.map(({ text }) => text)
  const isSteps = kind === 'advice' && facts.every(({ text }) => hasVerb(text))
  if (isSteps && brief.language === 'fa') return facts.map(({ text }, index) => `${persianFigure(index + 1)}. ${text}`)
  // "ارسال رایگان" may be the offer, and is about a delivery all the same.
  const signOf = ({ text, about }: Fact) => signs[matterOf(text) === 'delivery' ? 'delivery' : about]
  if (emojiOf(brief) !== 'none') return facts.map((fact) => `${signOf(fact)} ${fact.text}`)
  return facts.length > 1 ? facts.map(({ text }) => `• ${text}`) : facts.map(({ text }) => text)
}

export interface WrittenCaption {
  hook: string
  body: string
  cta: string
}

/** `place` is that among several proposals: each begins, and ends, in another way. */
export function composeCaption(brief: Brief, place = 0): WrittenCaption {
  const request = requestOf({ ...brief, attempt: brief.attempt + place })
  const count = brief.attempt + place
  const hook = turn(openingsFor(brief, request), count).text
  const cta = turn(invitationsFor(brief, request), count)
  const beside = besideFor(brief, request, count)
  const about = brief.length === 'long' && isForSale(request) && brief.voice?.description
  const said = [
    factLines(brief, request, request.facts).join('\n'),
    forWhom(brief, request),
    about,
    ...beside.filter((text) => isFree(text, brief.voice?.forbiddenWords ?? [])),
  ]
    .filter(Boolean)
    .join('\n\n')
  const signature = brief.voice && brandLine(brief.voice, `${hook}\n${said}`, request)
  return { hook, body: [said, signature].filter(Boolean).join('\n\n'), cta }
}

/** Only what is offered to somebody is "for" them; news are for everybody. */
export function forWhom({ audience, language }: Brief, request: Request): string | undefined {
  if (!audience || !isForSale(request)) return
  return language === 'en' ? `For ${audience}` : `برای ${audience.replace(/^برای /, '')}`
}

export const isForSale = ({ kind }: Request) => kind === 'goods' || kind === 'offer' || kind === 'class'

const persianLeads = [
  'یادتان باشد',
  'شاید به کارتان بیاید',
  'یک لحظه صبر کنید',
  'این بار از این بگوییم',
  'همین حالا ببینید',
]
const englishLeads = ['Don’t miss this', 'Just a moment', 'You may like this', 'Have a look']

export interface Hook {
  text: string
  type: Opening['type']
}

/** Other first lines; asked again, it gives others as long as there are any. */
export function hooksFor(brief: Brief, count: number): Hook[] {
  const request = requestOf(brief)
  const { subject, isTold } = request
  const facts = isTold ? [] : request.facts
  const leads = brief.language === 'en' ? englishLeads : persianLeads
  const all: Hook[] = [
    ...openingsFor(brief, request),
    ...facts
      .slice(0, 2)
      .map(({ text }): Hook => ({ text: [subject, text].filter(Boolean).join(separatorOf(brief)), type: 'plain' })),
    ...(isForSale(request) ? leads.map((lead): Hook => ({ text: `${lead}: ${subject}`, type: 'invitation' })) : []),
  ]
  const start = (brief.attempt * count) % all.length
  return [...all.slice(start), ...all.slice(0, start)].slice(0, count)
}

/** Invitations of other kinds, to choose from. */
export function otherInvitations(brief: Brief, current: string): string[] {
  const request = requestOf(brief)
  const calls = ['direct', 'comment', 'share', 'save'] as const
  if (request.kind === 'sorrow') return []
  const all = calls.map((call) =>
    turn(invitationsFor({ ...brief, call, customCall: undefined }, request), brief.attempt),
  )
  return [...new Set(all)].filter((text) => text !== current).slice(0, 3)
}
