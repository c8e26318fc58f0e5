import type { Clock } from '#backend/core/clock.ts'
import type { Sound } from '#backend/sound/sound.ts'
import { speak } from '#backend/sound/speak.ts'
import { type Manner, voiceOf } from '../voices.ts'

interface Line {
  sound?: Promise<Sound>
  until: number
}

const keptHours = 24

/** Sentences that were spoken lately: in the same voice they cost nothing again. */
export class SpokenLines {
  readonly #lines = new Map<string, Line>()

  constructor(private readonly clock: Clock) {}

  has(text: string, manner: Manner): boolean {
    return (this.#lines.get(keyOf(text, manner))?.until ?? 0) > this.clock.now()
  }

  /** Counts as spoken from now on. */
  keep(text: string, manner: Manner): Line {
    const line = { ...this.#lines.get(keyOf(text, manner)), until: this.clock.now() + keptHours * 3_600_000 }
    this.#lines.set(keyOf(text, manner), line)
    return line
  }

  speak(text: string, manner: Manner): Promise<Sound> {
    const line = this.keep(text, manner)
    line.sound ??= speak(text, voiceOf(manner))
    return line.sound
  }
}

const keyOf = (text: string, { voice, style, speed }: Manner) => [voice.id, style, speed, text].join('\n')
