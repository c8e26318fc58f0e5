/*
 * Has a language model write a film script from a brief and turns its answer into the content of a
 * post. writeFilm passes the brief, the answer schema and a check to writeFitting; the check
 * returns one sentence for each fault and an empty list when the answer fits. The answer then goes
 * to writtenFrom, which calls filmFrom with a brief that already carries what the answer rules
 * out. sampleFilm makes an answer of the same shape from the brief's own words, without a model.
 */
import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { faultsInEach, writeFitting } from '#backend/ai/model/write-fitting.ts'
import { type Brief, piecesOf, publishing, toldOf, wordsOf } from '../brief.ts'
import * as options from '../options.ts'
import { faultsOfWording, withRuledOut } from '../ruled-out.ts'
import type { ScriptContent } from './post-content.ts'
import { countWords, wordBudget } from './scene-times.ts'
import { aboutHooks, hook, hooksCount } from './written-hooks.ts'
import { about, hashtags, invitation, sampleAbout, tagged, type Written, writtenFrom } from './written-post.ts'

/**
 * In seconds, and both ends count: 10 and 90 pass the schema, 9 and 91 don't.
 */
export const durationLimits = { min: 10, max: 90 }

const speakers = ['to_camera', 'over_pictures', 'nobody'] as const

/**
 * The descriptions tell the model what belongs in each field. The refinement at the end lets an
 * answer that names a problem come without scenes; where the problem is null or empty, a list
 * without scenes is refused.
 */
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

/**
 * The brief is the one writtenFrom has extended, so what was ruled out stays with the stored
 * content. Who speaks is not stored; it shows just in whether the scenes keep their spoken words.
 */
export function filmFrom(brief: Brief, answer: z.output<typeof film>): ScriptContent {
  const { title, objective, goal, seconds: duration, speech, b_roll: bRoll, caption } = answer
  // The override has to follow the spread scene to win. With "nobody" the spoken words are blanked
  // whatever the model wrote, and the words on the picture stay; otherwise the spread of false
  // adds nothing.
  const scenes = answer.scenes.map((scene) => ({
    ...scene,
    ...(speech === 'nobody' && { spoken_text: '' }),
    notes: '',
  }))
  return {
    kind: 'reel',
    brief,
    title,
    objective,
    goal,
    duration,
    scenes,
    bRoll,
    caption,
    ...tagged(brief, answer.hashtags),
  }
}

/**
 * Each text begins with a line break because it is glued to the last line of the instructions as
 * one more point. A reel type without an entry adds nothing.
 */
const aboutKinds: Record<string, string> = {
  tutorial: '\n- It is a lesson: step by step, as everybody who knows the matter would show it.',
  behind_scenes: '\n- It shows how they work, behind the scenes.',
  experience: '\n- Somebody tells of an experience: only what they have told of it, and […] for the rest.',
}

export async function writeFilm(model: LanguageModel, brief: Brief): Promise<Written<ScriptContent>> {
  const { settings } = brief
  // The schema's descriptions refer to "seconds" by this very key, so a new name here needs the
  // same change there.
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
      // Line breaks between scenes keep the last word of one from running into the first word of
      // the next when they are counted.
      const spoken = scenes.map((scene) => scene.spoken_text).join('\n')
      // The budget follows the length the model answered with, not the one in the settings: an
      // answer of 20 seconds is measured against wordBudget(20), even if the settings say 30.
      const most = wordBudget(seconds)
      // filmFrom throws these words away when nobody speaks, so they take up no time. Their
      // wording is still checked below.
      const words = speech === 'nobody' ? 0 : countWords(spoken)
      // Words on the picture are checked for wording together with the spoken ones, but don't
      // count towards the time.
      const written = scenes.map((scene) => scene.on_screen_text).join('\n')
      return [
        ...(words > most ? [`${words} words are said, and ${seconds} seconds hold ${most}`] : []),
        ...faultsInEach({ scenes: `${spoken}\n${written}`, caption }, (text) =>
          faultsOfWording(withRuledOut(brief, answer), text),
        ),
      ]
    },
  )
  return writtenFrom(brief, answer, filmFrom)
}

/**
 * Each piece of the brief becomes a scene and the invitation closes the film: three pieces give
 * four scenes. Even without a single piece there are two, an empty one and the invitation, so the
 * schema's demand for scenes is met.
 */
export function sampleFilm(brief: Brief): z.output<typeof film> {
  const text = wordsOf(brief)
  const [subject = '', ...facts] = piecesOf(text)
  // An empty custom invitation is kept as it is; the standard one steps in just for null or
  // undefined.
  const cta = brief.settings.custom_cta ?? invitation
  // The picture shows what is said less one closing full stop: "Call us." is said, "Call us" is
  // shown.
  return {
    ...sampleAbout(brief, subject),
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
  }
}
