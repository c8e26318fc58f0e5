import { type AdParts, adParts } from '../ads/channels.ts'
import { type PostContent, partsOf, type ScriptContent, selectedVariant } from './post-content.ts'
import { timeScenes } from './scene-times.ts'

const joined = (texts: readonly (string | undefined)[], separator = '\n\n') =>
  texts.filter((text) => text?.trim()).join(separator)

const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`

function scriptText(script: ScriptContent): string {
  const { title, caption, hashtags, duration } = script
  const scenes = timeScenes(script.scenes, duration).scenes.map((scene) =>
    joined(
      [
        `صحنهٔ ${scene.order} (${clock(scene.start_time)}–${clock(scene.end_time)})`,
        scene.visual && `تصویر: ${scene.visual}`,
        scene.spoken_text && `گفتار: ${scene.spoken_text}`,
        scene.on_screen_text && `متن روی تصویر: ${scene.on_screen_text}`,
        scene.notes && `یادداشت: ${scene.notes}`,
      ],
      '\n',
    ),
  )
  const post = joined([caption, hashtags.join(' ')])
  return joined([title, ...scenes, post && `کپشن پست:\n${post}`])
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
