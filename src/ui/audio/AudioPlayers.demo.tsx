import { Column } from '#ui/layout/Column.tsx'
import { AudioFilePlayer } from './AudioFilePlayer.tsx'
import { useAudioPlayer } from './use-audio-player.ts'
import { VoiceMessagePlayer } from './VoiceMessagePlayer.tsx'
import type { VoiceRecording } from './voice-levels.ts'

export const title = 'Audio players'

const seconds = 12
const loudness = (second: number) => Math.abs(Math.sin(second * 2.1) * Math.cos(second * 0.7)) ** 0.6

const voice: VoiceRecording = {
  durationMs: seconds * 1000,
  levelsRate: 20,
  levels: Array.from({ length: seconds * 20 }, (_, index) => Math.round(255 * loudness(index / 20))),
}

/** A humming as loud as the levels say, as a WAV file. */
async function hum(): Promise<Blob> {
  const rate = 8000
  const header = new DataView(new ArrayBuffer(44))
  const fields: [number, 'setUint32' | 'setUint16', number, boolean][] = [
    [0, 'setUint32', 0x52494646, false],
    [4, 'setUint32', 36 + rate * seconds, true],
    [8, 'setUint32', 0x57415645, false],
    [12, 'setUint32', 0x666d7420, false],
    [16, 'setUint32', 16, true],
    [20, 'setUint16', 1, true],
    [22, 'setUint16', 1, true],
    [24, 'setUint32', rate, true],
    [28, 'setUint32', rate, true],
    [32, 'setUint16', 1, true],
    [34, 'setUint16', 8, true],
    [36, 'setUint32', 0x64617461, false],
    [40, 'setUint32', rate * seconds, true],
  ]
  for (const [at, write, value, littleEndian] of fields) header[write](at, value, littleEndian)
  const samples = Uint8Array.from({ length: rate * seconds }, (_, index) => {
    const second = index / rate
    return 128 + 60 * loudness(second) * Math.sin(2 * Math.PI * 180 * second)
  })
  return new Blob([header, samples], { type: 'audio/wav' })
}

const missing = () => Promise.reject(new Error('no file'))

function FilePlayer({ load = hum, lengthHint }: { load?: () => Promise<Blob>; lengthHint?: number }) {
  return <AudioFilePlayer player={useAudioPlayer(load, { lengthHint })} />
}

export default function AudioPlayersDemo() {
  return (
    <Column gap={24}>
      <FilePlayer lengthHint={95_000} />
      <FilePlayer load={missing} />
      <VoiceMessagePlayer recording={voice} loadAudio={hum} />
      <VoiceMessagePlayer recording={{ durationMs: null, levels: [], levelsRate: 0 }} loadAudio={missing} />
    </Column>
  )
}
