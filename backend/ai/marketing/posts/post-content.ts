import { refuse } from '#backend/core/answers.ts'
import type { AdPart, AdParts } from '../text/ad.ts'
import type { Brief } from '../text/brief.ts'
import { composeCaption, invitationsFor, requestOf, type WrittenCaption } from '../text/caption.ts'
import { filmOf } from '../text/film.ts'
import { asHashtag, type HashtagStrategy, hashtagsFor, maxHashtags } from '../text/hashtags.ts'
import { type CameraMode, composeScript, type Scene, timeScenes, type WrittenScript } from '../text/script.ts'

export interface PostBrief extends Brief {
  strategy: HashtagStrategy
  customHashtags: readonly string[]
  keywords: readonly string[]
  /** What the brand allows. */
  hashtagLimit: number
  /** The choices of the form, for the history. */
  settings: Record<string, unknown>
}

interface Labelled {
  key: string
  label: string
}

interface Tagged {
  hashtags: string[]
  keywords: string[]
}

interface CaptionContent {
  kind: 'caption'
  brief: PostBrief
  variants: (WrittenCaption & Tagged & Labelled)[]
  selected: string
}

export interface ScriptContent extends Omit<WrittenScript, 'scenes'>, Tagged {
  kind: 'reel'
  brief: PostBrief
  scenes: Scene[]
  /** Seconds. */
  duration: number
  isExample: boolean
}

export interface AdContent {
  kind: 'ad'
  brief: PostBrief
  channel: string
  variants: (Labelled & { parts: AdParts })[]
  selected: string
}

/** What one version of a post, a script or an ad holds. */
export type PostContent = CaptionContent | ScriptContent | AdContent

const variantLabels = ['پیشنهاد اول', 'پیشنهاد دوم', 'کوتاه']

const hashtagsOf = (brief: PostBrief, kind: PostContent['kind']): string[] =>
  hashtagsFor(brief, kind === 'reel' ? filmOf(brief).request : requestOf(brief), {
    strategy: brief.strategy,
    custom: brief.customHashtags,
    keywords: brief.keywords,
  }).slice(0, brief.strategy === 'custom' ? maxHashtags : brief.hashtagLimit)

export function writeCaption(brief: PostBrief): CaptionContent {
  const tagged = { hashtags: hashtagsOf(brief, 'caption'), keywords: [...brief.keywords] }
  const variants = variantLabels.map((label, index) => {
    const length = label === 'کوتاه' ? 'short' : brief.length
    return { key: `v${index + 1}`, label, ...composeCaption({ ...brief, length }, index), ...tagged }
  })
  // Some news can be told in one way only.
  const others = variants.filter(
    (one, index) => variants.findIndex(({ hook, body }) => hook === one.hook && body === one.body) === index,
  )
  return { kind: 'caption', brief, variants: others, selected: 'v1' }
}

interface ScriptOptions {
  duration: number
  camera: CameraMode
  isExample: boolean
}

export const writeScript = (brief: PostBrief, { camera, ...options }: ScriptOptions): ScriptContent => ({
  kind: 'reel',
  brief,
  ...composeScript(brief, camera, options.duration),
  ...options,
  hashtags: hashtagsOf(brief, 'reel'),
  keywords: [...brief.keywords],
})

/** In the order in which an ad is read. */
export const fullAdText = (parts: AdParts, order: readonly AdPart[]): string =>
  order.flatMap((part) => parts[part] ?? []).join('\n\n')

export const selectedVariant = <Variant extends Labelled>({
  variants,
  selected,
}: {
  variants: Variant[]
  selected: string
}) => variants.find(({ key }) => key === selected) ?? variants[0]!

const captionText = ({ hook, body, cta, hashtags }: WrittenCaption & Tagged) =>
  [hook, body, cta, hashtags.join(' ')].filter((part) => part.trim()).join('\n\n')

const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`

function scriptText(script: ScriptContent): string {
  const { title, cta, caption, hashtags, duration } = script
  const scenes = timeScenes(script.scenes, duration).scenes.map((scene) =>
    [
      `صحنهٔ ${scene.order} (${clock(scene.start_time)}–${clock(scene.end_time)})`,
      scene.visual && `تصویر: ${scene.visual}`,
      scene.spoken_text && `گفتار: ${scene.spoken_text}`,
      scene.on_screen_text && `متن روی تصویر: ${scene.on_screen_text}`,
      scene.notes && `یادداشت: ${scene.notes}`,
    ]
      .filter(Boolean)
      .join('\n'),
  )
  const post = [caption || cta, hashtags.join(' ')].filter(Boolean).join('\n\n')
  return [title, ...scenes, post && `کپشن پست:\n${post}`].filter(Boolean).join('\n\n')
}

/** As one copies it. */
export function fullText(content: PostContent, adOrder: readonly AdPart[] = []): string {
  if (content.kind === 'reel') return scriptText(content)
  if (content.kind === 'caption') return captionText(selectedVariant(content))
  return fullAdText(selectedVariant(content).parts, adOrder)
}

/** The texts of a post by the names of its parts; a script's "body" is all that is said in it. */
export function partsOf(content: PostContent): Record<string, string> {
  if (content.kind === 'ad') return { ...selectedVariant(content).parts }
  const { hook, cta, hashtags, ...rest } = content.kind === 'caption' ? selectedVariant(content) : content
  const common = { hook, cta, hashtags: hashtags.join(' ') }
  if ('body' in rest) return { ...common, body: rest.body }
  return {
    ...common,
    title: rest.title,
    caption: rest.caption,
    body: rest.scenes.map((one) => one.spoken_text).join('\n'),
  }
}

function readHashtags(text: string): string[] {
  const tags = text.split(/[\s,،]+/).filter((tag) => /[\p{L}\p{N}]/u.test(tag))
  if (tags.length > maxHashtags) refuse('value', `حداکثر ${maxHashtags} هشتگ بنویسید.`)
  return [...new Set(tags.map(asHashtag))]
}

const withVariant = <Content extends CaptionContent | AdContent>(content: Content, change: object): Content => {
  const { key } = selectedVariant<Labelled>(content)
  return { ...content, variants: content.variants.map((one) => (one.key === key ? { ...one, ...change } : one)) }
}

/** What is said at the beginning, and at the end, of a script stands there twice. */
function withSpoken(script: ScriptContent, part: 'hook' | 'cta', text: string): ScriptContent {
  const index = part === 'hook' ? 0 : script.scenes.length - 1
  const bare = (said: string) => said.replace(/[.!؟?]$/, '')
  const scenes = script.scenes.map((scene, place) =>
    place === index && bare(scene.spoken_text) === bare(script[part])
      ? { ...scene, spoken_text: text, on_screen_text: bare(text) }
      : scene,
  )
  return { ...script, scenes, [part]: text }
}

/** A part in other words: the user's, or the writer's. */
export function withPart(content: PostContent, part: string, text: string): PostContent {
  if (!(part in partsOf(content)) && content.kind !== 'ad') refuse('part', 'این بخش پیدا نشد.')
  if (content.kind === 'ad') {
    if (!text.trim()) refuse('value', 'متن این بخش خالی است.')
    return withVariant(content, { parts: { ...selectedVariant(content).parts, [part]: text } })
  }
  const change = { [part]: part === 'hashtags' ? readHashtags(text) : text }
  if (content.kind === 'caption') return withVariant(content, change)
  if (part === 'hook' || part === 'cta') return withSpoken(content, part, text)
  return part === 'body' ? refuse('part', 'گفتار را در صحنه‌ها ویرایش کنید.') : { ...content, ...change }
}

/** Changes a part by a rule. What is said in a script is mended scene by scene; a scene with nothing left goes. */
export function withMended(content: PostContent, part: string, mend: (text: string) => string): PostContent {
  if (content.kind !== 'reel' || part !== 'body') return withPart(content, part, mend(partsOf(content)[part] ?? ''))
  const scenes = content.scenes
    .map((scene) => ({ ...scene, spoken_text: mend(scene.spoken_text), on_screen_text: mend(scene.on_screen_text) }))
    .filter((scene, index) => scene.spoken_text || scene.on_screen_text || !content.scenes[index]!.spoken_text)
  return { ...content, scenes, hook: mend(content.hook), cta: mend(content.cta) }
}

export function withScene(content: PostContent, order: number, texts: Partial<Scene>): PostContent {
  if (content.kind !== 'reel' || !content.scenes[order - 1]) refuse('scene', 'این صحنه پیدا نشد.')
  return {
    ...content,
    scenes: content.scenes.map((scene, index) => (index === order - 1 ? { ...scene, ...texts } : scene)),
  }
}

export function withSelected(content: PostContent, key: string): PostContent {
  if (content.kind === 'reel' || !content.variants.some((one) => one.key === key)) {
    refuse('variant', 'این پیشنهاد پیدا نشد.')
  }
  return { ...content, selected: key }
}

const again = (content: PostContent): PostBrief => ({ ...content.brief, attempt: content.brief.attempt + 1 })

export function withOtherCall(content: PostContent): PostContent {
  const brief = { ...again(content), customCall: undefined }
  const ways = invitationsFor(brief, requestOf(brief))
  const start = brief.attempt % ways.length
  const other = [...ways.slice(start), ...ways].find((way) => way !== partsOf(content).cta)
  return { ...withPart(content, 'cta', other ?? ways[0]!), brief }
}

export function withOtherHashtags(content: PostContent): PostContent {
  const brief = again(content)
  const strategy = brief.strategy === 'custom' || brief.strategy === 'none' ? 'niche' : brief.strategy
  const tags = hashtagsOf({ ...brief, strategy, hashtagLimit: maxHashtags }, content.kind)
  return { ...withPart(content, 'hashtags', tags.join(' ')), brief }
}
