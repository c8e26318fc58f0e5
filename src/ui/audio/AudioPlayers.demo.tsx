/*
 * Shows both players with a sound generated in memory and with one whose loading fails, so that
 * neither case needs a server. The last voice message also has no length and no levels, which is
 * the emptiest recording that the player has to draw.
 */
import { humming, hummingLevels } from '#backend/sound/humming.ts'
import { Column } from '#ui/layout/Column.tsx'
import { AudioFilePlayer } from './AudioFilePlayer.tsx'
import { useAudioPlayer } from './use-audio-player.ts'
import { VoiceMessagePlayer } from './VoiceMessagePlayer.tsx'
import type { VoiceRecording } from './voice-levels.ts'

export const title = 'Audio players'

/**
 * The sound, its levels and the stated duration all derive from this number, so they stay in step.
 */
const seconds = 12
const voice: VoiceRecording = { durationMs: seconds * 1000, levelsRate: 20, levels: hummingLevels(seconds) }
const hum = async () => new Blob([humming(seconds)], { type: 'audio/wav' })
const missing = () => Promise.reject(new Error('no file'))

/**
 * The first player is told 95 seconds for a sound generated for 12, which tells the hint and the
 * loaded length apart.
 */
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
