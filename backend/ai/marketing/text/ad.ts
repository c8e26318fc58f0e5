import { type Brief, separatorOf, turn } from './brief.ts'
import { factLines, invitationsFor, openingsFor, requestOf } from './caption.ts'
import type { Fact } from './facts.ts'
import { asidesFor } from './invitations.ts'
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

const joining = /^(?:و|با|در|از|به|برای|روی|تو|توی|تا|که|and|with|in|for|until)$/

/** The beginning of a subject that is too long by itself, up to where it could end. */
function beginningOf(text: string, limit: number): string {
  const words = text.split(' ')
  while (words.length > 1 && lengthOf(words.join(' ')) > limit) words.pop()
  if (words.length === text.split(' ').length) return text
  let end = words.findLastIndex((word) => joining.test(word))
  while (joining.test(words[end - 1] ?? '')) end -= 1
  return words.slice(0, end > 1 ? end : undefined).join(' ')
}

/** As many facts as there is room for. */
export function factsWithin(lines: readonly string[], limit: number, separator: string): string {
  const taken: string[] = []
  for (const line of lines) if (lengthOf([...taken, line].join(separator)) <= limit) taken.push(line)
  return taken.join(separator).replace(/([؟?!.])(?:؛| ·)/g, '$1')
}

/** For buttons. */
const buttons: Record<Kind, string> = {
  goods: 'دیدن و سفارش',
  service: 'رزرو وقت',
  place: 'به ما سر بزنید',
  class: 'ثبت‌نام',
  event: 'به ما سر بزنید',
  contest: 'شرکت می‌کنم',
  hiring: 'ارسال رزومه',
  news: 'جزئیات بیشتر',
  greeting: 'دیدن پیام',
  advice: 'بیشتر بخوانید',
}

/** Only Instagram has its "دایرکت"; behind a link one can't write at all. */
export function adInvitations(brief: Brief, request: Request, answer: AdBrief['answer']): string[] {
  const { language, call, objective, customCall } = brief
  if (customCall) return [customCall]
  if (answer !== 'link') {
    const ways = [...invitationsFor(brief, request)]
    return answer === 'direct'
      ? ways
      : ways.map((way) => way.replace(/(?<=: )دایرکت$|دایرکت بدهید/, 'پیام بدهید').replace('در دایرکت ', ''))
  }
  if (language === 'en') return [call === 'phone' ? 'Call us' : 'Learn more', 'See it now', 'Order online']
  if (call === 'phone') return ['تماس بگیرید', 'یک تماس کافی است']
  const first = call === 'visit' || objective === 'visit' ? buttons.place : buttons[request.kind]
  return [first, 'همین حالا ببینید', 'جزئیات بیشتر']
}

/** A single long sentence is read as a fact of nothing: the ad is about that. */
function withSubject(request: Request): Request {
  const [first, ...facts] = request.facts
  return request.subject || !first ? request : { ...request, subject: first.text, facts }
}

function requestFor({ brief, offer, deadline, mustInclude, mustAvoid }: AdBrief): Request {
  const request = withSubject(requestOf(brief))
  const added: Fact[] = [
    ...(offer ? [{ text: offer, about: 'offer' as const }] : []),
    ...(deadline ? [{ text: /^تا /.test(deadline) ? deadline : `مهلت: ${deadline}`, about: 'time' as const }] : []),
    ...mustInclude.map((text) => ({ text, about: 'other' as const })),
  ]
  const facts = [...request.facts, ...added].filter(({ text }) => !mustAvoid.some((word) => text.includes(word)))
  return { ...request, facts: request.kind === 'advice' ? facts : byRank(facts) }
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

/** One wording of an ad; `place` is that among several. Where there is little room, facts stay out. */
export function composeAd(ad: AdBrief, place: number): AdParts {
  const { brief, parts, limits, answer, mustAvoid } = ad
  const request = requestFor(ad)
  const { subject, facts } = request
  const count = brief.attempt + place
  const separator = separatorOf(brief)
  const limitOf = (part: AdPart) => limits[part] ?? Number.POSITIVE_INFINITY
  const isAllowed = (text: string) => !text.includes('پست') && !mustAvoid.some((word) => text.includes(word))
  const openings = openingsFor(brief, request).flatMap(({ text }) => (isAllowed(text) ? [text] : []))
  const opening = openings[count % openings.length] ?? subject

  const hasHeadline = parts.includes('headline')
  const hasOpening = parts.includes('hook') || (parts.includes('subheadline') && parts.includes('body'))
  const headline = hasHeadline ? headlineOf(request, limitOf('headline'), count, separator, hasOpening) : ''
  const texts = facts.flatMap(({ text }) => (hasHeadline && headline.includes(text) ? [] : [text]))
  const rest = hasHeadline ? [...unsaidOf(request, headline), ...texts] : texts
  const forWhom = brief.audience ? [`برای ${brief.audience.replace(/^برای /, '')}`] : []
  const benefit = parts.includes('primary_benefit') ? firstFitting(texts, limitOf('primary_benefit')) : undefined

  const longBody = () => {
    const unsaid = facts.filter(({ text }) => text !== benefit && !headline.includes(text))
    const about = hasHeadline && !hasOpening && !headline.includes(topicOf(request)) ? subject : ''
    const paragraphs = [
      about,
      factLines(brief, unsaid).join('\n'),
      ...forWhom,
      ...asidesFor(brief, request).filter(isAllowed),
    ].filter(Boolean)
    return paragraphs.join('\n\n') || factLines(brief, facts).join('\n')
  }
  const shortBody = () => {
    const limit = limitOf('body')
    const offer = offerIn(facts)
    const beginnings = hasHeadline ? [[]] : [[subject], [opening], offer ? [offer, subject] : [subject]]
    const usual = [...beginnings[0]!, ...rest, ...forWhom]
    const wanted = [...new Set([...turn(beginnings, count), ...rest, ...forWhom])]
    // Another beginning is not worth a fact.
    const fitted = factsWithin(lengthOf(wanted.join(separator)) <= limit ? wanted : usual, limit, separator)
    return fitted || (firstFitting([opening, subject], limit) ?? beginningOf(subject, limit))
  }

  const written: Partial<Record<AdPart, string>> = {
    headline,
    subheadline: parts.includes('body')
      ? firstFitting([opening], limitOf('subheadline'))
      : factsWithin([...rest, ...forWhom], limitOf('subheadline'), separator),
    hook: firstFitting([opening, ...openings, subject], limitOf('hook')) ?? beginningOf(subject, limitOf('hook')),
    body: limitOf('body') > 300 ? longBody() : shortBody(),
    primary_benefit: benefit,
    cta: firstFitting([turn(adInvitations(brief, request, answer), count), buttons[request.kind]], limitOf('cta')),
  }
  return Object.fromEntries(parts.flatMap((part) => (written[part] ? [[part, written[part]]] : [])))
}
