import { refuse } from '#backend/core/answers.ts'
import { type AdContent, type PostBrief, selectedVariant, withPart } from '../posts/post-content.ts'
import { type AdPart, type AdParts, adInvitations, composeAd, lengthOf } from '../text/ad.ts'
import { separatorOf } from '../text/brief.ts'
import { type Hook, hooksFor, requestOf } from '../text/caption.ts'
import { claimsIn, restrictedIn, withoutClaims } from '../text/claims.ts'
import { channelOf } from './channels.ts'

interface AdWishes {
  offer?: string
  deadline?: string
  mustInclude: readonly string[]
  mustAvoid: readonly string[]
}

const labels = ['پیشنهاد اول', 'پیشنهاد دوم', 'پیشنهاد سوم']

const same = (one: AdParts, other: AdParts) => JSON.stringify(one) === JSON.stringify(other)

const wishesOf = ({ settings }: PostBrief): AdWishes => ({
  offer: settings.offer as string | undefined,
  deadline: settings.offer_deadline as string | undefined,
  mustInclude: (settings.must_include as string[] | undefined) ?? [],
  mustAvoid: (settings.must_avoid as string[] | undefined) ?? [],
})

/** Several wordings for one channel; those that say the same count once. None where the text is too long for it. */
export function writeAd(brief: PostBrief, channel: string): AdContent {
  const all = labels.map((_, place) => composeAd({ brief, ...channelOf(channel), ...wishesOf(brief) }, place))
  const variants = all
    .filter((one, index) => Object.keys(one).length > 0 && all.findIndex((other) => same(one, other)) === index)
    .map((written, index) => ({ key: `v${index + 1}`, label: labels[index]!, parts: withoutOwnClaims(written) }))
  return {
    kind: 'ad',
    brief: { ...brief, settings: { ...brief.settings, channel } },
    channel,
    variants,
    selected: 'v1',
  }
}

/** Users may claim what they like, but an ad that is published in their name should not have to be taken back. */
const withoutOwnClaims = (parts: AdParts): AdParts =>
  Object.fromEntries(Object.entries(parts).map(([part, text]) => [part, withoutClaims(text)]))

/** Anew in another manner; only the chosen wording changes. */
export function rewriteAd(content: AdContent, style: string): AdContent {
  const brief = { ...content.brief, ...styles[style], attempt: content.brief.attempt + 1 }
  const { key, parts: before } = selectedVariant(content)
  const wordings = [0, 1, 2].map((place) =>
    withoutOwnClaims(composeAd({ brief, ...channelOf(content.channel), ...wishesOf(brief) }, place)),
  )
  const fitting = style === 'shorter' ? [...wordings].sort((a, b) => sizeOf(a) - sizeOf(b)) : wordings
  const next = fitting.find((wording) => Object.keys(wording).length > 0 && !same(wording, before)) ?? before
  return {
    ...content,
    brief,
    variants: content.variants.map((one) => (one.key === key ? { ...one, parts: next } : one)),
  }
}

/** A first line takes the place that the channel has for one, or stands before the text; that loses nothing. */
export function withAdHook(content: AdContent, hook: string): AdContent {
  const { parts, limits } = channelOf(content.channel)
  const part = (['hook', 'headline'] as const).find((one) => parts.includes(one)) ?? 'body'
  if (part !== 'body') return withPart(content, part, hook) as AdContent
  const separator = separatorOf(content.brief)
  const body = selectedVariant(content).parts.body ?? ''
  // «دنبال کیف چرم هستید؟ ۲۰ درصد تخفیف؛ …»
  const [first = '', ...others] = body.split(separator).flatMap((piece) => piece.split(/(?<=[؟?]) /))
  const text = [hook, ...(hook.includes(first) || isOpening(content, first) ? others : [body])].join(separator)
  if (lengthOf(text) > (limits.body ?? 300)) refuse('index', 'این شروع با متن فعلی جا نمی‌شود؛ اول متن را کوتاه کنید.')
  return withPart(content, part, text) as AdContent
}

const isOpening = ({ brief }: AdContent, text: string) => hooksFor(brief, 12).some((hook) => hook.text === text)

/** First lines that fit there, those first that none of the wordings has. */
export function adHooks({ brief, channel, variants }: AdContent, count: number): Hook[] {
  const { parts, limits } = channelOf(channel)
  const part = (['hook', 'headline'] as const).find((one) => parts.includes(one)) ?? 'body'
  const fitting = hooksFor(brief, 12)
    .map((hook) => ({ ...hook, text: withoutClaims(hook.text) }))
    .filter(({ text }) => !text.includes('پست') && lengthOf(text) <= (limits[part] ?? 200))
  const written = variants.flatMap((variant) => Object.values(variant.parts))
  const isTaken = ({ text }: Hook) => written.some((other) => other.startsWith(text))
  return [...fitting.filter((hook) => !isTaken(hook)), ...fitting.filter(isTaken)].slice(0, count)
}

/** Nothing where the channel has no room for an invitation. */
export function withOtherAdCall(content: AdContent): AdContent | undefined {
  const { parts, limits, answer } = channelOf(content.channel)
  if (!parts.includes('cta')) return
  const brief = { ...content.brief, attempt: content.brief.attempt + 1 }
  const fitting = adInvitations(brief, requestOf(brief), answer).filter((way) => lengthOf(way) <= (limits.cta ?? 200))
  const start = brief.attempt % fitting.length
  const before = selectedVariant(content).parts.cta
  const other = [...fitting.slice(start), ...fitting].find((way) => way !== before) ?? before
  return other === undefined ? undefined : { ...(withPart(content, 'cta', other) as AdContent), brief }
}

const sizeOf = (parts: AdParts) => lengthOf(Object.values(parts).join(''))

const styles: Record<string, Partial<PostBrief>> = {
  shorter: { length: 'short' },
  friendly: { tone: 'friendly' },
  formal: { tone: 'formal' },
  energetic: { tone: 'energetic' },
}

export const rewrites = [
  { key: 'shorter', label: 'کوتاه‌تر' },
  { key: 'friendly', label: 'صمیمی‌تر' },
  { key: 'formal', label: 'رسمی‌تر' },
  { key: 'energetic', label: 'پرانرژی‌تر' },
]

const unsupported = { key: 'unsupported', label: 'پشتوانه‌ای برایش ننوشته‌اید' }
const restricted = { key: 'restricted', label: 'درمان، دارو و دخانیات فقط با مجوز تبلیغ می‌شود' }

/** Which claims were softened, and what only its user can answer for. */
export function claimCheckOf({ brief, variants }: AdContent) {
  const claims = claimsIn(brief.request)
  const part = (Object.keys(variants[0]?.parts ?? {})[0] ?? 'body') as AdPart
  const open = restrictedIn(brief.request)
  const itemsOf = (texts: readonly string[], reason: object) => texts.map((text) => ({ part, text, reasons: [reason] }))
  return {
    status: open.length > 0 ? 'warnings' : claims.length > 0 ? 'fixed' : 'clean',
    items: [...itemsOf(open, restricted), ...itemsOf(claims, unsupported)],
  }
}
