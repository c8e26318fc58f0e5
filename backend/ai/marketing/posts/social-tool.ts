import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, misleadingRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { brandFor, voiceOf } from '../brand-voice.ts'
import * as options from '../options.ts'
import { type Stores, textAbout } from '../source-text.ts'
import type { Brief } from '../text/brief.ts'
import { hooksFor, otherInvitations } from '../text/caption.ts'
import { readFilmRequest } from '../text/film-request.ts'
import { type HashtagStrategy, maxHashtags } from '../text/hashtags.ts'
import { whyNoScript } from '../text/no-script.ts'
import { isEnglish } from '../text/request-pieces.ts'
import type { CameraMode } from '../text/script.ts'
import { whyUnsure } from '../text/unwritable.ts'
import { mended } from './findings.ts'
import { addsNothing, faultsIn, nothingToAdd } from './held-to-request.ts'
import {
  type PostBrief,
  type PostContent,
  partsOf,
  withOtherCall,
  withOtherHashtags,
  writeCaption,
  writeScript,
} from './post-content.ts'
import { postJson, textOf } from './post-json.ts'
import type { Post } from './posts.ts'
import { durationLimits, hooksCount, maxChars, type SocialTool, socialDefinition } from './social-definition.ts'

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

/** What a reader counts: a half-space is no character. */
const letters = new Intl.Segmenter('fa')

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
  const { guidance } = backend
  const { posts } = stores
  const isReel = slug === 'reels_script_writer'

  const resultOf = (action: string, post: Post, more: Json = {}): Json => ({
    output: textOf(post.versions.content),
    result: { action, social: postJson(post, guidance), ...more },
  })

  const write = (request: SocialInput, { owner, earlier }: ToolContext): RunPlan => {
    const source = request.source_run ? earlier(request.source_run) : undefined
    const text = textAbout(request.text?.trim() ?? '', source, stores)
    if (!text) refuse('text', isReel ? 'موضوع ریلز را بنویسید.' : 'موضوع یا توضیح پست را بنویسید.')
    // What is typed says more than what the form began with.
    const duration = (isReel && readFilmRequest(text).seconds) || (request.duration ?? 30)
    if (isReel && (duration < durationLimits.min || duration > durationLimits.max)) {
      refuse('duration', `مدت ریلز باید بین ${durationLimits.min} تا ${durationLimits.max} ثانیه باشد.`)
    }
    const brand = brandFor(owner, backend.brands, { id: request.brand_profile_id, request: text })
    const brief = briefOf(request, text, brand && voiceOf(brand, text))
    return {
      stages: [
        { key: 'writing', label: isReel ? 'در حال نوشتن صحنه‌ها' : 'در حال نوشتن کپشن', seconds: 2 },
        { key: 'checking', label: 'در حال مقایسه با حرف شما', seconds: 1 },
      ],
      credits: 3,
      finish: (run) => {
        const reason = isReel ? whyNoScript(brief, duration) : whyUnsure(brief)
        if (reason) return failedRun(reason)
        const content = isReel
          ? writeScript(brief, {
              duration,
              camera: (request.on_camera_mode ?? 'auto') as CameraMode,
              isExample: request.reel_type === 'experience',
            })
          : writeCaption(brief)
        if (addsNothing(content)) return failedRun(nothingToAdd(content))
        const faults = faultsIn(content)
        if (faults.length > 0) return misleadingRun(faults)
        const post = posts.add(content, {
          owner,
          tool: slug,
          hooks: hooksFor(brief, hooksCount),
          ...(brand && { brand: { id: brand.id, name: brand.name } }),
        })
        const others = isReel ? 'instagram_caption_generator' : 'reels_script_writer'
        return { ...resultOf('generate', post), ...goesOnIn(run, others, 'ad_copy_generator') }
      },
    }
  }

  const change = (request: SocialInput, { owner }: ToolContext): RunPlan => {
    const { action } = request
    const { id, versions } = posts.findReady(owner, request.social_content_id ?? '')
    const base = versions.number
    return {
      stages: [{ key: 'writing', label: stageLabels[action] ?? 'در حال نوشتن', seconds: 1 }],
      credits: 1,
      finish: () => {
        const post = posts.find(owner, id)
        const { content } = versions
        if (action === 'hooks') {
          // Where the ones that are shown end, the next ones begin.
          const attempt = content.brief.attempt + 1
          const next = hooksFor({ ...content.brief, attempt }, hooksCount)
          const isKnown = next[0]?.text === post.hooks[0]?.text
          const hooks = isKnown ? hooksFor({ ...content.brief, attempt: attempt + 1 }, hooksCount) : next
          const known = post.hooks.map(({ text }) => text)
          if (hooks.every(({ text }) => known.includes(text)))
            return failedRun('برای این متن هوک دیگری نداریم؛ می‌توانید هوک را خودتان ویرایش کنید.')
          post.hooks = hooks
          return resultOf(action, post)
        }
        if (versions.number !== base) return outdatedRun()
        const { label, next } = changeOf(request, content)
        if (isDeepStrictEqual({ ...next, brief: content.brief }, content)) return unchangedRun()
        versions.add(next, { label })
        posts.touch(post)
        const { cta = '' } = partsOf(versions.content)
        return resultOf(action, post, action === 'cta' ? { alternatives: otherInvitations(content.brief, cta) } : {})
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
      if (isGuest && request.action !== 'generate') fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      if ([...letters.segment(request.text ?? '')].length > maxChars(isGuest))
        refuse('text', 'متن از حد مجاز بلندتر است.')
      return request.action === 'generate' ? write(request, context) : change(request, context)
    },
  })
}

function changeOf({ action, target = '', notices = [] }: SocialInput, content: PostContent) {
  if (action === 'cta') return { label: 'CTA تازه', next: withOtherCall(content) }
  if (action === 'hashtags') return { label: 'هشتگ تازه', next: withOtherHashtags(content) }
  return { label: 'اصلاح پیشنهادی', next: mended(content, target, notices) }
}

const stageLabels: Partial<Record<SocialInput['action'], string>> = {
  hooks: 'در حال نوشتن هوک‌های تازه',
  cta: 'در حال نوشتن CTA تازه',
  hashtags: 'در حال انتخاب هشتگ',
  fix: 'در حال اصلاح',
}

/** "به ارسال فوری اشاره کن" adds something to say; how the text should be is chosen in the form. */
const saidIn = (instruction: string): string =>
  /(?:^|[\s،])(?:به )?([^،.\n]+?) (?:هم )?(?:اشاره|ذکر) کن/u.exec(instruction)?.[1] ??
  /(?:بگو|بنویس)(?:ید)?(?: که)? (.+)/u.exec(instruction)?.[1] ??
  ''

function briefOf(request: SocialInput, text: string, voice: ReturnType<typeof voiceOf> | undefined): PostBrief {
  const { cta_style: call, custom_cta: customCall, hashtag_strategy: strategy = 'niche', audience } = request
  const { action, text: _, source_run, brand_profile_id, ...settings } = request
  return {
    request: [text, saidIn(request.instruction ?? '')].filter(Boolean).join('\n'),
    audience: audience?.trim() || voice?.audience || undefined,
    objective: (request.objective ?? 'sales') as Brief['objective'],
    tone: (options.chosen(request.tone) as Brief['tone'] | undefined) ?? voice?.tone ?? 'friendly',
    language: isEnglish(text) ? 'en' : ((request.language ?? 'fa') as Brief['language']),
    length:
      request.caption_type === 'story' ? 'short' : ((options.chosen(request.length) ?? 'medium') as Brief['length']),
    call: call === 'custom' ? undefined : (options.chosen(call) as Brief['call']),
    customCall: call === 'custom' ? customCall?.trim() || undefined : undefined,
    voice,
    attempt: 0,
    strategy: strategy as HashtagStrategy,
    customHashtags: request.custom_hashtags ?? [],
    keywords: request.keywords ?? [],
    hashtagLimit: voice?.hashtagLimit ?? maxHashtags,
    settings,
  }
}
