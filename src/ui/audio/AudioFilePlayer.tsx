/*
 * Draws the play button, seek slider, clock and error of a player whose state lives in the
 * `AudioPlayer` it is given. Presses and seeks go to that player, and its notifier state comes
 * back as the next render. The one thing kept here is the slider's place during a drag.
 */
import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Slider } from '#ui/fields/Slider.tsx'
import { formatPlaybackClock } from '#ui/format/clock.ts'
import { Icon, PauseIcon, PlayIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AudioFilePlayer.module.css'
import type { AudioPlayer } from './audio-player.ts'

/** A compact player for one audio file; `useAudioPlayer` gives its player. */
export function AudioFilePlayer({ player }: { player: AudioPlayer }) {
  const copyText = useCopyText()
  const { isLoaded, isLoading, isPlaying, position, duration, errorText } = useNotifierState(player)
  // Undefined except during a drag. While set it hides the playing position, which would otherwise
  // pull the thumb away from the finger.
  const [dragged, setDragged] = useState<number>()
  // `??` lets a drag to 0 count. The position is held to the duration, so the clock can't run past
  // the end.
  const shown = dragged ?? Math.min(position, duration)

  // The player seeks once, on release, and not at each step of the drag. Clearing the value lets
  // the slider follow the player again.
  const release = (position: number) => {
    player.seekTo(position)
    setDragged(undefined)
  }

  // Until the duration is known the slider spans 0 to 1, rests at 0 and is disabled, so that its
  // range is never empty.
  return (
    <div className={styles.player} data-testid="speech-player">
      <button
        type="button"
        className={styles.play}
        data-loading={isLoading}
        data-testid="speech-play"
        aria-label={copyText(isPlaying ? 'توقف' : 'پخش')}
        aria-busy={isLoading}
        onClick={() => player.togglePlayback()}
      >
        {isLoading ? <Spinner stroke={2} /> : <Icon icon={isPlaying ? PauseIcon : PlayIcon} size={22} />}
      </button>
      <Slider
        data-testid="speech-seek"
        aria-label={copyText('موقعیت پخش')}
        valueText={formatPlaybackClock(shown)}
        min={0}
        max={duration || 1}
        value={duration > 0 ? shown : 0}
        disabled={!isLoaded || duration === 0}
        onChange={setDragged}
        onRelease={release}
      />
      <Text type="body-3" color="text-muted" dir="ltr" tabular className={styles.time} data-testid="speech-time">
        {formatPlaybackClock(shown)} / {formatPlaybackClock(duration)}
      </Text>
      {errorText && (
        <Text type="body-3" color="danger" role="alert" className={styles.error} data-testid="speech-player-error">
          {errorText}
        </Text>
      )}
    </div>
  )
}
