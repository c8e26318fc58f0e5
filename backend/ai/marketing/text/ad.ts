import { beginningOf } from '#backend/ai/hub/text-tools/beginning-of.ts'
import { type Brief, separatorOf, turn } from './brief.ts'
import { factLines, forWhom, invitationsFor, openingsFor, requestOf } from './caption.ts'
import { type Fact, isDenied } from './facts.ts'
import { asidesFor } from './invitations.ts'
import { isFree, stripForbidden } from './own-words.ts'
import { type Kind, type Request, topicOf } from './read-request.ts'

export type AdPart = 'headline' | 'subheadline' | 'hook' | 'body' | 'primary_benefit' | 'cta' | 'short_copy'
export type AdParts = Partial<Record<AdPart, string>>

export interface AdBrief {
  brief: Brief
  parts: readonly AdPart[]
  /** In characters; a part without one may be as long as it likes. */
  limits: Partial<Record<AdPart, number>>
  /** How readers can answer there: in Instagram's "دایرکت", by a message, or only through a link. */
  answer: 'direct' | 'message' | 'link'
  offer?: string
  deadline?: string
  mustInclude: readonly string[]
  mustAvoid: readonly string[]
}

export const lengthOf = (text: string): number => [...text].length

/** What sells best comes first: it is what stays where there is little room. */
const ranks: Fact['about'][] = ['offer', 'price', 'time', 'delivery', 'other', 'place', 'phone']
const byRank = (facts: readonly Fact[]) => [...facts].sort((a, b) => ranks.indexOf(a.about) - ranks.indexOf(b.about))

const firstFitting = (texts: readonly string[], limit = Number.POSITIVE_INFINITY): string | undefined =>
  texts.find((text) => text !== '' && lengthOf(text) <= limit)

/** As many facts as there is room for. */
function factsWithin(lines: readonly string[], limit: number, separator: string): string {
  const taken: string[] = []
  for (const line of lines) if (lengthOf([...taken, line].join(separator)) <= limit) taken.push(line)
  return taken.join(separator).replace(/([؟?!.])(?:؛| ·)/g, '$1')
}

/** For buttons. */
const buttons: Partial<Record<Kind, string>> = {
  goods: 'دیدن و سفارش',
  class: 'ثبت‌نام',
  event: 'به ما سر بزنید',
  hiring: 'ارسال رزومه',
}
const usualButton = 'جزئیات بیشتر'

/** Only Instagram has its "دایرکت"; behind a link one can't write at all. */
export function adInvitations(brief: Brief, request: Request, answer: AdBrief['answer']): string[] {
  const { language, call, objective, customCall } = brief
  if (customCall) return [customCall]
  if (request.kind === 'sorrow' && !call) return ['']
  if (answer !== 'link') {
    const ways = [...invitationsFor(brief, request)]
    return answer === 'direct'
      ? ways
      : ways.map((way) => way.replace(/(?<=: )دایرکت$|دایرکت بدهید/, 'پیام بدهید').replace('در دایرکت ', ''))
  }
  if (language === 'en') return [call === 'phone' ? 'Call us' : 'Learn more', 'See it now', 'Order online']
  if (call === 'phone') return ['تماس بگیرید', 'یک تماس کافی است']
  const isVisit = call === 'visit' || (objective === 'visit' && !request.isTold)
  const first = isVisit ? buttons.event! : (buttons[request.kind] ?? usualButton)
  return [...new Set([first, ...(request.isTold ? [] : ['همین حالا ببینید']), usualButton])]
}

function requestFor({ brief, offer, deadline, mustInclude, mustAvoid }: AdBrief): Request {
  const request = requestOf(brief)
  const added: Fact[] = [
    ...(offer ? [{ text: offer, about: 'offer' as const }] : []),
    ...(deadline ? [{ text: /^تا /.test(deadline) ? deadline : `مهلت: ${deadline}`, about: 'time' as const }] : []),
    ...mustInclude.map((text) => ({ text, about: 'other' as const })),
  ]
  const facts = [...request.facts, ...added].filter(({ text }) => isFree(text, mustAvoid))
  const keepsOrder = request.isTold || request.kind === 'advice'
  return { ...request, subject: stripForbidden(request.subject, mustAvoid), facts: keepsOrder ? facts : byRank(facts) }
}

/** An offer may stand first; all other facts need to be told of what. */
const offerIn = (facts: readonly Fact[]) => (facts[0]?.about === 'offer' ? facts[0].text : undefined)

/** Where the line below names the thing once more, the offer is the better headline. */
function headlineOf(request: Request, limit: number, place: number, separator: string, isNamedBelow: boolean): string {
  const { subject, facts } = request
  const topic = topicOf(request)
  const offer = offerIn(facts) ?? subject
  const both = facts[0] ? `${topic}${separator}${facts[0].text}` : subject
  const wanted = turn(isNamedBelow ? [offer, both, offer] : [subject, both, offer], place)
  return firstFitting([wanted, subject, beginningOf(subject, limit)], limit) ?? topic
}

/** What the headline has left open: the rest of a long subject, or all of it. */
function unsaidOf(request: Request, headline: string): string[] {
  const { subject } = request
  if (!subject.startsWith(headline)) return headline.includes(topicOf(request)) ? [] : [subject]
  const rest = subject.slice(headline.length).trim()
  return rest.includes(' ') ? [rest] : []
}

/** News in a text message need no link. */
const canAnswer = ({ kind }: Request, { answer, parts, brief }: AdBrief) =>
  answer !== 'link' || parts.includes('headline') || kind in buttons || kind === 'offer' || Boolean(brief.customCall)

/** Sentences stay whole and in their order: the first one above, the others below. Nothing where there is no room. */
function tell(ad: AdBrief, request: Request, count: number): AdParts {
  const { brief, parts, limits, answer } = ad
  const fits = (part: AdPart, text: string) => lengthOf(text) <= (limits[part] ?? Number.POSITIVE_INFINITY)
  const top = (['headline', 'hook'] as const).find((part) => parts.includes(part))
  const below = parts.includes('body') ? 'body' : 'subheadline'
  const beginnings = [turn(openingsFor(brief, request), count).text, request.subject]
  const others = request.facts.map(({ text }) => text)
  const above = top && beginnings.find((text) => fits(top, text))
  const rest = above
    ? others.join('\n')
    : beginnings.map((text) => [text, ...others].join('\n')).find((text) => fits(below, text))
  if (rest === undefined || !fits(below, rest)) return {}
  const cta = parts.includes('cta') && canAnswer(request, ad) ? turn(adInvitations(brief, request, answer), count) : ''
  return { ...(above && { [top!]: above }), ...(rest && { [below]: rest }), ...(cta && fits('cta', cta) && { cta }) }
}

/** One wording of an ad; `place` is that among several. Where there is little room, facts of a list stay out. */
export function composeAd(ad: AdBrief, place: number): AdParts {
  const { brief, parts, limits, answer, mustAvoid } = ad
  const request = requestFor(ad)
  if (request.isTold) return tell(ad, request, brief.attempt + place)
  const { subject, facts } = request
  const count = brief.attempt + place
  const separator = separatorOf(brief)
  const limitOf = (part: AdPart) => limits[part] ?? Number.POSITIVE_INFINITY
  const isAllowed = (text: string) => !text.includes('پست') && isFree(text, mustAvoid)
  const hasHeadline = parts.includes('headline')
  const hasOpening = parts.includes('hook') || (parts.includes('subheadline') && parts.includes('body'))
  const headline = hasHeadline ? headlineOf(request, limitOf('headline'), count, separator, hasOpening) : ''
  // Nothing is said twice in a row; a headline that was cut hasn't said all.
  const isSaidAbove = (text: string) =>
    text === headline || (headline.includes(subject) && request.isStatement && text.includes(headline))
  const openings = openingsFor(brief, request).flatMap(({ text }) =>
    isAllowed(text) && !isSaidAbove(text) ? [text] : [],
  )
  const opening = openings[count % openings.length] ?? ''
  const texts = facts.flatMap(({ text }) => (hasHeadline && headline.includes(text) ? [] : [text]))
  const rest = hasHeadline ? [...unsaidOf(request, headline), ...texts] : texts
  const audience = [forWhom(brief, request) ?? []].flat()
  const benefit = parts.includes('primary_benefit')
    ? firstFitting(
        texts.filter((text) => !isDenied(text)),
        limitOf('primary_benefit'),
      )
    : undefined

  const longBody = () => {
    const unsaid = facts.filter(({ text }) => text !== benefit && !headline.includes(text))
    const about = hasHeadline && !hasOpening && !headline.includes(topicOf(request)) ? subject : ''
    const paragraphs = [
      about,
      factLines(brief, request, unsaid).join('\n'),
      ...audience,
      ...asidesFor(brief, request).filter(isAllowed),
    ].filter(Boolean)
    return paragraphs.join('\n\n')
  }
  const shortBody = () => {
    const limit = limitOf('body')
    const offer = offerIn(facts)
    const beginnings = hasHeadline ? [[]] : [[subject], [opening], offer ? [offer, subject] : [subject]]
    const usual = [...beginnings[0]!, ...rest, ...audience]
    const wanted = [...new Set([...turn(beginnings, count), ...rest, ...audience])]
    // Another beginning is not worth a fact.
    const fitted = factsWithin(lengthOf(wanted.join(separator)) <= limit ? wanted : usual, limit, separator)
    if (fitted || (hasHeadline && request.isStatement)) return fitted
    return firstFitting([opening, hasHeadline ? '' : subject], limit) ?? beginningOf(subject, limit)
  }

  const written: Partial<Record<AdPart, string>> = {
    headline,
    subheadline: parts.includes('body')
      ? firstFitting([opening], limitOf('subheadline'))
      : factsWithin([...rest, ...audience], limitOf('subheadline'), separator),
    hook:
      firstFitting([opening, ...openings], limitOf('hook')) ?? (headline ? '' : beginningOf(subject, limitOf('hook'))),
    body: limitOf('body') > 300 ? longBody() : shortBody(),
    primary_benefit: benefit,
    cta: canAnswer(request, ad)
      ? firstFitting(
          [turn(adInvitations(brief, request, answer), count), buttons[request.kind] ?? usualButton],
          limitOf('cta'),
        )
      : undefined,
  }
  return Object.fromEntries(parts.flatMap((part) => (written[part] ? [[part, written[part]]] : [])))
}
