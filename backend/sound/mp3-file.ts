import type { Sound } from './sound.ts'
import { doInWorker } from './worker/do-in-worker.ts'

/** Three minutes take some seconds. `bitRate` is in kilobits. */
export const mp3File = ({ samples, rate }: Sound, bitRate = 64): Promise<Uint8Array<ArrayBuffer>> =>
  doInWorker('packMp3', { samples, rate, bitRate })

/** The sound of an MP3 file, both channels as one; without any samples if it is none. */
export const readMp3 = (file: Uint8Array): Promise<Sound> => doInWorker('unpackMp3', { file })
