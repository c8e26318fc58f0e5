/*
 * Has the model write an ad in three wordings or rewrite one of them, and checks what comes back.
 * Both ways build their instructions with aboutAds and the shape of the answer from the channel's
 * parts, then let writeFitting ask, with a function that lists the faults of an answer. The brief
 * is kept inside the content, so later changes start from the same facts and settings.
 * claimCheckOf works on the finished content alone and asks no model.
 */
import { z } from 'zod'
import { lostFrom, madeUpIn } from '#backend/ai/hub/compared-figures.ts'
import { foundIn, saidIn } from '#backend/ai/hub/found-in.ts'
import { labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { faultsInEach, lessThan, tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import type { Json } from '#backend/core/answers.ts'
import { aboutNothing, type Brief, piecesOf, publishing, title, toldOf, wordsOf } from '../brief.ts'
import { mostEmojis, withEmojis } from '../emojis.ts'
import { type AdContent, selectedVariant } from '../posts/post-content.ts'
import { adText } from '../posts/post-text.ts'
import { aboutHooks, type Hook, hook, offered, sampleHooks } from '../posts/written-hooks.ts'
import { faultsOfWording, ruledOut, withRuledOut } from '../ruled-out.ts'
import { type AdPart, type AdParts, channelOf, hookPartOf } from './channels.ts'

/**
 * These descriptions go to the model as part of the answer's schema, so their wording shapes what
 * it writes.
 */
const aboutParts: Record<AdPart, string> = {
  headline: 'the headline',
  subheadline: 'the line below the headline',
  hook: 'the first line',
  body: 'the text',
  primary_benefit: 'what speaks most for it, in one sentence',
  cta: 'what readers can do now, in a few words; empty where there is nothing to do',
  short_copy: 'the same in one sentence',
}

/** Where other first lines go, and how many characters there is room for. */
export function hookIn(channel: string): { place: string; most?: number } {
  // Instagram gives "hook" with 125 characters and Telegram "headline" with 60. "general" has a
  // hook without a limit, so most is undefined there; a text message gets the 35 of the last line.
  const part = hookPartOf(channel)
  return part
    ? { place: `"${part}"`, most: channelOf(channel).limits[part] }
    : { place: 'the first line of the "body", which stands alone and has at most 35 characters', most: 35 }
}

/**
 * Builds a schema with one string for each part of the channel. For a banner's button the
 * description ends in "at most 18 characters". That only tells the model of the limit; faultsIn is
 * what checks it.
 */
const wordingFor = (channel: string, about: Partial<Record<AdPart, string>> = aboutParts) => {
  const { parts, limits } = channelOf(channel)
  const shape = parts.map((part) => {
    const room = limits[part] && `at most ${limits[part]} characters`
    const described = [about[part], room].filter(Boolean).join('; ')
    return [part, described ? z.string().describe(described) : z.string()]
  })
  return z.object(Object.fromEntries(shape) as Record<string, z.ZodString>)
}

/** Another one, for which all but its room is said already. */
const wordingLike = (channel: string) => wordingFor(channel, {})

const aboutAds = (brief: Brief, channel: string) => `${publishing(brief)}
${aboutHooks(hookIn(channel).place)}
- It is ${channelOf(channel).about}. Where there is no room for everything, price, discount, date, code, link and number go before all else.`

/**
 * Lengths are checked part by part, but wording on the whole text, as it reads once the parts are
 * put together.
 */
const faultsIn = (brief: Brief, channel: string, parts: AdParts): string[] => [
  ...tooLongIn(parts, channelOf(channel).limits),
  ...faultsOfWording(brief, adText(channel, parts)),
]

/**
 * Matched by position with first, second and third in adFrom, so there must be as many labels as
 * wordings.
 */
const labels = ['پیشنهاد اول', 'پیشنهاد دوم', 'پیشنهاد سوم']

/**
 * Content and hooks are filled in even where there is a problem, so whoever calls writeAd has to
 * look at the problem first.
 */
interface NewAd {
  problem: string | null
  content: AdContent
  hooks: Hook[]
}

/** An ad in three wordings; of one that is there it tells the same, for another channel or in another language. */
export async function writeAd(model: LanguageModel, brief: Brief, present?: AdContent): Promise<NewAd> {
  const channel = brief.settings.channel ?? 'general'
  // This is both what the model reads and what madeUpIn compares each wording with. When an ad is
  // translated or adapted, its present text is therefore part of that comparison too.
  const given = { ...toldOf(brief), 'text as it stands now': present && selectedVariant(present).parts }
  const answer = await writeFitting(
    model,
    {
      instructions: `Write the ad, in three wordings that differ in how they begin and in what they put first.${present ? ' They tell the same as the "text as it stands now", also where that differs from what was said at first.' : ''}
${aboutAds(brief, channel)}`,
      given,
      answer: z.object({
        problem: aboutNothing,
        title,
        ...ruledOut,
        restricted: z
          .array(z.string())
          .describe('medicine, healing, slimming, tobacco or alcohol that they offer, in their words; mostly []'),
        emojis: mostEmojis,
        first: wordingFor(channel),
        second: wordingLike(channel),
        third: wordingLike(channel),
        hooks: z.array(hook).describe('three other hooks, which fit each of the wordings'),
      }),
      sample: () => sampleAd(brief),
    },
    ({ first, second, third, ...answer }) =>
      faultsInEach({ first, second, third }, (parts) => [
        ...faultsIn(withRuledOut(brief, answer), channel, parts),
        ...madeUpIn(adText(channel, parts), given, 2),
      ]),
  )
  // What the model ruled out is joined to the brief before it is stored. A later rewrite takes its
  // brief from the content and so checks its wording against the same list.
  const known = withRuledOut(brief, answer)
  return { problem: answer.problem, content: adFrom(known, answer), hooks: offered(answer.hooks, known) }
}

/**
 * The answer's type is taken from sampleAd, so the sample and the schema in writeAd must keep the
 * same fields.
 */
export function adFrom(brief: Brief, answer: ReturnType<typeof sampleAd>): AdContent {
  const { title, first, second, third, unproven, restricted, emojis } = answer
  // The order gives the keys: first becomes v1, second v2, third v3. The content starts with v1
  // selected, so that key has to exist.
  const variants = [first, second, third].map((parts, index) => ({
    key: `v${index + 1}`,
    label: labels[index]!,
    parts: filled(withEmojis(parts, emojis)),
  }))
  // Falls back to "general" as writeAd does, so the stored channel is the one whose parts were
  // asked for.
  const { channel = 'general', objective = null } = brief.settings
  const told = toldOf(brief)
  return {
    kind: 'ad',
    brief,
    title,
    objective,
    channel,
    variants,
    selected: 'v1',
    unproven: saidIn(told, unproven),
    restricted: saidIn(told, restricted),
  }
}

/**
 * Drops blank parts: { hook: 'A', cta: ' ' } becomes { hook: 'A' }. The model may leave the "cta"
 * empty, and the ad then has no such part.
 */
const filled = (parts: Record<string, string>): AdParts =>
  Object.fromEntries(Object.entries(parts).filter(([, text]) => text.trim()))

/**
 * Puts an answer together from the customer's own words, without a model. The first piece is the
 * subject and title, and the rest are facts; the three wordings differ only in how the subject is
 * introduced.
 */
export function sampleAd(brief: Brief) {
  const { channel = 'general', offer, offer_deadline: deadline, must_include: wishes = [], language } = brief.settings
  const [subject = '', ...said] = piecesOf(wordsOf(brief))
  const facts = [...said, offer, deadline, ...wishes, language === 'en' && sampleOf('', 'متن انگلیسی')].filter(Boolean)
  const written = (hook: string): Record<string, string> => {
    // Texts for all parts are made, and those the channel has are picked below. The body starts
    // with the hook only where no other part holds it, as in a text message; elsewhere it would be
    // said twice.
    const texts: Record<AdPart, string> = {
      headline: hook,
      hook,
      subheadline: facts.join('، '),
      body: [...(hookPartOf(channel) ? [] : [hook]), ...facts].join('\n') || '[…]',
      primary_benefit: facts[0] || '[…]',
      cta: 'پیام بدهید',
      short_copy: hook,
    }
    // The mark that shows this to be a sample goes into the last part that isn't the button: the
    // body on Instagram, the subheadline on a banner.
    const last = lastOf(channel)
    return {
      ...Object.fromEntries(channelOf(channel).parts.map((part) => [part, texts[part]])),
      [last]: `${texts[last]}\n${sampleOf('', 'تبلیغ')}`,
    }
  }
  return {
    problem: null as string | null,
    title: subject,
    unproven: [] as string[],
    left_out: [] as string[],
    restricted: [] as string[],
    emojis: 2,
    first: written(subject),
    second: written(`دربارهٔ ${subject}`),
    third: written(`ببینید: ${subject}`),
    hooks: sampleHooks(subject).slice(0, 3),
  }
}

export const rewrites = optionsOf({ shorter: 'کوتاه‌تر', friendly: 'صمیمی‌تر', formal: 'رسمی‌تر', energetic: 'پرانرژی‌تر' })

/**
 * Needs an entry for each key of rewrites; without one, the word "undefined" would end up in the
 * instructions.
 */
const styles: Record<string, string> = {
  shorter: 'in clearly fewer words',
  friendly: 'more warmly, as to somebody whom one knows',
  formal: 'more formally',
  energetic: 'with more energy, in short sentences',
}

/** The chosen wording in another manner, in which later texts go on. */
export async function rewriteAd(model: LanguageModel, content: AdContent, style: string): Promise<AdContent> {
  const { channel } = content
  // "shorter" is kept as a length and the other styles as a tone: "formal" sets tone to "formal".
  // As the brief is stored with it, a later translation or adaptation keeps that manner.
  const manner = style === 'shorter' ? { length: 'short' } : { tone: style }
  const brief = { ...content.brief, settings: { ...content.brief.settings, ...manner } }
  const { key, parts: present } = selectedVariant(content)
  // The measure for the rewrite. Lost facts and, for "shorter", the length are judged by the whole
  // text, so a date may move from the headline to the body and one part may grow if the total
  // shrinks.
  const text = adText(channel, present)
  const parts = await writeFitting(
    model,
    {
      instructions: `Say the ad in "parts" ${styles[style]}. It still tells the same; each name, price, discount, date, code, link and number stays.
${aboutAds(brief, channel)}`,
      given: { parts: present, 'was written for': toldOf(brief) },
      answer: wordingFor(channel),
      sample: () => sampleRewritten(channel, present, style),
    },
    (next) => [
      ...faultsIn(brief, channel, next),
      ...lostFrom(text, adText(channel, next)),
      ...(style === 'shorter' ? tooLongIn({ parts: adText(channel, next) }, { parts: lessThan(text) }) : []),
    ],
  )
  // Builds a new content and replaces only the selected wording. The old one stays untouched,
  // because finish compares the two to see whether anything changed.
  return {
    ...content,
    brief,
    variants: content.variants.map((one) => (one.key === key ? { ...one, parts: filled(parts) } : one)),
  }
}

/**
 * The "!" holds because each channel lists at least one part besides "cta".
 */
const lastOf = (channel: string): AdPart => channelOf(channel).parts.findLast((part) => part !== 'cta')!

const sampleRewritten = (channel: string, parts: AdParts, style: string): Record<string, string> => {
  const last = lastOf(channel)
  return { ...parts, [last]: sampleOf(parts[last] ?? '', labelOf(rewrites, style)!) }
}

const reasons = {
  unproven: [{ key: 'unsupported', label: 'پشتوانه‌ای برایش نوشته نشده است' }],
  restricted: [{ key: 'restricted', label: 'درمان، دارو و دخانیات فقط با مجوز تبلیغ می‌شود' }],
}

/** What only its user can answer for, and which of their claims the ad doesn't make. */
export function claimCheckOf({ variants, unproven, restricted }: AdContent): Json {
  // Looks for each claim in each part of each wording, so a claim that all three headlines make
  // gives three items, each with its variant and part.
  const open = variants.flatMap(({ key: variant, parts }) =>
    Object.entries(parts).flatMap(([part, text]) => [
      ...foundIn(text, unproven).map((claim) => ({ part, text: claim, variant, reasons: reasons.unproven })),
      ...foundIn(text, restricted).map((word) => ({ part, text: word, variant, reasons: reasons.restricted })),
    ]),
  )
  // Claims of the customer that no wording repeats. Restricted words that the ad leaves out are
  // not reported.
  const softened = unproven.filter((claim) => !open.some(({ text }) => text === claim))
  // A softened claim stands nowhere in the ad, so its item points to the first part of the first
  // wording.
  const [part] = Object.keys(variants[0]!.parts)
  // Open claims come before softened ones. With A in a body and B nowhere, the status is
  // "warnings" and only A is listed; with both nowhere it is "fixed" and both are.
  return {
    status: open.length > 0 ? 'warnings' : softened.length > 0 ? 'fixed' : 'clean',
    items: open.length > 0 ? open : softened.map((text) => ({ part, text, reasons: reasons.unproven })),
  }
}
