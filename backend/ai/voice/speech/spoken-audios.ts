/*
 * Keeps the record of a spoken file from the start of its making until it expires or is deleted. A
 * record begins as `rendering`, gets its sound and turns `completed`, and ends as `expired`. It is
 * changed in place, never replaced, because results of runs hold the same object and show it
 * through `audioJson`.
 */
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import { findVoice } from '../voices.ts'

/**
 * The keys double as file endings, and `AudioFormat` is drawn from them: a new format starts here.
 */
export const audioTypes = { mp3: 'audio/mpeg', wav: 'audio/wav' }
export type AudioFormat = keyof typeof audioTypes

export interface SpokenAudio {
  id: string
  owner: Owner
  status: 'rendering' | 'completed' | 'expired'
  isPreview: boolean
  format: AudioFormat
  style: string | null
  voiceId: string
  title: string
  createdAt: string
  /** None where that isn't known any more. */
  run?: Run
  /**
   * Null while rendering; for a file that is made when played, the expected length until then.
   */
  durationMs: number | null
  scenes: object[]
  /** Only once it is completed. */
  file?: () => Promise<Uint8Array<ArrayBuffer>>
}

const keptDays = 30

/** Every file that was read aloud for somebody. */
export class SpokenAudios {
  readonly #all = new OwnedThings<SpokenAudio>('این فایل صوتی دیگر در دسترس نیست.')

  constructor(private readonly clock: Clock) {}

  /** One that is still being made. */
  add(about: Pick<SpokenAudio, 'owner' | 'isPreview' | 'format' | 'style' | 'voiceId' | 'title' | 'run'>) {
    return this.#all.add({
      id: newId('speech'),
      status: 'rendering',
      createdAt: this.clock.iso(),
      durationMs: null,
      scenes: [],
      ...about,
    })
  }

  /**
   * Works once per record: a second call finds it no longer rendering and changes nothing, so
   * there is one countdown to expiry.
   */
  complete(audio: SpokenAudio, made: Required<Pick<SpokenAudio, 'durationMs' | 'scenes' | 'file'>>): void {
    // Deleted while it was being made.
    if (audio.status !== 'rendering') return
    Object.assign(audio, made, { status: 'completed' })
    // Counted from completion, not creation: 30 × 86,400 = 2,592,000 seconds.
    this.clock.after(keptDays * 86_400, () => this.expire(audio))
  }

  /**
   * Lets go of the sound but leaves the record in its owner's list, where it shows as expired.
   */
  expire(audio: SpokenAudio): void {
    audio.status = 'expired'
    audio.file = undefined
  }

  of(owner: Owner): SpokenAudio[] {
    return this.#all.of(owner)
  }

  find(owner: Owner, id: string): SpokenAudio {
    return this.#all.find(owner, id)
  }

  /**
   * Expires it first, since a run's result may still hold the record and would otherwise go on
   * offering its address.
   */
  remove(audio: SpokenAudio): void {
    this.expire(audio)
    this.#all.remove(audio)
  }
}

const stageLabels = { rendering: 'در حال ساخت', completed: null, expired: 'مهلت نگهداری تمام شد' }

/**
 * The address is given while the file is completed and at no other time. The voice's name is
 * looked up on each call, as the record keeps just its id.
 */
export function audioJson(audio: SpokenAudio): Json {
  const { id, status, voiceId } = audio
  return {
    id,
    status,
    stage_label: stageLabels[status],
    preview: audio.isPreview,
    duration_ms: audio.durationMs,
    format: audio.format,
    style: audio.style,
    voice: { id: voiceId, name: findVoice(voiceId)?.name },
    segments: audio.scenes,
    urls: status === 'completed' ? { api: `/ai/audio/${id}/file` } : null,
    created_at: audio.createdAt,
    run_id: audio.run?.id ?? null,
    title: audio.title,
  }
}
