/*
 * Keeps the music customers upload, and gives its sound to its owner for playing under messages.
 * An upload is checked, cut and converted once, when it is added.
 */
import { refuse } from '#backend/core/answers.ts'
import type { NamedFile } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readMp3 } from '#backend/sound/mp3-file.ts'
import { atRate, beginningOf, lengthMs, type Sound, voiceRate } from '#backend/sound/sound.ts'

interface Upload {
  id: string
  owner: Owner
  /** The application's idempotency key. */
  key: string
  name: string
  durationMs: number
  sound: Sound
}

export const uploadLimits = { formats: ['mp3'], max_mb: 20 }

/** More of a piece is never heard under a message. */
const keptSeconds = 60

/** Music that customers bring for their telephone. */
export class OwnMusic {
  readonly #all = new OwnedThings<Upload>()

  async add(owner: Owner, key: string, { name, content }: NamedFile): Promise<Upload> {
    // Looked up before anything is checked or decoded: a repeated key gives back the first upload,
    // whatever file comes with it.
    const known = this.#all.of(owner).find((upload) => upload.key === key)
    if (known) return known
    const { max_mb: most } = uploadLimits
    if (content.length > most * 1_048_576) refuse('file', `حجم فایل حداکثر ${most} مگابایت است.`)
    const sound = await readMp3(content)
    // One second or less counts as unreadable: at a rate of 44,100, 44,100 samples are refused and
    // 44,101 pass.
    if (sound.samples.length <= sound.rate) refuse('file', 'این فایل خوانده نشد؛ یک فایل MP3 سالم انتخاب کنید.')
    const kept = atRate(beginningOf(sound, Math.min(keptSeconds, lengthMs(sound) / 1000)), voiceRate)
    // The duration is that of the whole piece: 200 seconds are reported as 200,000 ms, though only
    // 60 seconds are kept.
    return this.#all.add({ id: newId('music'), owner, key, name, durationMs: lengthMs(sound), sound: kept })
  }

  soundOf(owner: Owner, id: string): Sound | undefined {
    return this.#all.get(owner, id)?.sound
  }
}
