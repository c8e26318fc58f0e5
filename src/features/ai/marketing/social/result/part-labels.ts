import type { ScenePart } from '../social-content.ts'

const partLabels = new Map([
  ['title', 'عنوان'],
  ['hook', 'هوک'],
  ['body', 'متن'],
  ['cta', 'CTA'],
  ['caption', 'کپشن پست'],
  ['hashtags', 'هشتگ‌ها'],
])

/** For `copyText`. */
export const socialPartLabel = (part: string): string => partLabels.get(part) ?? part

/** In the order in which a scene is told. */
export const scenePartLabels: readonly (readonly [part: ScenePart, label: string])[] = [
  ['visual', 'تصویر'],
  ['spokenText', 'گفتار'],
  ['onScreenText', 'متن روی تصویر'],
  ['notes', 'یادداشت'],
]
