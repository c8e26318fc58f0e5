import { useEffect, useEffectEvent } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { LoadAudio } from '#ui/audio/audio-player.ts'
import { useAudioPlayer } from '#ui/audio/use-audio-player.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, PlayIcon, StopIcon } from '#ui/icons.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './SampleButton.module.css'

interface SampleButtonProps {
  /** Fetches the file when it is first needed. */
  loadAudio: LoadAudio
  /** What a press does while nothing is heard. */
  label?: string
  stopLabel?: string
  /** Has the label beside the icon, not only for screen readers. */
  showsLabel?: boolean
  /** For `copyText`. */
  failureText?: string
  /** Something is heard. */
  onPlay?: () => void
  'data-testid'?: string
}

/** Plays a short sound in its place, such as a voice's sample in a list of voices. */
export function SampleButton({ loadAudio, showsLabel = false, onPlay, ...texts }: SampleButtonProps) {
  const copyText = useCopyText()
  const player = useAudioPlayer(loadAudio, { failureText: texts.failureText })
  const { isPlaying, isLoading, errorText } = useNotifierState(player)
  const tellPlaying = useEffectEvent(() => onPlay?.())
  useEffect(() => {
    if (isPlaying) tellPlaying()
  }, [isPlaying])
  useEffect(() => {
    if (errorText) showToast(errorText, 'danger')
  }, [errorText])

  const { label = copyText('پخش'), stopLabel = copyText('توقف') } = texts
  const shown = isPlaying ? stopLabel : label
  return (
    <button
      type="button"
      className={styles.button}
      title={showsLabel ? undefined : shown}
      aria-busy={isLoading}
      data-playing={isPlaying}
      data-testid={texts['data-testid']}
      onClick={() => void player.togglePlayback()}
    >
      <span className={styles.face}>
        {isLoading ? <Spinner size={16} stroke={2} /> : <Icon icon={isPlaying ? StopIcon : PlayIcon} size={16} />}
        {showsLabel && (
          <Text type="label-2" color="inherit">
            {shown}
          </Text>
        )}
      </span>
    </button>
  )
}
