/*
 * Defines the tool that speaks, builds, rewords and writes telephone messages. `start` checks the
 * wishes and picks a function from `plans`; the RunPlan it gives does its work later, in `finish`.
 * A preview leaves its sound in `previews`, where a route looks it up by run, while a build is
 * handed to `renders`. Rewriting and writing ask the language model and cost one credit, or
 * nothing when no new text came of it.
 */
import { z } from 'zod'
import { type AiTool, aiTool } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, freeOfCharge, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { leftAsItWas } from '#backend/ai/model/sample-of.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { Run, RunPlan } from '#backend/core/runs.ts'
import { mp3File } from '#backend/sound/mp3-file.ts'
import { beginningOf, lengthMs } from '#backend/sound/sound.ts'
import { isSpoken } from '../reading/read-text.ts'
import { ivrDefinition } from './ivr-definition.ts'
import { kindLabel } from './ivr-options.ts'
import { businessShape, mannerShape } from './project-shape.ts'
import { mannerOf } from './projects.ts'
import { type Business, readyLines } from './ready-messages.ts'
import type { Prompts } from './renders/prompts.ts'
import type { Renders } from './renders/renders.ts'
import { rewriteMessage, unknownFigures, writeMessages } from './written-messages.ts'

/**
 * Borrowed from the project's shapes, so that a run accepts the same values as a saved project.
 */
const { business_name, business_type, tone, details } = businessShape
const { voice_profile_id, style, speed, settings } = mannerShape

/**
 * One shape serves all four actions, so whatever only some of them need is optional here, and each
 * plan checks or fills in its own part.
 */
const input = {
  action: z.enum(['preview', 'render', 'rewrite', 'script']),
  project_id: z.string().nullish(),
  kind: z.string().optional(),
  text: z.string().optional(),
  voice_profile_id,
  style,
  speed: speed.optional(),
  settings: settings.optional(),
  lock_version: z.number().int().optional(),
  accepted_credits: z.string().optional(),
  system: z.string().optional(),
  mode: z.string().optional(),
  kinds: z.array(z.string()).optional(),
  business_name: business_name.optional(),
  business_type: business_type.optional(),
  tone: tone.optional(),
  details: details.optional(),
}
type IvrInput = z.output<z.ZodObject<typeof input>>

const previewSeconds = 15
const longestScript = 1500

/** What was heard of a message before anybody paid for it. */
export type Previews = WeakMap<Run, Uint8Array<ArrayBuffer>>

interface Parts {
  model: LanguageModel
  prompts: Prompts
  previews: Previews
  renders: Renders
}

export function ivrTool({ model, prompts, previews, renders }: Parts): AiTool {
  const preview = (owner: Owner, { text = '', settings = {}, speed = 1, ...manner }: IvrInput): RunPlan => {
    if (!isSpoken(text)) refuse('text', 'متن این پیام خالی است.')
    // Missing music doesn't refuse the request: it gives a plan that ends as a failed run with a
    // code the client can explain.
    if (prompts.musicOf(owner, settings) === 'missing') return { finish: () => ({ failure: 'music_unavailable' }) }
    return {
      stages: [
        { key: 'queued', label: 'در صف', seconds: 1 },
        { key: 'speaking', label: 'در حال ساخت پیش‌نمایش', seconds: 1 },
      ],
      finish: async (run) => {
        const whole = await prompts.speak(owner, text, mannerOf({ speed, ...manner }), settings)
        // The message is spoken whole and cut afterwards. lengthMs counts milliseconds and
        // beginningOf seconds: 40,000 ms gives min(15, 40) = 15, and 6,200 ms gives 6.2, so no
        // more is asked for than there is.
        const sound = beginningOf(whole, Math.min(previewSeconds, lengthMs(whole) / 1000))
        // Stored before the result is returned, so whoever sees the run finished can fetch the
        // sound. The weak key lets the bytes go together with the run.
        previews.set(run, await mp3File(sound))
        return { result: { preview: { duration_ms: lengthMs(sound) } } }
      },
    }
  }

  // The Record type makes the compiler ask for a plan for each action in the input's enum.
  const plans: Record<IvrInput['action'], (owner: Owner, wishes: IvrInput) => RunPlan> = {
    preview,
    // The arrow keeps `this`; handing over renders.planFor bare would lose it.
    render: (owner, wishes) => renders.planFor(owner, wishes),
    rewrite: (_, { text = '', mode = '' }) => ({
      ...written('در حال بازنویسی'),
      async finish() {
        const variants = await rewriteMessage(model, { text, mode })
        if (variants.length > 0) return withNotice({ variants }, 'عددها و نام‌ها را یک بار مرور کنید.')
        // No variants means that no other wording was found. With a named model the text counts as
        // unchanged; without one, the run says that no language model is connected. Neither is
        // charged.
        return model.name ? unchangedRun() : failedRun(leftAsItWas)
      },
    }),
    script(_, { kinds = [], ...business }) {
      const { business_name: name, business_type: type, tone, details } = business
      // The name may be empty, which a notice mentions later, but not absent. This is thrown while
      // the plan is made, before any writing starts.
      if (name === undefined || !type || !tone || !details) throw new ClientFault('nothing is known of the business')
      const about: Business = { business_name: name, business_type: type, tone, details }
      return {
        ...written('در حال نوشتن متن پیام‌ها'),
        async finish() {
          const messages = await writeMessages(model, kinds, about)
          const textOf = (lines: readonly string[]) => lines.join(' ')
          // Lines are joined before comparing, so ['a.', 'b.'] and ['a. b.'] count as the same
          // text. One message that differs from its ready text is enough for the run to be
          // charged.
          const isReady = messages.every(({ kind, lines }) => textOf(lines) === textOf(readyLines(kind, about)))
          // Figures are looked for in all messages together, and those the business never typed
          // are named in a notice rather than removed.
          const added = unknownFigures(textOf(messages.flatMap(({ lines }) => lines)), about)
          const empty = messages.filter(({ lines }) => lines.length === 0).map(({ kind }) => kindLabel(kind))
          const gap = `این پیام‌ها نوشته نشد، چون اطلاعاتشان خالی بود: ${empty.join('، ')}.`
          // Fails when every message is empty, and also when there are none, since 0 equals 0. If
          // only some are empty, the gap becomes a notice beside the others.
          if (empty.length === messages.length) return failedRun(gap)
          // Conditions that don't hold leave `false` in the list, which is filtered out before
          // joining. The last entry is a text in either case, so the notice never ends up empty.
          const notices = [
            empty.length > 0 && gap,
            isReady && freeOfCharge('این همان متن آمادهٔ قالب است.'),
            added.length > 0 && `این عددها در اطلاعات شما نبود؛ درستی‌شان را بررسی کنید: ${added.join('، ')}.`,
            name ? 'ساعت‌ها و عددها را پیش از ساخت مرور کنید.' : 'نام کسب‌وکار را ننوشته‌اید؛ در متن هم نیامده است.',
          ]
          // The zero stands against the one credit planned in `written`; spreading `false` adds
          // nothing, so otherwise the credit is charged.
          return { ...withNotice({ messages }, notices.filter(Boolean).join(' ')), ...(isReady && { credits: 0 }) }
        },
      }
    },
  }

  return aiTool({
    slug: 'ivr_voice_generator',
    name: 'ساخت صدای تلفن گویا',
    description: 'پیام‌های تلفن گویای کسب‌وکار شما را می‌نویسد و با صدا و موسیقی آماده می‌کند.',
    summary: 'پیام‌های تلفن گویا با صدا و موسیقی',
    icon: 'phone-voice',
    resultKind: 'ivr',
    needsNoModel: true,
    guestRuns: 10,
    definition: ivrDefinition,
    input,
    start(wishes, { owner }) {
      refuseLong('text', wishes.text ?? '', longestScript)
      // Checked before any plan is made, so a guest is asked to sign in even for a project that
      // doesn't exist. The other three actions are open to guests.
      if (wishes.action === 'render' && !owner.customer) {
        fail('AUTH_REQUIRED', 401, 'برای ساخت فایل‌ها وارد حساب خود شوید.')
      }
      return plans[wishes.action](owner, wishes)
    },
  })
}

/**
 * A const below its users works because the plans call it only when a run starts, after the whole
 * module has been evaluated.
 */
const written = (label: string) => ({ credits: 1, stages: [{ key: 'writing', label, seconds: 2 }] })

/**
 * Any `notices` already in the result would be replaced, so all texts have to be joined into one
 * before this is called.
 */
const withNotice = (result: Json, text: string): Json => ({ result: { ...result, notices: [{ code: 'check', text }] } })
