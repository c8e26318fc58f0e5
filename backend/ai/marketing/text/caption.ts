import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { pointsAbout } from './advice.ts'
import { type Brief, separatorOf, turn } from './brief.ts'
import { type Fact, matterOf } from './facts.ts'
import { requestInEnglish } from './in-known-english.ts'
import { asidesFor, englishInvitations, persianInvitations } from './invitations.ts'
import { englishOpenings, type Opening, persianOpenings } from './openings.ts'
import { brandLine, stripForbidden, withoutForbidden } from './own-words.ts'
import { type Request, readRequest } from './read-request.ts'

const signs: Record<Fact['about'], string> = {
  price: '💰',
  offer: '🎁',
  delivery: '🚚',
  time: '⏰',
  place: '📍',
  phone: '📞',
  other: '✅',
}

/** What the request says, in the language of the text and as the brand would say it. */
export function requestOf(brief: Brief): Request {
  const read = readRequest(brief.request)
  const request =
    brief.language === 'en' ? requestInEnglish(read) : brief.tone === 'formal' ? inFormalWords(read) : read
  const own = (text: string) => stripForbidden(text, brief.voice)
  const facts = request.kind === 'advice' && request.facts.length === 0 ? pointsAbout(brief) : request.facts
  return {
    ...request,
    subject: own(request.subject),
    facts: facts.flatMap((fact) => {
      const text = own(fact.text)
      // "قیمت ارزان" without its second word says nothing.
      return text === fact.text || text.includes(' ') ? [{ ...fact, text }] : []
    }),
  }
}

const inFormalWords = (request: Request): Request => ({
  ...request,
  subject: inTone(request.subject, 'formal'),
  facts: request.facts.map((fact) => ({ ...fact, text: inTone(fact.text, 'formal') })),
})

/** Several first lines to choose from, the best one first. */
export function openingsFor(brief: Brief, request: Request): Opening[] {
  const usual = brief.language === 'en' ? englishOpenings(request) : persianOpenings(request)
  // Whoever posts about goods every day doesn't want to begin with the same question every day.
  const start = request.kind === 'goods' && !request.isStatement ? brief.request.length % 3 : 0
  const openings = [...usual.slice(start), ...usual.slice(0, start)]
  const allowed = withoutForbidden(
    openings.map(({ text }) => text),
    brief.voice,
  )
  return openings
    .filter(({ text }) => allowed.includes(text))
    .map((opening) => ({ ...opening, text: lively(brief, opening) }))
}

const lively = ({ tone, voice }: Brief, { text, type }: Opening): string =>
  (type === 'news' && tone === 'energetic' && !/[.!؟?]$/.test(text) ? `${text}!` : text) +
  (voice?.emoji === 'many' ? ' ✨' : '')

export function invitationsFor(brief: Brief, request: Request): readonly string[] {
  if (brief.customCall) return [brief.customCall]
  const ways = brief.language === 'en' ? englishInvitations(brief, request) : persianInvitations(brief, request)
  return withoutForbidden(ways, brief.voice)
}

const persianFigure = (figure: number) => figure.toLocaleString('fa')

const emojiOf = ({ voice, tone }: Brief) => voice?.emoji ?? (tone === 'formal' ? 'none' : 'few')

/** Each fact is a line of its own, in the user's words. */
export function factLines(brief: Brief, facts: readonly Fact[]): string[] {
  const isList = readRequest(brief.request).kind === 'advice'
  if (isList && brief.language === 'fa') return facts.map(({ text }, index) => `${persianFigure(index + 1)}. ${text}`)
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
  const request = requestOf(brief)
  const count = brief.attempt + place
  const hook = turn(openingsFor(brief, request), count).text
  const cta = turn(invitationsFor(brief, request), count)
  const { audience } = brief
  const forWhom = audience && (brief.language === 'en' ? `For ${audience}` : `برای ${audience.replace(/^برای /, '')}`)
  const asides = withoutForbidden(asidesFor(brief, request), brief.voice)
  const said = [factLines(brief, request.facts).join('\n'), forWhom, ...asides].filter(Boolean).join('\n\n')
  const signature = brief.voice && brandLine(brief.voice, `${hook}\n${said}`)
  return { hook, body: [said, signature].filter(Boolean).join('\n\n'), cta }
}

const persianLeads = [
  'یادتان باشد',
  'شاید به کارتان بیاید',
  'یک لحظه صبر کنید',
  'امروز از این بگوییم',
  'همین حالا ببینید',
]
const englishLeads = ['Don’t miss this', 'Just a moment', 'You may like this', 'Today', 'Have a look']

export interface Hook {
  text: string
  type: Opening['type']
}

/** Other first lines; asked again, it gives others as long as there are any. */
export function hooksFor(brief: Brief, count: number): Hook[] {
  const request = requestOf(brief)
  const { subject, facts } = request
  const leads = brief.language === 'en' ? englishLeads : persianLeads
  const all: Hook[] = [
    ...openingsFor(brief, request),
    ...facts
      .slice(0, 2)
      .map(({ text }): Hook => ({ text: [subject, text].filter(Boolean).join(separatorOf(brief)), type: 'plain' })),
    ...(subject ? leads.map((lead): Hook => ({ text: `${lead}: ${subject}`, type: 'invitation' })) : []),
  ]
  const start = (brief.attempt * count) % all.length
  return [...all.slice(start), ...all.slice(0, start)].slice(0, count)
}

/** Invitations of other kinds, to choose from. */
export function otherInvitations(brief: Brief, current: string): string[] {
  const request = requestOf(brief)
  const calls = ['direct', 'comment', 'share', 'save'] as const
  const all = calls.map((call) =>
    turn(invitationsFor({ ...brief, call, customCall: undefined }, request), brief.attempt),
  )
  return [...new Set(all)].filter((text) => text !== current).slice(0, 3)
}
