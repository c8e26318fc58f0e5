import { z } from 'zod'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import {
  aboutNothing,
  type Brief,
  faultsInEach,
  forbiddenIn,
  foreignIn,
  piecesOf,
  publishing,
  ruledOut,
  saidIn,
  title,
  toldOf,
  withRuledOut,
  wordsOf,
} from '../brief.ts'
import { mostEmojis, withEmojis } from '../emojis.ts'
import { madeUpIn } from '../figures.ts'
import * as options from '../options.ts'
import { asHashtag, hashtagsIn, maxHashtags } from './hashtags.ts'
import { type CaptionContent, type PostContent, partsOf, type ScriptContent } from './post-content.ts'
import { countWords, wordBudget } from './scene-times.ts'
import { aboutHooks, type Hook, hook, hooksCount, offered, sampleHooks, shown } from './written-hooks.ts'

export const durationLimits = { min: 10, max: 90 }

const hashtags = z
  .array(z.string())
  .describe(
    `at most ${maxHashtags}, as people look for them, each with its "#" and with "_" between words; [] for sad news`,
  )

const about = {
  problem: aboutNothing,
  title,
  objective: keysOf(options.objectives).nullable().describe('their "goal" if they sell or offer something, else null'),
  ...ruledOut,
}

const like = z.object({ hook: z.string(), body: z.string(), cta: z.string() })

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

/** What a model has made of a brief. */
interface Written<Content> {
  problem: string | null
  content: Content
  /** What nobody can prove of all that they said. */
  claims: string[]
  hooks: Hook[]
}

const hashtagsFor = (brief: Brief, tags: readonly string[]): string[] => {
  const { settings, brand } = brief
  if (settings.hashtag_strategy === 'none') return []
  if (settings.hashtag_strategy === 'custom')
    return hashtagsIn((settings.custom_hashtags ?? []).join(' ')).slice(0, maxHashtags)
  const most = { none: 0, few: 3, usual: maxHashtags }[brand?.hashtag_style ?? 'usual']
  return tagsFrom(brief, tags).slice(0, most)
}

const tagsFrom = (brief: Brief, tags: readonly string[]): string[] =>
  [...new Set(tags.map(asHashtag))].filter((tag) => forbiddenIn(brief, tag).length === 0).slice(0, maxHashtags)

const labels = { first: 'پیشنهاد اول', second: 'پیشنهاد دوم', short: 'کوتاه' }

export function captionFrom(brief: Brief, answer: z.output<typeof caption>): CaptionContent {
  const tagged = { hashtags: hashtagsFor(brief, answer.hashtags), keywords: [...(brief.settings.keywords ?? [])] }
  const own = brief.settings.custom_cta && { cta: brief.settings.custom_cta }
  const variants = (['first', 'second', 'short'] as const).map((wanted, index) => ({
    key: `v${index + 1}`,
    label: labels[wanted],
    ...withEmojis(answer[wanted], answer.emojis),
    ...own,
    ...tagged,
  }))
  const { title, objective } = answer
  return { kind: 'caption', brief, title, objective, variants, selected: 'v1' }
}

function lengthFor({ settings }: Brief): string {
  if (settings.caption_type === 'story')
    return 'It stands on a story: two short lines, and an invitation only if they ask for one.'
  const most = { short: 25, medium: 45, long: 80 }[settings.length ?? ''] ?? 45
  const place = settings.caption_type === 'carousel' ? 'It stands below several photos. ' : ''
  return `${place}Hook, body and invitation have up to ${most} words in all; more only where what they tell needs it.`
}

export async function writeCaption(model: LanguageModel, brief: Brief): Promise<Written<CaptionContent>> {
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
        const text = [hook, body, cta].join('\n')
        return [...faultsIn(withRuledOut(brief, answer), text), ...madeUpIn(text, given)]
      }),
  )
  return writtenFrom(brief, answer, captionFrom)
}

const faultsIn = (brief: Brief, text: string): string[] => [
  ...forbiddenIn(brief, text),
  ...foreignIn(brief.settings.language, text),
]

function writtenFrom<Answer extends z.output<typeof caption> | z.output<typeof film>, Content>(
  brief: Brief,
  answer: Answer,
  contentFrom: (brief: Brief, answer: Answer) => Content,
): Written<Content> {
  const { problem, unproven, hooks } = answer
  const known = withRuledOut(brief, answer)
  const claims = saidIn(toldOf(brief), unproven)
  return { problem, content: contentFrom(known, answer), claims, hooks: offered(hooks, known) }
}

const invitation = 'برای سفارش یا سؤال پیام بدهید.'

export function sampleCaption(brief: Brief): z.output<typeof caption> {
  const [subject = '', ...facts] = piecesOf(wordsOf(brief))
  const rest = [...facts, ...(brief.settings.instruction ? [brief.settings.instruction] : [])]
  const written = (hook: string, separator: string) => ({
    hook,
    body: `${rest.join(separator) || '[…]'}\n${sampleOf('', 'کپشن')}`,
    cta: invitation,
  })
  return {
    problem: null,
    title: subject,
    objective: brief.settings.objective ?? null,
    unproven: [],
    left_out: [],
    emojis: 2,
    first: written(subject, '\n'),
    second: written(`دربارهٔ ${subject}`, '؛ '),
    short: written(subject, '، '),
    hashtags: sampleTags(subject),
    hooks: sampleHooks(subject),
  }
}

const sampleTags = (subject: string) => subject.split(/\s+/).slice(0, 3).map(asHashtag)

const speakers = ['to_camera', 'over_pictures', 'nobody'] as const

const film = z
  .object({
    ...about,
    goal: z.string().describe('what viewers are to do or to keep in mind, in a few words'),
    seconds: z
      .number()
      .int()
      .min(durationLimits.min)
      .max(durationLimits.max)
      .describe('how long the film is: as they say in their text, else as "seconds" has it'),
    speech: z.enum(speakers).describe('who speaks, as they want it; with "nobody" all words stand on the picture'),
    scenes: z.array(
      z.object({
        visual: z.string().describe('what one sees, and how to film it with a phone'),
        spoken_text: z.string().describe('only the words that are said'),
        on_screen_text: z
          .string()
          .describe('the few words that stand on the picture, unless they want none; may be empty'),
      }),
    ),
    b_roll: z.array(z.string()).describe('two or three pictures without words, to cut in between'),
    caption: z.string().describe('the text below the film: what it is about, and all prices, dates and places'),
    hashtags,
    hooks: z.array(hook).describe(`${hooksCount} other first sentences for the first scene`),
  })
  .refine(({ problem, scenes }) => problem || scenes.length > 0, 'it has no scenes')

export function filmFrom(brief: Brief, answer: z.output<typeof film>): ScriptContent {
  const { title, objective, goal, seconds: duration, speech, b_roll: bRoll, caption } = answer
  const scenes = answer.scenes.map((scene) => ({
    ...scene,
    ...(speech === 'nobody' && { spoken_text: '' }),
    notes: '',
  }))
  const keywords = [...(brief.settings.keywords ?? [])]
  const tagged = { hashtags: hashtagsFor(brief, answer.hashtags), keywords }
  return { kind: 'reel', brief, title, objective, goal, duration, scenes, bRoll, caption, ...tagged }
}

const aboutKinds: Record<string, string> = {
  tutorial: '\n- It is a lesson: step by step, as everybody who knows the matter would show it.',
  behind_scenes: '\n- It shows how they work, behind the scenes.',
  experience: '\n- Somebody tells of an experience: only what they have told of it, and […] for the rest.',
}

export async function writeFilm(model: LanguageModel, brief: Brief): Promise<Written<ScriptContent>> {
  const { settings } = brief
  const given = {
    ...toldOf(brief),
    seconds: settings.duration,
    'who speaks': options.chosen(options.cameraModes, settings.on_camera_mode),
    hashtags: options.chosen(options.hashtagStrategies, settings.hashtag_strategy),
  }
  const answer = await writeFitting(
    model,
    {
      instructions: `Write the script for their short film on Instagram, scene by scene. Viewers can write to them there («دایرکت»).
${publishing(brief)}
${aboutHooks('the first sentence that is said, in a scene of its own')}
- One thing to a scene. The last words say what viewers can do now, or round the film off.
- Words that are said sound like somebody talking (می‌خوام، اینو، خونه), unless the tone is formal. Ten seconds hold ${wordBudget(10)} words at most; with much to show, fewer.${aboutKinds[settings.reel_type ?? ''] ?? ''}`,
      given,
      answer: film,
      sample: () => sampleFilm(brief),
    },
    ({ scenes, speech, seconds, caption, ...answer }) => {
      const spoken = scenes.map((scene) => scene.spoken_text).join('\n')
      const most = wordBudget(seconds)
      const words = speech === 'nobody' ? 0 : countWords(spoken)
      const written = scenes.map((scene) => scene.on_screen_text).join('\n')
      return [
        ...(words > most ? [`${words} words are said, and ${seconds} seconds hold ${most}`] : []),
        ...faultsInEach({ scenes: `${spoken}\n${written}`, caption }, (text) =>
          faultsIn(withRuledOut(brief, answer), text),
        ),
      ]
    },
  )
  return writtenFrom(brief, answer, filmFrom)
}

export function sampleFilm(brief: Brief): z.output<typeof film> {
  const text = wordsOf(brief)
  const [subject = '', ...facts] = piecesOf(text)
  const cta = brief.settings.custom_cta ?? invitation
  return {
    problem: null,
    title: subject,
    objective: brief.settings.objective ?? null,
    unproven: [],
    left_out: [],
    goal: '[…]',
    seconds: brief.settings.duration ?? 30,
    speech: 'over_pictures',
    scenes: [subject, ...facts, cta].map((said) => ({
      visual: '[…]',
      spoken_text: said,
      on_screen_text: said.replace(/\.$/, ''),
    })),
    b_roll: ['[…]'],
    caption: [text, cta, sampleOf('', 'سناریو')].join('\n\n'),
    hashtags: sampleTags(subject),
    hooks: sampleHooks(subject),
  }
}

/** Another invitation, and more to choose from. */
export async function otherInvitations(model: LanguageModel, content: PostContent, most = 200): Promise<string[]> {
  const { brief } = content
  const { cta = '' } = partsOf(content)
  const { invitations } = await writeFitting(
    model,
    {
      instructions: `Write other last lines for the text, which say what readers can do now, and nothing that the lines before say. None is longer than ${most} characters.
${publishing(brief)}`,
      given: { ...shown(content), 'present last line': cta },
      answer: z.object({
        invitations: z.array(z.string()).min(1).describe('four, each in another way; the best one first'),
      }),
      sample: () => ({ invitations: ['پیام بدهید.', 'تماس بگیرید.', 'به ما سر بزنید.', 'نظرتان را بنویسید.'] }),
    },
    ({ invitations }) =>
      invitations.flatMap((line) => [
        ...faultsIn(brief, line).map((fault) => `«${line}» ${fault}`),
        ...tooLongIn({ [line]: line }, { [line]: most }),
      ]),
  )
  return invitations.filter((one) => one !== cta && forbiddenIn(brief, one).length === 0)
}

export async function otherHashtags(model: LanguageModel, content: PostContent): Promise<string> {
  const { hashtags: present = '' } = partsOf(content)
  const answer = await model.write({
    instructions: 'Choose other hashtags for the text. One that it can’t do without may stay.',
    given: { ...shown(content), 'present hashtags': present },
    answer: z.object({ hashtags }),
    sample: () => ({
      hashtags: [...present.split(' ').slice(1, maxHashtags), present.includes('نمونه') ? 'دیگر' : 'نمونه'],
    }),
  })
  return tagsFrom(content.brief, answer.hashtags).join(' ')
}
