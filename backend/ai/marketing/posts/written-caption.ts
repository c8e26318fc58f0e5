/*
 * Asks the model for three captions in a single answer and turns them into the variants of one
 * post. The brief supplies both what the model is told and what its answer is checked against.
 * Each caption is checked as a whole, then writtenFrom gets the answer together with captionFrom,
 * which builds the content.
 */
import { z } from 'zod'
import { madeUpIn } from '#backend/ai/hub/compared-figures.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { faultsInEach, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { type Brief, piecesOf, publishing, toldOf, wordsOf } from '../brief.ts'
import { mostEmojis, withEmojis } from '../emojis.ts'
import * as options from '../options.ts'
import { faultsOfWording, withRuledOut } from '../ruled-out.ts'
import type { CaptionContent } from './post-content.ts'
import { aboutHooks, hook, hooksCount } from './written-hooks.ts'
import { about, hashtags, invitation, sampleAbout, tagged, type Written, writtenFrom } from './written-post.ts'

/**
 * Has no descriptions of its own: second and short lean on those given for the parts of first, so
 * that one has to stay before them.
 */
const like = z.object({ hook: z.string(), body: z.string(), cta: z.string() })

/**
 * Emojis, hashtags and hooks are asked for once and shared by the three captions, which is why a
 * hook must fit above each of them.
 */
const caption = z.object({
  ...about,
  emojis: mostEmojis,
  first: z.object({
    hook: z.string().describe('the first line'),
    body: z.string().describe('all between hook and invitation; lists get a line for each thing'),
    cta: z.string().describe('the last line: what readers can do now, and how; empty where there is nothing to do'),
  }),
  second: like.describe('the same in another manner'),
  short: like.describe('the shortest of the three; it still has each price, date, place and code'),
  hashtags,
  hooks: z.array(hook).describe(`${hooksCount} other hooks, which fit above each of the three`),
})

const labels = { first: 'پیشنهاد اول', second: 'پیشنهاد دوم', short: 'کوتاه' }

export function captionFrom(brief: Brief, answer: z.output<typeof caption>): CaptionContent {
  const own = brief.settings.custom_cta && { cta: brief.settings.custom_cta }
  // Later spreads win: a custom invitation replaces the one from the model and goes in as the user
  // typed it, without passing through withEmojis. The keys become v1, v2 and v3 in this order, and
  // v1 is the one selected.
  const variants = (['first', 'second', 'short'] as const).map((wanted, index) => ({
    key: `v${index + 1}`,
    label: labels[wanted],
    ...withEmojis(answer[wanted], answer.emojis),
    ...own,
    ...tagged(brief, answer.hashtags),
  }))
  const { title, objective } = answer
  return { kind: 'caption', brief, title, objective, variants, selected: 'v1' }
}

function lengthFor({ settings }: Brief): string {
  // Comes first because a story ignores the chosen length.
  if (settings.caption_type === 'story')
    return 'It stands on a story: two short lines, and an invitation only if they ask for one.'
  // With no length or an unknown one this is 45, as for medium. The numbers equal the upper ends
  // of length_words in the definition, so change both together.
  const most = { short: 25, medium: 45, long: 80 }[settings.length ?? ''] ?? 45
  const place = settings.caption_type === 'carousel' ? 'It stands below several photos. ' : ''
  return `${place}Hook, body and invitation have up to ${most} words in all; more only where what they tell needs it.`
}

export async function writeCaption(model: LanguageModel, brief: Brief): Promise<Written<CaptionContent>> {
  // Also handed to madeUpIn below, so whatever is added here counts as told when the captions are
  // checked.
  const given = {
    ...toldOf(brief),
    hashtags: options.chosen(options.hashtagStrategies, brief.settings.hashtag_strategy),
  }
  const answer = await writeFitting(
    model,
    {
      instructions: `Write three captions for their post on Instagram, where readers can write to them («دایرکت»).
${publishing(brief)}
${aboutHooks('the first line')}
- ${lengthFor(brief)}`,
      given,
      answer: caption,
      sample: () => sampleCaption(brief),
    },
    ({ first, second, short, ...answer }) =>
      faultsInEach({ first, second, short }, ({ hook, body, cta }) => {
        // Joined so that the check sees the caption as readers will, across all three parts.
        const text = [hook, body, cta].join('\n')
        return [...faultsOfWording(withRuledOut(brief, answer), text), ...madeUpIn(text, given, 2)]
      }),
  )
  return writtenFrom(brief, answer, captionFrom)
}

/**
 * Builds an answer from the brief alone, with no model. The first piece becomes the hook and the
 * others the body: pieces A, B and C give the hook A and a body of B and C, joined by a line
 * break, a semicolon or a comma depending on the variant. With only one piece and no instruction,
 * the body starts with a placeholder in brackets.
 */
export function sampleCaption(brief: Brief): z.output<typeof caption> {
  const [subject = '', ...facts] = piecesOf(wordsOf(brief))
  const rest = [...facts, ...(brief.settings.instruction ? [brief.settings.instruction] : [])]
  const written = (hook: string, separator: string) => ({
    hook,
    body: `${rest.join(separator) || '[…]'}\n${sampleOf('', 'کپشن')}`,
    cta: invitation,
  })
  return {
    ...sampleAbout(brief, subject),
    emojis: 2,
    first: written(subject, '\n'),
    second: written(`دربارهٔ ${subject}`, '؛ '),
    short: written(subject, '، '),
  }
}
