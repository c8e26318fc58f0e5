/*
 * Turns a request for an ad into a plan for a run. The start method turns away what guests may not
 * do and text that is too long, then hands "generate" to write and the other five actions to
 * change. Both return a plan with its price at once; the model is asked later, in the plan's
 * finish. There write stores a new post, while change adds a version to one that its owner already
 * has. Both answer through resultOf, so a client reads new and changed ads alike.
 */
import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import * as options from '../options.ts'
import { type AdContent, withPart } from '../posts/post-content.ts'
import { hookJson, postJson } from '../posts/post-json.ts'
import { fullText } from '../posts/post-text.ts'
import type { Post } from '../posts/posts.ts'
import { type Hook, otherHooks } from '../posts/written-hooks.ts'
import { otherInvitations } from '../posts/written-parts.ts'
import { findShopGood } from '../products/shop-goods.ts'
import { type Stores, sourceOf } from '../source-text.ts'
import { adDefinition, maxChars } from './ad-definition.ts'
import { channelOf, channels } from './channels.ts'
import { claimCheckOf, hookIn, rewriteAd, rewrites, writeAd } from './written-ad.ts'

/**
 * All but the action is optional here, since each action needs other fields. What is lacking shows
 * later: write refuses a request about nothing, and changeOf throws where a style, language or
 * channel is missing.
 */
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

/** Writes ads for a channel, in several wordings, and changes them later. */
export function adTool({ guidance, model }: Backend, stores: Stores): AiTool {
  const { posts } = stores

  // Reads the content that the post's versions hold now, so change may call it only after it has
  // added the new version.
  const resultOf = (action: string, post: Post): Json => {
    const content = post.versions.content as AdContent
    return {
      output: fullText(content),
      result: {
        action,
        social: postJson(post, guidance),
        // Nobody has looked for any while no model is connected.
        claim_check: model.name ? claimCheckOf(content) : null,
        hooks: post.hooks.map(hookJson),
      },
    }
  }

  const write = (request: AdInput, { owner, earlier }: ToolContext): RunPlan => {
    // Whatever isn't taken out by name here lands in settings and is kept in the brief. A new
    // input field that is no setting has to be named on this line.
    const { action, text = '', product_ref: ref, source_run: from, ...settings } = request
    const source = from ? sourceOf(earlier(from), stores) : undefined
    // A product that isn't found is refused while the plan is made, before any model is asked. The
    // reference "apple-gift-card" is looked up as "catalog:apple-gift-card".
    const good = ref ? (findShopGood(`catalog:${ref}`) ?? refuse('product_ref', 'این محصول پیدا نشد.')) : undefined
    // Joins the product's name, the customer's text and the product's facts, one below the other,
    // and drops what is empty. A product alone is therefore enough to write about.
    const about = [good?.name, text.trim(), ...(good?.facts ?? [])].filter(Boolean).join('\n')
    // Text of spaces passes the schema's min(1) but is trimmed to nothing above, so it is refused
    // here unless an earlier run serves as the source.
    if (!about && !source) refuse('text', 'بنویسید چه چیزی را می‌خواهید تبلیغ کنید.')
    // The 3 credits here and the 1 credit in change are also written out in the tool's price text
    // below; they have to be changed together.
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن تبلیغ', seconds: 2 }],
      hasProgress: true,
      credits: 3,
      async finish(run) {
        const { problem, content, hooks } = await writeAd(model, { request: about, source, settings, edits: [] })
        // Leaves before posts.add, so an ad that the model found a problem with is not stored.
        if (problem) return failedRun(problem)
        const post = posts.add(content, { owner, tool: 'ad_copy_generator', hooks })
        return { ...resultOf(action, post), ...goesOnIn(run, 'instagram_caption_generator') }
      },
    }
  }

  const change = (request: AdInput, { owner }: ToolContext): RunPlan => {
    const { action } = request
    const { id, versions, hooks: known } = posts.findReady(owner, request.social_content_id ?? '')
    // Remembers which version the change starts from. If this is 1 and an edit makes it 2 while
    // the model is writing, finish gives up the result, so that it doesn't cover the newer edit.
    const base = versions.number
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن', seconds: 1 }],
      hasProgress: true,
      credits: 1,
      async finish(run) {
        const content = versions.content as AdContent
        const { channel } = content
        // A text message and a push notification have no "cta" part. Leaving here saves asking the
        // model for an invitation that has no place to stand.
        if (action === 'cta' && !channelOf(channel).parts.includes('cta')) {
          return failedRun('این کانال جایی برای دعوت به اقدام ندارد.')
        }
        const isOnlyHooks = action === 'hooks'
        // For "hooks" the ad's text is handed on as it is and just the list of hooks is new. Those
        // known already go along with the place and the room that this channel has for a hook.
        const { problem, label, next, hooks }: Change = isOnlyHooks
          ? { label: '', next: content, hooks: await otherHooks(model, content, { hooks: known, ...hookIn(channel) }) }
          : await changeOf(model, request, content)
        if (problem) return failedRun(problem)
        const post = posts.find(owner, id)
        // Must stay after the wait for the model and before versions.add; checked any earlier, it
        // would miss edits made in the meantime.
        if (versions.number !== base) return outdatedRun()
        // Compares the wordings alone. A rewrite also puts its tone or length into the brief, so
        // comparing the whole content could take the same text for a new one.
        const isUnchanged = isOnlyHooks ? hooks?.length === 0 : isDeepStrictEqual(next.variants, content.variants)
        if (isUnchanged) return unchangedRun()
        versions.add(next, { label })
        // Translating and adapting bring hooks of their own. A rewrite or a new invitation brings
        // none, and the post keeps those it has.
        if (hooks) post.hooks = hooks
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
      // Guests may generate from their own text but not from a product, which agrees with the
      // features that adDefinition shows them.
      if (isGuest && (request.action !== 'generate' || request.product_ref)) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      // A missing text counts as empty and passes here; whether the request may go without one is
      // decided in write.
      refuseLong('text', request.text ?? '', maxChars(isGuest))
      return request.action === 'generate' ? write(request, context) : change(request, context)
    },
  })
}

/**
 * What a change comes to. A problem outranks the rest: finish looks at it first and then stores
 * neither the text nor the hooks.
 */
interface Change {
  problem?: string | null
  label: string
  next: AdContent
  /** Where those before fit no longer. */
  hooks?: Hook[]
}

/**
 * Each branch runs only if the field it needs is there, and a request that fits none falls through
 * to the throw at the end. As finish calls this, that fault comes up while the run is carried out,
 * not when it is started.
 */
async function changeOf(model: LanguageModel, request: AdInput, content: AdContent): Promise<Change> {
  const { action, style, target_language: language, target_channel: channel } = request
  if (action === 'cta') {
    // Takes the first invitation offered. If there is none, the same content goes back and finish
    // reports the run as unchanged. The limit is 18 characters on a website banner and undefined
    // on the other channels with this part.
    const [cta = ''] = await otherInvitations(model, content, channelOf(content.channel).limits.cta)
    return { label: 'CTA تازه', next: cta ? (withPart(content, 'cta', cta) as AdContent) : content }
  }
  if (action === 'rewrite' && style) {
    return { label: labelOf(rewrites, style) ?? 'بازنویسی', next: await rewriteAd(model, content, style) }
  }
  // Writes all three wordings again from the stored brief with one setting replaced, and passes
  // the present content so that the ad goes on telling the same. Adapting to "push_notification"
  // sets settings.channel, from which writeAd takes the new parts and limits.
  const anew = async (label: string, settings: object): Promise<Change> => {
    const brief = { ...content.brief, settings: { ...content.brief.settings, ...settings } }
    const { problem, content: next, hooks } = await writeAd(model, brief, content)
    return { problem, label, next, hooks }
  }
  if (action === 'translate' && language) return anew(labelOf(options.languages, language) ?? 'زبان دیگر', { language })
  if (action === 'adapt' && channel) return anew(`برای ${labelOf(channels, channel)}`, { channel })
  throw new ClientFault(`the action "${action}" lacks what it needs`)
}
