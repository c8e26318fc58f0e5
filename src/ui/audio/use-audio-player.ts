import { useEffect } from 'react'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { audioPlaybackFactoryProvider } from './audio-playback.ts'
import { type AudioClip, AudioPlayer, type LoadAudio } from './audio-player.ts'

interface AudioPlayerSettings extends Omit<AudioClip, 'loadAudio'> {
  failureText?: string
}

/** A player of this view's own, to be shown by `AudioFilePlayer` and to be driven from around it. */
export function useAudioPlayer(
  loadAudio: LoadAudio,
  { clip, lengthHint, failureText = 'پخش این فایل ممکن نشد.' }: AudioPlayerSettings = {},
): AudioPlayer {
  const container = useContainer()
  const shown = { loadAudio, clip, lengthHint }
  const [, player] = useNotifier(
    () => new AudioPlayer({ ...shown, failureText, createPlayback: container.read(audioPlaybackFactoryProvider) }),
  )
  useEffect(() => player.show(shown))
  return player
}
