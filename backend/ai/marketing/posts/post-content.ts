import { refuse } from '#backend/core/answers.ts'
import type { AdParts } from '../ads/channels.ts'
import type { Brief, Edit } from '../brief.ts'
import { correctionOf } from '../corrected-figures.ts'
import { hashtagsIn, maxHashtags } from './hashtags.ts'

interface About {
  brief: Brief
  /** In a few words, for lists. */
  title: string
  /** None where it only tells something: nobody has to read "sales" above an obituary. */
  objective: string | null
}

interface Labelled {
  key: string
  label: string
}

interface Tagged {
  hashtags: string[]
  keywords: string[]
}

interface Wording {
  hook: string
  body: string
  /** Empty where readers are invited to nothing. */
  cta: string
}

export interface CaptionContent extends About {
  kind: 'caption'
  variants: (Wording & Tagged & Labelled)[]
  selected: string
}

export interface Scene {
  visual: string
  spoken_text: string
  on_screen_text: string
  notes: string
}

export interface ScriptContent extends About, Tagged {
  kind: 'reel'
  goal: string
  /** The first words are the hook, the last ones the invitation. */
  scenes: Scene[]
  bRoll: string[]
  caption: string
  /** Seconds. */
  duration: number
}

export interface AdContent extends About {
  kind: 'ad'
  channel: string
  variants: (Labelled & { parts: AdParts })[]
  selected: string
  /** What nobody can prove and what needs a permit, as its user has said it. */
  unproven: string[]
  restricted: string[]
}

/** What one version of a post, a script or an ad holds. */
export type PostContent = CaptionContent | ScriptContent | AdContent

export const selectedVariant = <Variant extends Labelled>({
  variants,
  selected,
}: {
  variants: Variant[]
  selected: string
}) => variants.find(({ key }) => key === selected) ?? variants[0]!

const isSilent = ({ scenes }: ScriptContent) => scenes.every((scene) => !scene.spoken_text)
const spokenAt = (script: ScriptContent, place: number) =>
  script.scenes.at(place)?.[isSilent(script) ? 'on_screen_text' : 'spoken_text'] ?? ''

/** The texts of a post by the names of its parts; a script's "body" is all that is said in it. */
export function partsOf(content: PostContent): Record<string, string> {
  if (content.kind === 'ad') return { ...selectedVariant(content).parts }
  if (content.kind === 'caption') {
    const { hook, body, cta, hashtags } = selectedVariant(content)
    return { hook, body, cta, hashtags: hashtags.join(' ') }
  }
  const { title, caption, hashtags, scenes } = content
  return {
    title,
    hook: spokenAt(content, 0),
    body: scenes.map((scene) => scene.spoken_text).join('\n'),
    cta: spokenAt(content, -1),
    caption,
    hashtags: hashtags.join(' '),
  }
}

function readHashtags(text: string): string[] {
  const tags = hashtagsIn(text)
  if (tags.length > maxHashtags) refuse('value', `حداکثر ${maxHashtags} هشتگ بنویسید.`)
  return tags
}

const withVariant = <Content extends CaptionContent | AdContent>(content: Content, change: object): Content => {
  const { key } = selectedVariant<Labelled>(content)
  return { ...content, variants: content.variants.map((one) => (one.key === key ? { ...one, ...change } : one)) }
}

/** A picture without words stays so, as long as somebody speaks. */
function withSpoken(script: ScriptContent, place: 0 | -1, text: string): ScriptContent {
  const scene = script.scenes.at(place)!
  const written = text.replace(/[.!؟?]$/, '')
  const changed = isSilent(script)
    ? { on_screen_text: written }
    : { spoken_text: text, on_screen_text: scene.on_screen_text && written }
  return { ...script, scenes: script.scenes.with(place, { ...scene, ...changed }) }
}

/** A part in other words: the user's, or the writer's. */
export function withPart(content: PostContent, part: string, text: string): PostContent {
  if (content.kind === 'ad') {
    if (!text.trim()) refuse('value', 'متن این بخش خالی است.')
    return withVariant(content, { parts: { ...selectedVariant(content).parts, [part]: text } })
  }
  if (!(part in partsOf(content))) refuse('part', 'این بخش پیدا نشد.')
  const change = { [part]: part === 'hashtags' ? readHashtags(text) : text }
  if (content.kind === 'caption') return withVariant(content, change)
  if (part === 'hook') return withSpoken(content, 0, text)
  if (part === 'cta') return withSpoken(content, -1, text)
  return part === 'body' ? refuse('part', 'گفتار را در صحنه‌ها ویرایش کنید.') : { ...content, ...change }
}

export function withScene(content: PostContent, order: number, texts: Partial<Scene>): PostContent {
  if (content.kind !== 'reel' || !content.scenes[order - 1]) refuse('scene', 'این صحنه پیدا نشد.')
  return { ...content, scenes: content.scenes.with(order - 1, { ...content.scenes[order - 1]!, ...texts }) }
}

const namesAt = (index: number) => ({ spoken: `scene_${index + 1}`, written: `scene_${index + 1}_on_screen` })

/** What a part consists of, by name: a script's "body" scene by scene. */
export function textsIn(content: PostContent, part: string): Record<string, string> {
  if (content.kind !== 'reel' || part !== 'body') return { [part]: partsOf(content)[part] ?? '' }
  return Object.fromEntries(
    content.scenes.flatMap(({ spoken_text, on_screen_text }, index) => {
      const { spoken, written } = namesAt(index)
      return [
        [spoken, spoken_text],
        [written, on_screen_text],
      ]
    }),
  )
}

/** Puts them back; a scene with nothing left to say goes. */
export function withTextsIn(content: PostContent, part: string, texts: Record<string, string>): PostContent {
  if (content.kind !== 'reel' || part !== 'body') return withPart(content, part, texts[part] ?? '')
  const scenes = content.scenes.flatMap((scene, index) => {
    const { spoken, written } = namesAt(index)
    const next = { ...scene, spoken_text: texts[spoken]!, on_screen_text: texts[written]! }
    return next.spoken_text || next.on_screen_text || !scene.spoken_text ? [next] : []
  })
  return { ...content, scenes }
}

export function withSelected(content: PostContent, key: string): PostContent {
  if (content.kind === 'reel' || !content.variants.some((one) => one.key === key)) {
    refuse('variant', 'این پیشنهاد پیدا نشد.')
  }
  return { ...content, selected: key }
}

export const mapped = <Texts extends object>(texts: Texts, change: (text: string) => string): Texts =>
  Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, change(text)])) as Texts

/** All that readers are told, in all wordings. */
function withTexts(content: PostContent, change: (text: string) => string): PostContent {
  if (content.kind === 'ad') {
    return { ...content, variants: content.variants.map((one) => ({ ...one, parts: mapped(one.parts, change) })) }
  }
  if (content.kind === 'caption') {
    const variants = content.variants.map((one) => ({
      ...one,
      ...mapped({ hook: one.hook, body: one.body, cta: one.cta }, change),
    }))
    return { ...content, variants }
  }
  const scenes = content.scenes.map((scene) => mapped(scene, change))
  return { ...content, scenes, ...mapped({ title: content.title, caption: content.caption }, change) }
}

/** As its user has made it by hand: a figure that is corrected there is so everywhere, and later texts hear of all of it. */
export function editedByHand(
  content: PostContent,
  edit: Edit,
  change: (content: PostContent) => PostContent,
): PostContent {
  const next = change(withTexts(content, correctionOf(edit)))
  return { ...next, brief: { ...next.brief, edits: [...next.brief.edits, edit] } }
}
