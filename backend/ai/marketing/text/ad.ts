import { beginningOf } from '#backend/ai/hub/text-tools/beginning-of.ts'
import { besideFor } from './beside.ts'
import { type Brief, separatorOf, turn } from './brief.ts'
import { factLines, forWhom, invitationsFor, openingsFor, requestOf } from './caption.ts'
import { type Fact, factOf, isDenied, matterOf } from './facts.ts'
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

/** As many facts as there is room for, those first that sell best; they stand in their own order, as one may need another. */
function factsWithin(lines: readonly string[], limit: number, separator: string): string {
  const taken: string[] = []
  for (const { text } of byRank(lines.map(factOf)))
    if (lengthOf([...taken, text].join(separator)) <= limit) taken.push(text)
  const ordered = lines.filter((line) => taken.includes(line))
  return ordered.join(separator).replace(/([؟?!.])(?:؛| ·)/g, '$1')
}

/** For buttons. */
const buttons: Partial<Record<Kind, string>> = {
  goods: 'دیدن و سفارش',
  class: 'ثبت‌نام',
  event: 'به ما سر بزنید',
  hiring: 'ارسال رزومه',
}
const usualButton = 'جزئیات بیشتر'

/** Not all who read it are on Instagram. */
const elsewhere = (line: string) => line.replace('در دایرکت ', '')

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
  return { ...request, subject: stripForbidden(request.subject, mustAvoid), facts }
}

/** An offer may stand first; all other facts need to be told of what. */
const offerIn = (facts: readonly Fact[]) => facts.find(({ about }) => about === 'offer')?.text

interface HeadlineRoom {
  limit: number
  separator: string
  /** Where the line below names the thing once more, the offer is the better headline. */
  isNamedBelow: boolean
  /** Where the text below has room for all of it, no headline is better than half of one. */
  isToldBelow: boolean
}

function headlineOf(request: Request, place: number, room: HeadlineRoom): string {
  const { limit, separator, isNamedBelow, isToldBelow } = room
  const { subject, facts } = request
  const topic = topicOf(request)
  const offer = offerIn(facts) ?? subject
  const both = facts[0] ? `${topic}${separator}${facts[0].text}` : subject
  const wanted = turn(isNamedBelow ? [offer, both, offer] : [subject, both, offer], place)
  return firstFitting([wanted, subject], limit) ?? (isToldBelow ? '' : beginningOf(subject, limit) || topic)
}

/** What the headline has left open: the rest of a long subject, or all of it. */
function unsaidOf(request: Request, headline: string): string[] {
  const { subject } = request
  if (!subject.startsWith(headline)) return headline.includes(topicOf(request)) ? [] : [subject]
  const rest = subject.slice(headline.length).trim()
  return rest.includes(' ') ? [rest] : []
}

/** Nobody writes to a banner. */
const isHung = /(?<!\p{L})(?:بنر|تراکت|تابلو|شیشه|سردر|پوستر|پشت (?:وانت|ماشین))/u

/** News in a text message need no link. */
const canAnswer = ({ answer, parts, brief }: AdBrief) =>
  !(isHung.test(brief.request) && matterOf(brief.request) !== 'phone' && !brief.call && !brief.customCall) &&
  (answer !== 'link' ||
    parts.includes('headline') ||
    /(?:https?:|www\.|\.(?:com|ir))/.test(brief.request) ||
    Boolean(brief.customCall))

/** Sentences stay whole and in their order: the first one above, the others below. Nothing where there is no room. */
function tell(ad: AdBrief, request: Request, count: number): AdParts {
  const { brief, parts, limits, answer } = ad
  const fits = (part: AdPart, text: string) => lengthOf(text) <= (limits[part] ?? Number.POSITIVE_INFINITY)
  const top = (['headline', 'hook'] as const).find((part) => parts.includes(part))
  const below = parts.includes('body') ? 'body' : 'subheadline'
  const beginnings = [turn(openingsFor(brief, request), count).text, request.subject]
  const hasRoom = (limits[below] ?? 1000) > 300
  const others = [
    ...request.facts.map(({ text }) => text),
    ...(hasRoom ? besideFor(brief, request, count).map(elsewhere) : []),
  ]
  const above = top && beginnings.find((text) => fits(top, text))
  const rest = above
    ? others.join('\n')
    : beginnings.map((text) => [text, ...others].join('\n')).find((text) => fits(below, text))
  if (rest === undefined || !fits(below, rest)) return {}
  const cta = parts.includes('cta') && canAnswer(ad) ? turn(adInvitations(brief, request, answer), count) : ''
  return { ...(above && { [top!]: above }), ...(rest && { [below]: rest }), ...(cta && fits('cta', cta) && { cta }) }
}

/** One wording of an ad; `place` is that among several. Where there is little room, facts of a list stay out. */
export function composeAd(ad: AdBrief, place: number): AdParts {
  const request = requestFor(ad)
  const count = ad.brief.attempt + place
  return request.isTold ? tell(ad, request, count) : new Wording(ad, request, count).parts()
}

/** A thing with what is said of it, laid out in the parts of an ad. */
class Wording {
  readonly #separator: string
  readonly #hasHeadline: boolean
  /** Whether a line below the headline names the thing once more. */
  readonly #hasOpening: boolean
  readonly #headline: string
  readonly #openings: readonly string[]
  readonly #opening: string
  /** What the headline leaves open. */
  readonly #rest: readonly string[]
  readonly #audience: readonly string[]

  constructor(
    private readonly ad: AdBrief,
    private readonly request: Request,
    private readonly count: number,
  ) {
    const { brief, parts } = ad
    this.#separator = separatorOf(brief)
    this.#hasHeadline = parts.includes('headline')
    this.#hasOpening = parts.includes('hook') || (parts.includes('subheadline') && parts.includes('body'))
    this.#headline = this.#hasHeadline
      ? headlineOf(request, count, {
          limit: this.#limitOf('headline'),
          separator: this.#separator,
          isNamedBelow: this.#hasOpening,
          isToldBelow: parts.includes('body') && this.#limitOf('body') > 300,
        })
      : ''
    this.#openings = openingsFor(brief, request)
      .map(({ text }) => text)
      .filter((text) => this.#isAllowed(text) && !this.#isSaidAbove(text))
    this.#opening = this.#openings[count % this.#openings.length] ?? ''
    this.#rest = [...(this.#hasHeadline ? unsaidOf(request, this.#headline) : []), ...this.#unsaidFacts()]
    this.#audience = [forWhom(brief, request) ?? []].flat()
  }

  #limitOf(part: AdPart): number {
    return this.ad.limits[part] ?? Number.POSITIVE_INFINITY
  }

  #isAllowed(text: string): boolean {
    return !text.includes('پست') && isFree(text, this.ad.mustAvoid)
  }

  /** Nothing is said twice in a row; a headline that was cut hasn't said all. */
  #isSaidAbove(text: string): boolean {
    const { subject, isStatement } = this.request
    return text === this.#headline || (this.#headline.includes(subject) && isStatement && text.includes(this.#headline))
  }

  #unsaidFacts(): string[] {
    const texts = this.request.facts.map(({ text }) => text)
    return this.#hasHeadline ? texts.filter((text) => !this.#headline.includes(text)) : texts
  }

  /** Ours, beside the user's words. */
  get #beside() {
    return besideFor(this.ad.brief, this.request, this.count)
      .filter((text) => this.#isAllowed(text))
      .map(elsewhere)
  }

  #benefit(): string | undefined {
    if (!this.ad.parts.includes('primary_benefit')) return undefined
    const praise = this.#unsaidFacts().filter((text) => !isDenied(text))
    return firstFitting(praise, this.#limitOf('primary_benefit'))
  }

  #longBody(benefit: string | undefined): string {
    const { request, ad } = this
    const unsaid = request.facts.filter(({ text }) => text !== benefit && !this.#headline.includes(text))
    const isNamed = !this.#hasHeadline || this.#hasOpening || this.#headline.includes(topicOf(request))
    const paragraphs = [
      isNamed ? '' : request.subject,
      factLines(ad.brief, request, unsaid).join('\n'),
      ...this.#audience,
      ...this.#beside,
    ]
    return paragraphs.filter(Boolean).join('\n\n')
  }

  #shortBody(): string {
    const { subject, facts, isStatement } = this.request
    const limit = this.#limitOf('body')
    const offer = offerIn(facts)
    const beginnings = this.#hasHeadline ? [[]] : [[subject], [this.#opening], offer ? [offer, subject] : [subject]]
    const others = [...this.#rest, ...this.#audience]
    const wanted = [...new Set([...turn(beginnings, this.count), ...others])]
    // Another beginning is not worth a fact.
    const fits = lengthOf(wanted.join(this.#separator)) <= limit
    const fitted = factsWithin(fits ? wanted : [...beginnings[0]!, ...others], limit, this.#separator)
    if (fitted || (this.#hasHeadline && isStatement)) return fitted
    return firstFitting([this.#opening, this.#hasHeadline ? '' : subject], limit) ?? beginningOf(subject, limit)
  }

  #call(): string | undefined {
    const { ad, request } = this
    if (!canAnswer(ad)) return undefined
    const wanted = turn(adInvitations(ad.brief, request, ad.answer), this.count)
    if (!wanted) return undefined
    return firstFitting([wanted, buttons[request.kind] ?? usualButton], this.#limitOf('cta'))
  }

  parts(): AdParts {
    const { parts } = this.ad
    const benefit = this.#benefit()
    const beginning = this.#headline ? '' : beginningOf(this.request.subject, this.#limitOf('hook'))
    const written: Partial<Record<AdPart, string>> = {
      headline: this.#headline,
      subheadline: parts.includes('body')
        ? firstFitting([this.#opening], this.#limitOf('subheadline'))
        : factsWithin([...this.#rest, ...this.#audience], this.#limitOf('subheadline'), this.#separator),
      hook: firstFitting([this.#opening, ...this.#openings], this.#limitOf('hook')) ?? beginning,
      body: this.#limitOf('body') > 300 ? this.#longBody(benefit) : this.#shortBody(),
      primary_benefit: benefit,
      cta: this.#call(),
    }
    return Object.fromEntries(parts.flatMap((part) => (written[part] ? [[part, written[part]]] : [])))
  }
}
