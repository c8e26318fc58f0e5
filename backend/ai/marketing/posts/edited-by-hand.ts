import { isPersian } from '#backend/core/plain-text.ts'
import type { AdParts } from '../text/ad.ts'
import { correctedText, correctionIn } from '../text/corrections.ts'
import { readRequest } from '../text/read-request.ts'
import { toldIn } from '../text/request-pieces.ts'
import { type PostContent, partsOf, withPart, withScene } from './post-content.ts'

/** What was asked for, with the corrections that a text made of it has got. What it is about stays. */
export function requestAfter(request: string, before: string, text: string): string {
  const correction = correctionIn(before, text)
  const next = correctedText(toldIn(request).text, correction)
  const subject = correction.apply(readRequest(request).subject)
  return next.includes(subject) ? next : [subject, next].join('\n')
}

/** All that readers are told, but for invitations: those are no facts. */
function withTexts(content: PostContent, change: (text: string) => string): PostContent {
  if (content.kind === 'caption') {
    const variants = content.variants.map((one) => ({ ...one, hook: change(one.hook), body: change(one.body) }))
    return { ...content, variants }
  }
  if (content.kind === 'ad') {
    const changed = ({ cta, ...parts }: AdParts): AdParts => ({
      ...Object.fromEntries(Object.entries(parts).map(([part, text]) => [part, change(text)])),
      ...(cta !== undefined && { cta }),
    })
    return { ...content, variants: content.variants.map((one) => ({ ...one, parts: changed(one.parts) })) }
  }
  const scenes = content.scenes.map((scene) => ({
    ...scene,
    spoken_text: change(scene.spoken_text),
    on_screen_text: change(scene.on_screen_text),
  }))
  const { title, hook, caption } = content
  return { ...content, scenes, title: change(title), hook: change(hook), caption: change(caption) }
}

/** What users correct somewhere, such as a price, holds for the whole post, and for all that is made from it. */
function corrected(content: PostContent, before: string, text: string): PostContent {
  const { request } = content.brief
  if (!before || isPersian(text) !== isPersian(request)) return content
  const next = withTexts(content, correctionIn(before, text).apply)
  return { ...next, brief: { ...next.brief, request: requestAfter(request, before, text) } }
}

/** A part as its user has edited it. */
export function editedByHand(content: PostContent, part: string, text: string): PostContent {
  if (part === 'hashtags') return withPart(content, part, text)
  if (part !== 'cta') return withPart(corrected(content, partsOf(content)[part] ?? '', text), part, text)
  const next = withPart(content, part, text)
  return { ...next, brief: { ...next.brief, customCall: text.trim() || undefined } }
}

type SceneTexts = Parameters<typeof withScene>[2]

export function sceneEditedByHand(content: PostContent, order: number, texts: SceneTexts): PostContent {
  const before = content.kind === 'reel' ? content.scenes[order - 1]?.spoken_text : undefined
  const { spoken_text: spoken } = texts
  return withScene(spoken && before ? corrected(content, before, spoken) : content, order, texts)
}
