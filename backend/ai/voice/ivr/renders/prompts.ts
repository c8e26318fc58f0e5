import type { Owner } from '#backend/core/owner.ts'
import { mp3File } from '#backend/sound/mp3-file.ts'
import { atRate, joined, lengthMs, overMusic, type Sound, silence } from '#backend/sound/sound.ts'
import { telephoneFile, telephoneRate } from '#backend/sound/telephone.ts'
import { wavFile } from '#backend/sound/wav-file.ts'
import { isSpoken, readText } from '../../reading/read-text.ts'
import type { Pronunciations } from '../../speech/pronunciations.ts'
import { expectedMs } from '../../speech/speech-price.ts'
import type { Manner } from '../../voices.ts'
import { findSystem, gainRange, type Profile } from '../ivr-options.ts'
import type { OwnMusic } from '../music/own-music.ts'
import { trackSound } from '../music/tracks.ts'
import type { IvrSettings } from '../project-shape.ts'
import { mannerOf, type ProjectContent } from '../projects.ts'
import type { SpokenLines } from '../spoken-lines.ts'
import type { RenderFile } from './render.ts'

/** Seconds after a sentence, and for an empty line. */
const pauses = { sentence: 0.35, emptyLine: 0.9, repeat: 5 }
/** Who waits hears it again and again. */
const repeatsOf = (kind: string) => (kind === 'queue' ? 3 : null)

const packers: Record<Profile, (sound: Sound) => Uint8Array<ArrayBuffer> | Promise<Uint8Array<ArrayBuffer>>> = {
  mp3: (sound) => mp3File(sound),
  wav_hq: wavFile,
  wav_8k: (sound) => wavFile(atRate(sound, telephoneRate)),
  wav_alaw: (sound) => telephoneFile(sound, 'aLaw'),
  wav_ulaw: (sound) => telephoneFile(sound, 'muLaw'),
}

/** Turns messages into sound: sentence by sentence, over music. */
export class Prompts {
  constructor(
    private readonly lines: SpokenLines,
    private readonly pronunciations: Pronunciations,
    private readonly ownMusic: OwnMusic,
  ) {}

  /** The music under the voice; "missing" where the chosen one is gone. */
  musicOf(owner: Owner, { music }: IvrSettings): Sound | 'missing' | undefined {
    if (music?.mode === 'upload') return this.ownMusic.soundOf(owner, music.upload_id ?? '') ?? 'missing'
    if (music?.mode === 'library' && music.track) return trackSound(music.track) ?? 'missing'
    return undefined
  }

  /** How many sentences have to be spoken for it, and how many of them lately were. */
  count(owner: Owner, content: ProjectContent): { all: number; kept: number } {
    const sentences = new Set(
      messagesOf(content).flatMap(({ script }) => this.#linesOf(owner, script).filter(isSpoken)),
    )
    const kept = [...sentences].filter((line) => this.lines.has(line, mannerOf(content)))
    return { all: sentences.size, kept: kept.length }
  }

  /** For files that are only made when somebody plays them: their sentences count as spoken. */
  keep(owner: Owner, content: ProjectContent): void {
    for (const { script } of messagesOf(content)) {
      for (const line of this.#linesOf(owner, script)) if (isSpoken(line)) this.lines.keep(line, mannerOf(content))
    }
  }

  async speak(owner: Owner, script: string, manner: Manner, settings: IvrSettings, repeats = 1): Promise<Sound> {
    const parts: Sound[] = []
    for (const line of this.#linesOf(owner, script)) {
      if (isSpoken(line)) parts.push(await this.lines.speak(line, manner), silence(pauses.sentence))
      else parts.push(silence(pauses.emptyLine))
    }
    const once = joined(parts)
    const voice = joined(
      Array.from({ length: repeats }, (_, index) => (index === 0 ? [once] : [silence(pauses.repeat), once])).flat(),
    )
    const music = this.musicOf(owner, settings)
    if (!music || music === 'missing') return voice
    return overMusic(voice, music, settings.mix?.music_gain_db ?? gainRange.default)
  }

  /** What a build brings, as long as it is expected to be. */
  describe(content: ProjectContent): RenderFile[] {
    return messagesOf(content).flatMap(({ kind, title, script }, index) =>
      findSystem(content.settings.export?.system ?? 'general').profiles.map((profile) => {
        const number = String(index + 1).padStart(2, '0')
        return {
          key: `${profile}_${number}`,
          name: `${profile}/${number}-${kind}.${profile === 'mp3' ? 'mp3' : 'wav'}`,
          title,
          profile,
          durationMs: expectedLength(script, content, repeatsOf(kind) ?? 1),
          repeats: repeatsOf(kind),
        }
      }),
    )
  }

  /** Makes all files; their real lengths take the place of the expected ones. */
  async make(
    owner: Owner,
    content: ProjectContent,
    files: RenderFile[],
  ): Promise<Map<string, Uint8Array<ArrayBuffer>>> {
    const made = new Map<string, Uint8Array<ArrayBuffer>>()
    const perMessage = files.length / messagesOf(content).length
    for (const [index, { kind, script }] of messagesOf(content).entries()) {
      const sound = await this.speak(owner, script, mannerOf(content), content.settings, repeatsOf(kind) ?? 1)
      for (const file of files.slice(index * perMessage, (index + 1) * perMessage)) {
        made.set(file.name, await packers[file.profile](sound))
        file.durationMs = lengthMs(sound)
      }
    }
    return made
  }

  /** Each as voices read it; an empty line is a longer pause. */
  #linesOf(owner: Owner, script: string): string[] {
    const pronunciations = this.pronunciations.inUse(owner)
    return script
      .trim()
      .split('\n')
      .map((line) => readText(line.trim(), pronunciations).spoken)
  }
}

function expectedLength(script: string, { speed, settings }: ProjectContent, repeats: number): number {
  const once = expectedMs(script, speed) + script.split('\n').length * pauses.sentence * 1000
  const music = settings.music && settings.music.mode !== 'none' ? 2400 : 0
  return Math.round(once * repeats + (repeats - 1) * pauses.repeat * 1000 + music)
}

/** Those that are heard. */
export const messagesOf = ({ messages }: ProjectContent) =>
  messages.filter(({ enabled, script }) => enabled && isSpoken(script))
