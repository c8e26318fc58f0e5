import { languageOf } from '#backend/ai/hub/languages.ts'
import { persianDigits } from '#backend/core/digits.ts'
import { type AdParts, adParts } from '../ads/channels.ts'
import { type PostContent, partsOf, type ScriptContent, selectedVariant } from './post-content.ts'
import { timeScenes } from './scene-times.ts'

const joined = (texts: readonly (string | undefined)[], separator = '\n\n') =>
  texts.filter((text) => text?.trim()).join(separator)

const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`

const scriptLabels = {
  fa: ['صحنهٔ', 'تصویر', 'گفتار', 'متن روی تصویر', 'یادداشت', 'کپشن پست'],
  en: ['Scene', 'Picture', 'Speech', 'Text on the picture', 'Note', 'Caption of the post'],
}

function scriptText(script: ScriptContent): string {
  const { title, caption, hashtags, duration } = script
  const language = languageOf(caption || title)
  const [scene, visual, spoken, written, notes, below] = scriptLabels[language]
  const numbered = (text: string) => (language === 'fa' ? persianDigits(text) : text)
  const scenes = timeScenes(script.scenes, duration).scenes.map((one) =>
    joined(
      [
        numbered(`${scene} ${one.order} (${clock(one.start_time)}–${clock(one.end_time)})`),
        one.visual && `${visual}: ${one.visual}`,
        one.spoken_text && `${spoken}: ${one.spoken_text}`,
        one.on_screen_text && `${written}: ${one.on_screen_text}`,
        one.notes && `${notes}: ${one.notes}`,
      ],
      '\n',
    ),
  )
  const post = joined([caption, hashtags.join(' ')])
  return joined([title, ...scenes, post && `${below}:\n${post}`])
}

/** In the order in which an ad is read. */
export const adText = (channel: string, parts: AdParts): string => joined(adParts(channel).map((part) => parts[part]))

/** As one copies it. */
export function fullText(content: PostContent): string {
  if (content.kind === 'reel') return scriptText(content)
  if (content.kind === 'ad') return adText(content.channel, selectedVariant(content).parts)
  const { hook, body, cta, hashtags } = partsOf(content)
  return joined([hook, body, cta, hashtags])
}
