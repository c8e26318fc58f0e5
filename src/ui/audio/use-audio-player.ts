import { useContainer, useNotifier } from '#core/state/react.ts'
import { audioPlaybackFactoryProvider } from './audio-playback.ts'
import { AudioPlayer, type LoadAudio } from './audio-player.ts'

/** A player of this view's own, to be shown by `AudioFilePlayer` and to be driven from around it. */
export function useAudioPlayer(
  loadAudio: LoadAudio,
  { lengthHint, failureText = 'پخش این فایل ممکن نشد.' }: { lengthHint?: number | null; failureText?: string } = {},
): AudioPlayer {
  const container = useContainer()
  const [, player] = useNotifier(
    () =>
      new AudioPlayer({
        loadAudio,
        lengthHint,
        failureText,
        createPlayback: container.read(audioPlaybackFactoryProvider),
      }),
  )
  return player
}
