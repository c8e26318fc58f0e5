import { type AdContent, type PostBrief, selectedVariant, withPart } from '../posts/post-content.ts'
import { type AdPart, type AdParts, adInvitations, composeAd, factsWithin, lengthOf } from '../text/ad.ts'
import { separatorOf } from '../text/brief.ts'
import { type Hook, hooksFor, requestOf } from '../text/caption.ts'
import { claimsIn, withoutClaims } from '../text/claims.ts'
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

/** Several wordings for one channel; those that say the same count once. */
export function writeAd(brief: PostBrief, channel: string): AdContent {
  const all = labels.map((_, place) => composeAd({ brief, ...channelOf(channel), ...wishesOf(brief) }, place))
  const variants = all
    .filter((one, index) => all.findIndex((other) => same(one, other)) === index)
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
  const next = fitting.find((wording) => !same(wording, before)) ?? before
  return {
    ...content,
    brief,
    variants: content.variants.map((one) => (one.key === key ? { ...one, parts: next } : one)),
  }
}

/** A first line takes the place that the channel has for one. */
export function withAdHook(content: AdContent, hook: string): AdContent {
  const { parts, limits } = channelOf(content.channel)
  const part = (['hook', 'headline'] as const).find((one) => parts.includes(one)) ?? 'body'
  if (part !== 'body') return withPart(content, part, hook) as AdContent
  const separator = separatorOf(content.brief)
  const [, ...others] = (selectedVariant(content).parts.body ?? '').split(separator)
  return withPart(content, part, factsWithin([hook, ...others], limits.body ?? 300, separator)) as AdContent
}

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

const reason = [{ key: 'unsupported', label: 'پشتوانه‌ای برایش ننوشته‌اید' }]

/** Which claims were softened; a hasty writer would also have promised something that nobody has said. */
export function claimCheckOf({ brief, variants }: AdContent) {
  const claims = claimsIn(brief.request)
  const part = (Object.keys(variants[0]?.parts ?? {})[0] ?? 'body') as AdPart
  if (claims.length > 0) return { status: 'fixed', items: claims.map((text) => ({ part, text, reasons: reason })) }
  if (brief.tone !== 'energetic') return { status: 'clean', items: [] }
  return { status: 'removed', items: [{ part, text: 'فرصتی که دیگر تکرار نمی‌شود', reasons: reason }] }
}
