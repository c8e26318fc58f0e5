/*
 * Holds the fields that open the answer of a model, the step from that answer to a finished post,
 * and the choice of its hashtags. writtenFrom first adds to the brief what the answer rules out;
 * the content and the hooks are then made with this fuller brief. Functions that build content,
 * such as filmFrom, call tagged, which lets the user's and the brand's settings decide about the
 * model's hashtags.
 */
import { z } from 'zod'
import { saidIn } from '#backend/ai/hub/found-in.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import { aboutNothing, type Brief, title, toldOf } from '../brief.ts'
import * as options from '../options.ts'
import { forbiddenIn, ruledOut, withRuledOut } from '../ruled-out.ts'
import { asHashtag, hashtagsIn, maxHashtags } from './hashtags.ts'
import { type Hook, offered, sampleHooks } from './written-hooks.ts'

// What captions and films have in common.

export const hashtags = z
  .array(z.string())
  .describe(
    `at most ${maxHashtags}, as people look for them, each with its "#" and with "_" between words; [] for sad news`,
  )

/**
 * Spread into the schema of an answer. sampleAbout has to supply the same keys, or samples no
 * longer match that schema.
 */
export const about = {
  problem: aboutNothing,
  title,
  objective: keysOf(options.objectives).nullable().describe('their "goal" if they sell or offer something, else null'),
  ...ruledOut,
}

/** What a model has made of a brief. */
export interface Written<Content> {
  problem: string | null
  content: Content
  /** What nobody can prove of all that they said. */
  claims: string[]
  hooks: Hook[]
}

/**
 * The user's strategy comes before the brand's style. With "custom" the model's tags are ignored
 * and the user's own are taken.
 */
function hashtagsFor(brief: Brief, tags: readonly string[]): string[] {
  const { settings, brand } = brief
  if (settings.hashtag_strategy === 'none') return []
  if (settings.hashtag_strategy === 'custom')
    return hashtagsIn((settings.custom_hashtags ?? []).join(' ')).slice(0, maxHashtags)
  // No brand, or one without a style, counts as "usual". With "few", eight tags are cut to the
  // first three.
  const most = { none: 0, few: 3, usual: maxHashtags }[brand?.hashtag_style ?? 'usual']
  return tagsFrom(brief, tags).slice(0, most)
}

/**
 * Tags are brought into one form before the Set compares them, so spellings that come out alike
 * are kept once. The cut comes last, so that a forbidden tag takes no place from a good one.
 */
export const tagsFrom = (brief: Brief, tags: readonly string[]): string[] =>
  [...new Set(tags.map(asHashtag))].filter((tag) => forbiddenIn(brief, tag).length === 0).slice(0, maxHashtags)

/**
 * The least an answer must hold for writtenFrom. What is left out isn't read there by name, but
 * goes to withRuledOut with the whole answer.
 */
interface Answered {
  problem: string | null
  unproven: string[]
  left_out: string[]
  hooks: Hook[]
}

export function writtenFrom<Answer extends Answered, Content>(
  brief: Brief,
  answer: Answer,
  contentFrom: (brief: Brief, answer: Answer) => Content,
): Written<Content> {
  const { problem, unproven, hooks } = answer
  const known = withRuledOut(brief, answer)
  // Looks in what the user told, taken from the brief before the answer's additions.
  const claims = saidIn(toldOf(brief), unproven)
  return { problem, content: contentFrom(known, answer), claims, hooks: offered(hooks, known) }
}

export const invitation = 'برای سفارش یا سؤال پیام بدهید.'

/** The hashtags and keywords of a post. */
export const tagged = (brief: Brief, tags: readonly string[]) => ({
  hashtags: hashtagsFor(brief, tags),
  keywords: [...(brief.settings.keywords ?? [])],
})

/**
 * The first three words of the subject become hashtags: "red leather bag sale" gives tags for red,
 * leather and bag.
 */
export const sampleAbout = ({ settings }: Brief, subject: string) => ({
  problem: null,
  title: subject,
  objective: settings.objective ?? null,
  unproven: [],
  left_out: [],
  hashtags: subject.split(/\s+/).slice(0, 3).map(asHashtag),
  hooks: sampleHooks(subject),
})
