/*
 * Turns a request for a caption or reel script into a run plan, whose finish does the work with
 * the model. A generate request leads to a new post in the shared store; any other action changes
 * a post that is already there. What can be refused from the request alone is refused while
 * planning, before a plan with its credits exists. A change reads the post, waits for the model,
 * then looks the post up again before it stores anything, because the post may have changed or
 * gone meanwhile.
 */
import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import * as options from '../options.ts'
import { type Stores, sourceOf } from '../source-text.ts'
import { findingsIn } from './findings.ts'
import { mapped, type PostContent, textsIn, withPart, withTextsIn } from './post-content.ts'
import { postJson } from './post-json.ts'
import { fullText } from './post-text.ts'
import type { Post } from './posts.ts'
import { noRemarks, type Remarks, without } from './remarks.ts'
import { maxChars, type SocialTool, socialDefinition } from './social-definition.ts'
import { writeCaption } from './written-caption.ts'
import { durationLimits, writeFilm } from './written-film.ts'
import { otherHooks } from './written-hooks.ts'
import { otherHashtags, otherInvitations } from './written-parts.ts'

/**
 * One flat shape serves all five actions, so only action is required. What each action needs
 * beyond that is checked later: write refuses a missing topic, and change looks up a missing
 * social_content_id as an empty id.
 */
const input = {
  action: z.enum(['generate', 'hooks', 'cta', 'hashtags', 'fix']),
  text: z.string().optional(),
  source_run: z.string().optional(),
  brand_profile_id: z.string().optional(),
  objective: keysOf(options.objectives).optional(),
  tone: keysOf(options.tones).optional(),
  language: keysOf(options.languages).optional(),
  audience: z.string().optional(),
  cta_style: keysOf([...options.callTypes, { key: 'custom' }]).optional(),
  custom_cta: z.string().optional(),
  hashtag_strategy: keysOf(options.hashtagStrategies).optional(),
  custom_hashtags: z.array(z.string()).optional(),
  keywords: z.array(z.string()).optional(),
  instruction: z.string().optional(),
  reel_type: keysOf(options.reelTypes).optional(),
  duration: z.number().int().optional(),
  on_camera_mode: keysOf(options.cameraModes).optional(),
  caption_type: keysOf(options.captionTypes).optional(),
  length: keysOf(options.lengths).optional(),
  social_content_id: z.string().optional(),
  target: z.string().optional(),
  notices: z.array(z.string()).optional(),
}

type SocialInput = z.output<z.ZodObject<typeof input>>

/**
 * The slug decides between reel and caption throughout. The placeholder goes only into the
 * definition; the rest is handed to aiTool as it is.
 */
interface SocialTexts {
  slug: SocialTool
  name: string
  description: string
  summary: string
  icon: string
  place: string
  placeholder: string
}

/** A tool that writes captions or scripts for Instagram, and changes them later. */
export function socialTool({ placeholder, ...texts }: SocialTexts, backend: Backend, stores: Stores): AiTool {
  const { slug } = texts
  const { brands, guidance, model } = backend
  const { posts } = stores
  const isReel = slug === 'reels_script_writer'

  // Reads the current version, so a change has to be added to the versions before this is called.
  const resultOf = (action: string, post: Post, more: Json = {}): Json => ({
    output: fullText(post.versions.content),
    result: { action, social: postJson(post, guidance), ...more },
  })

  // Plans a new post. Fields that aren't picked out by name in the first line end up in the
  // settings of the brief, which stays with the content; a new input field therefore lands there
  // too unless it is taken out.
  const write = (request: SocialInput, { owner, earlier }: ToolContext): RunPlan => {
    const { action, text = '', source_run: from, brand_profile_id: brandId, ...settings } = request
    const source = from ? sourceOf(earlier(from), stores) : undefined
    // An earlier run can stand in for the topic, so empty text is refused only where there is no
    // source either.
    if (!text.trim() && !source) refuse('text', isReel ? 'موضوع ریلز را بنویسید.' : 'موضوع یا توضیح پست را بنویسید.')
    // Without a duration a reel gets 30 seconds. The default is written back into the settings
    // below, so the brief states it; for captions it is neither checked nor added.
    const { duration = 30 } = settings
    if (isReel && (duration < durationLimits.min || duration > durationLimits.max)) {
      refuse('duration', `مدت ریلز باید بین ${durationLimits.min} تا ${durationLimits.max} ثانیه باشد.`)
    }
    // Guests have no brand, and the id "none" turns it off for customers. A customer who sends no
    // id still goes through brands.chosen, with undefined.
    const brand = owner.customer && brandId !== 'none' ? brands.chosen(owner.customer, brandId) : undefined
    const brief = {
      request: text.trim(),
      source,
      settings: {
        ...settings,
        ...(isReel && { duration }),
        // The form comes with Persian, which also says nothing.
        language: settings.language === 'fa' ? undefined : settings.language,
      },
      brand,
      edits: [],
    }
    return {
      stages: [{ key: 'writing', label: isReel ? 'در حال نوشتن صحنه‌ها' : 'در حال نوشتن کپشن', seconds: 2 }],
      credits: 3,
      async finish(run) {
        // Both writers take the same arguments and return the same fields, which is what lets one
        // finish serve both tools. A problem ends the run before posts.add, so a failed text
        // leaves no post behind.
        const { problem, content, claims, hooks } = await (isReel ? writeFilm : writeCaption)(model, brief)
        if (problem) return failedRun(problem)
        // Claims found while writing become the first remarks. Posts.read later replaces the
        // remarks as a whole, not field by field.
        const post = posts.add(content, {
          owner,
          tool: slug,
          hooks,
          remarks: { ...noRemarks, claims },
          ...(brand && { brand: { id: brand.id, name: brand.name } }),
        })
        const others = isReel ? 'instagram_caption_generator' : 'reels_script_writer'
        return { ...resultOf(action, post), ...goesOnIn(run, others, 'ad_copy_generator') }
      },
    }
  }

  const change = (request: SocialInput, { owner }: ToolContext): RunPlan => {
    const { action } = request
    // Refuses a post that is still being written or has failed, before any credit is planned.
    const open = posts.findReady(owner, request.social_content_id ?? '')
    const { id, versions, hooks: known } = open
    // A copy of the number, whereas versions is the live object. If base is 3 and another change
    // makes it 4 before this one is done, the comparison in finish notices.
    const base = versions.number
    return {
      stages: [{ key: 'writing', label: stageLabels[action] ?? 'در حال نوشتن', seconds: 1 }],
      credits: 1,
      async finish() {
        const { content } = versions
        if (action === 'hooks') {
          const hooks = await otherHooks(model, content, {
            hooks: known,
            place: isReel ? 'the first sentence that is said' : 'the first line',
          })
          if (hooks.length === 0) return unchangedRun()
          // Looked up afresh because the post may have been removed during the wait. Hooks stand
          // beside the versions, so no version is added here.
          const post = posts.find(owner, id)
          post.hooks = hooks
          return resultOf(action, post)
        }
        // The reading is passed as a function, so only a fix asks for it; the other actions spare
        // that call to the model.
        const { label, next, alternatives } = await changeOf(model, request, content, () => posts.read(open))
        const post = posts.find(owner, id)
        // From here to versions.add nothing is awaited, so no other run can slip in a version
        // between check and change.
        if (versions.number !== base) return outdatedRun()
        // Compares by value, since a change may build a new object with the same texts. Equal
        // content adds no version.
        if (isDeepStrictEqual(next, content)) return unchangedRun()
        versions.add(next, { label })
        posts.touch(post)
        return resultOf(action, post, { alternatives })
      },
    }
  }

  return aiTool({
    ...texts,
    resultKind: 'social_content',
    guestRuns: 3,
    price: 'هر متن تازه 3 اعتبار، هر تغییر آن 1 اعتبار',
    definition: (isGuest) => socialDefinition(slug, placeholder, isGuest),
    input,
    start(request, context) {
      const isGuest = !context.owner.customer
      // Guests may only generate. This comes before the split below, so change can count on a
      // customer.
      if (isGuest && request.action !== 'generate') fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      refuseLong('text', request.text ?? '', maxChars(isGuest))
      return request.action === 'generate' ? write(request, context) : change(request, context)
    },
  })
}

interface Change {
  label: string
  next: PostContent
  /** Other invitations to choose from. */
  alternatives?: string[]
}

async function changeOf(
  model: LanguageModel,
  { action, target = '', notices = [] }: SocialInput,
  content: PostContent,
  read: () => Promise<Remarks>,
): Promise<Change> {
  if (action === 'hashtags') {
    return { label: 'هشتگ تازه', next: withPart(content, 'hashtags', await otherHashtags(model, content)) }
  }
  if (action === 'fix') {
    // Without notices every finding in the target part is mended; with notices only those named.
    const found = findingsIn(content, await read()).filter(
      ({ part, key }) => part === target && (notices.length === 0 || notices.includes(key)),
    )
    // A missing invitation can't be mended by taking words out. This case falls through to the end
    // and gets a new one, just as the cta action does.
    if (!found.some(({ key }) => key === 'cta-missing')) {
      const words = found.flatMap((finding) => finding.words ?? [])
      const left = await without(model, textsIn(content, target), words)
      // Runs after the words are out. Each mend works on the result of the one before, and a
      // finding without one passes the text on unchanged.
      const texts = mapped(left, (text) => found.reduce((rest, { mend }) => mend?.(rest) ?? rest, text))
      return { label: 'اصلاح پیشنهادی', next: withTextsIn(content, target, texts) }
    }
  }
  const [cta = '', ...alternatives] = await otherInvitations(model, content)
  // The first invitation goes into the post and the others are offered as alternatives. If none
  // came, the content is returned as it is, which change reports as unchanged.
  return { label: 'CTA تازه', next: cta ? withPart(content, 'cta', cta) : content, alternatives }
}

const stageLabels: Partial<Record<SocialInput['action'], string>> = {
  hooks: 'در حال نوشتن هوک‌های تازه',
  cta: 'در حال نوشتن CTA تازه',
  hashtags: 'در حال انتخاب هشتگ',
  fix: 'در حال اصلاح',
}
