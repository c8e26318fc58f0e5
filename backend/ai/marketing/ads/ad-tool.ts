import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, misleadingRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import * as options from '../options.ts'
import { addsNothing, faultsIn, nothingToAdd } from '../posts/held-to-request.ts'
import type { AdContent, PostBrief } from '../posts/post-content.ts'
import { hookJson, postJson, textOf } from '../posts/post-json.ts'
import type { Post } from '../posts/posts.ts'
import { findShopGood } from '../products/shop-goods.ts'
import { type Stores, textAbout } from '../source-text.ts'
import type { Brief } from '../text/brief.ts'
import { isEnglish } from '../text/request-pieces.ts'
import { specAsFact } from '../text/specs.ts'
import { whyUnsure, whyUnwritable } from '../text/unwritable.ts'
import { adDefinition, maxChars } from './ad-definition.ts'
import { channels } from './channels.ts'
import { adHooks, claimCheckOf, rewriteAd, rewrites, withOtherAdCall, writeAd } from './written-ad.ts'

const input = {
  action: z.enum(['generate', 'rewrite', 'hooks', 'cta', 'translate', 'adapt']),
  text: z.string().min(1).optional(),
  product_ref: z.string().optional(),
  source_run: z.string().optional(),
  objective: keysOf(options.objectives).optional(),
  channel: keysOf(channels).optional(),
  tone: keysOf(options.tones).optional(),
  length: keysOf(options.lengths).optional(),
  language: keysOf(options.languages).optional(),
  audience: z.string().optional(),
  offer: z.string().optional(),
  offer_deadline: z.string().optional(),
  cta_style: keysOf(options.callTypes).optional(),
  must_include: z.array(z.string()).optional(),
  must_avoid: z.array(z.string()).optional(),
  social_content_id: z.string().optional(),
  style: keysOf(rewrites).optional(),
  target_language: keysOf(options.languages).optional(),
  target_channel: keysOf(channels).optional(),
}

type AdInput = z.output<z.ZodObject<typeof input>>

const hooksCount = 5

/** Writes ads for a channel, in several wordings, and changes them later. */
export function adTool({ guidance }: Backend, stores: Stores): AiTool {
  const { posts } = stores

  const resultOf = (action: string, post: Post): Json => {
    const content = post.versions.content as AdContent
    return {
      output: textOf(content),
      result: {
        action,
        social: postJson(post, guidance),
        claim_check: claimCheckOf(content),
        hooks: post.hooks.map(hookJson),
      },
    }
  }

  const write = (request: AdInput, { owner, earlier }: ToolContext): RunPlan => {
    const source = request.source_run ? earlier(request.source_run) : undefined
    const good = request.product_ref ? findShopGood(`catalog:${request.product_ref}`) : undefined
    if (request.product_ref && !good) refuse('product_ref', 'این محصول پیدا نشد.')
    const text = textAbout(request.text?.trim() ?? '', source, stores)
    const about = [good?.name, text, ...(good?.facts.map(specAsFact) ?? [])].filter(Boolean).join('\n')
    if (!about) refuse('text', 'بنویسید چه چیزی را می‌خواهید تبلیغ کنید.')
    const brief = briefOf(request, about)
    return {
      stages: [
        { key: 'writing', label: 'در حال نوشتن تبلیغ', seconds: 2 },
        { key: 'checking', label: 'در حال بررسی ادعاها', seconds: 1 },
      ],
      hasProgress: true,
      credits: 3,
      finish: (run) => {
        const content = writeAd(brief, request.channel ?? 'general')
        const reason =
          whyUnsure(brief) ?? whyNoAd(content) ?? (addsNothing(content) ? nothingToAdd(content) : undefined)
        if (reason) return failedRun(reason)
        const post = posts.add(content, { owner, tool: 'ad_copy_generator', hooks: adHooks(content, 3) })
        return { ...resultOf('generate', post), ...goesOnIn(run, 'instagram_caption_generator') }
      },
    }
  }

  const change = (request: AdInput, { owner }: ToolContext): RunPlan => {
    const { action } = request
    const { id, versions } = posts.findReady(owner, request.social_content_id ?? '')
    const base = versions.number
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن', seconds: 1 }],
      hasProgress: true,
      credits: 1,
      finish: (run) => {
        const post = posts.find(owner, id)
        const content = versions.content as AdContent
        if (versions.number !== base) return outdatedRun()
        if (action === 'hooks') {
          const attempt = content.brief.attempt + (post.hooks.length > 3 ? 2 : 1)
          post.hooks = adHooks({ ...content, brief: { ...content.brief, attempt } }, hooksCount)
        } else {
          const { label, next } = changeOf(request, content)
          if (!next) return failedRun('این کانال جایی برای دعوت به اقدام ندارد.')
          const reason = (action === 'translate' && whyUnwritable(next.brief)) || whyNoAd(next)
          if (reason) return failedRun(reason)
          if (isDeepStrictEqual(next.variants, content.variants)) return unchangedRun()
          versions.add(next, { label })
          // Lines in another language, or too long for the new channel, are no use.
          if (action === 'translate' || action === 'adapt') post.hooks = adHooks(next, 3)
        }
        posts.touch(post)
        return { ...resultOf(action, post), ...goesOnIn(run, 'instagram_caption_generator') }
      },
    }
  }

  return aiTool({
    slug: 'ad_copy_generator',
    name: 'متن تبلیغاتی',
    description: 'متن تبلیغاتی برای پیامک، بنر، تلگرام و اینستاگرام؛ هر کدام به اندازهٔ خودش.',
    summary: 'تبلیغ کوتاه برای پیامک، بنر و شبکه‌های اجتماعی',
    icon: 'megaphone',
    resultKind: 'ad_copy',
    guestRuns: 3,
    price: 'هر متن تازه 3 اعتبار، هر تغییر آن 1 اعتبار',
    definition: adDefinition,
    input,
    start(request, context) {
      const isGuest = !context.owner.customer
      if (isGuest && (request.action !== 'generate' || request.product_ref)) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      if ([...(request.text ?? '')].length > maxChars(isGuest)) refuse('text', 'متن از حد مجاز بلندتر است.')
      return request.action === 'generate' ? write(request, context) : change(request, context)
    },
  })
}

/** Why a text can't stand in its channel. */
function whyNoAd(content: AdContent): string | undefined {
  if (content.variants.length === 0) {
    return `این متن در «${labelOf(channels, content.channel)}» جا نمی‌شود. کوتاه‌ترش کنید یا کانال دیگری را انتخاب کنید.`
  }
  const faults = faultsIn(content)
  return faults.length > 0 ? String(misleadingRun(faults).output) : undefined
}

function changeOf(request: AdInput, content: AdContent): { label: string; next?: AdContent } {
  const { action, style, target_language: language, target_channel: channel } = request
  if (action === 'cta') return { label: 'CTA تازه', next: withOtherAdCall(content) }
  if (action === 'rewrite' && style) {
    return { label: labelOf(rewrites, style) ?? 'بازنویسی', next: rewriteAd(content, style) }
  }
  if (action === 'translate' && language) {
    const brief = { ...content.brief, language: language as Brief['language'] }
    return { label: labelOf(options.languages, language) ?? 'زبان دیگر', next: writeAd(brief, content.channel) }
  }
  if (action === 'adapt' && channel) {
    return { label: `برای ${labelOf(channels, channel)}`, next: writeAd(content.brief, channel) }
  }
  throw new ClientFault(`the action "${action}" lacks what it needs`)
}

function briefOf(request: AdInput, about: string): PostBrief {
  const { action, text, source_run, ...settings } = request
  return {
    request: about,
    audience: request.audience,
    objective: (request.objective ?? 'sales') as Brief['objective'],
    tone: (options.chosen(request.tone) ?? 'friendly') as Brief['tone'],
    language: (request.language ?? (isEnglish(about) ? 'en' : 'fa')) as Brief['language'],
    length: (options.chosen(request.length) ?? 'medium') as Brief['length'],
    call: options.chosen(request.cta_style) as Brief['call'],
    isAd: true,
    attempt: 0,
    strategy: 'none',
    customHashtags: [],
    keywords: [],
    hashtagLimit: 0,
    settings,
  }
}
