import { latinDigits } from '#backend/core/digits.ts'
import { beginningOf, joined, lengthMs, type Sound, silence } from '#backend/sound/sound.ts'
import { speak } from '#backend/sound/speak.ts'
import { hasPersian, isSpoken, type Pronunciation, readText } from '../reading/read-text.ts'
import { type Manner, voiceOf } from '../voices.ts'
import { expectedMs } from './speech-price.ts'

/** Seconds between two paragraphs. */
const pause = 0.45
const sceneTitle = /^صحنه(?:ٔ|‌ی|ی)?\s*([\d۰-۹]+)\s*[:.،–-]?\s*/

interface Scene {
  position: number
  scene: number
  start_ms: number
  end_ms: number
}

interface ReadingWishes extends Manner {
  pronunciations: readonly Pronunciation[]
  /** For paragraphs without any Persian. */
  language: 'fa' | 'en'
  /** No more than that is read. */
  maxSeconds?: number
}

/** The scenes of a text that nobody has read yet, about as long as they will be. */
export function expectedScenes(text: string, speed: number): Scene[] {
  const scenes: Scene[] = []
  let length = 0
  for (const paragraph of text.split(/\n+/)) {
    const title = sceneTitle.exec(paragraph)
    const start_ms = length
    length += expectedMs(paragraph.slice(title?.[0].length ?? 0), speed)
    if (title) scenes.push({ position: scenes.length, scene: Number(latinDigits(title[1]!)), start_ms, end_ms: length })
  }
  return scenes
}

/** Paragraphs that begin with "صحنهٔ ۱" are scenes; their titles are not read. */
export async function readAloud(text: string, wishes: ReadingWishes): Promise<{ sound: Sound; scenes: Scene[] }> {
  const { maxSeconds = Number.POSITIVE_INFINITY } = wishes
  const isEnglish = wishes.language === 'en' || (!hasPersian(text) && /[a-z]/i.test(text))
  const sounds: Sound[] = []
  const scenes: Scene[] = []
  let length = 0
  for (const paragraph of text.split(/\n+/)) {
    if (length >= maxSeconds * 1000) break
    const title = sceneTitle.exec(paragraph.trim())
    const written = paragraph.trim().slice(title?.[0].length ?? 0)
    const { spoken } = readText(written, wishes.pronunciations, isEnglish ? 'en' : 'fa')
    if (title) {
      const scene = Number(latinDigits(title[1]!))
      scenes.push({ position: scenes.length, scene, start_ms: length, end_ms: length })
    }
    if (!isSpoken(spoken)) continue
    const voice = voiceOf(wishes, isEnglish && !hasPersian(spoken) ? 'en' : 'fa')
    sounds.push(await speak(spoken, voice), silence(pause))
    length = sounds.reduce((sum, sound) => sum + lengthMs(sound), 0)
    if (scenes.length > 0) scenes.at(-1)!.end_ms = length
  }
  const sound = beginningOf(joined(sounds), Math.min(maxSeconds, length / 1000))
  const end = lengthMs(sound)
  return { sound, scenes: scenes.map((scene) => ({ ...scene, end_ms: Math.min(scene.end_ms, end) })) }
}
