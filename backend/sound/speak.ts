import { atPeak, type Sound, voiceRate } from './sound.ts'
import { doInWorker } from './worker/do-in-worker.ts'

export interface Voice {
  /** Its language and, after a plus, its variant: "fa", "fa+f3", "en-us+m2". */
  voice?: string
  /** From 0 to 99. */
  pitch?: number
  /** 2 is twice as fast. */
  speed?: number
}

/**
 * Reads a text aloud: Persian, or English with an English voice. A Persian one reads Latin words in English. Written
 * vowel signs count. Three minutes of speech take about a second.
 */
export async function speak(text: string, { voice = 'fa', pitch = 50, speed = 1 }: Voice = {}): Promise<Sound> {
  const samples = await doInWorker('speak', { text, voice, pitch, speed })
  return atPeak({ samples, rate: voiceRate }, 0.9)
}
