/*
 * Puts together the card of a voice message: dancing bars, play button, waveform, clock and speed.
 * It keeps no playback state of its own. Each control calls the shared player, whose notifier
 * renders the card again with the new position, speed or error. The bars get the player itself,
 * because they read the position on each frame rather than on each render.
 */
import { useRef } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatVoiceClock } from '#ui/format/clock.ts'
import { MicrophoneIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { LoadAudio } from './audio-player.ts'
import { IconLabel } from './IconLabel.tsx'
import { useAudioPlayer } from './use-audio-player.ts'
import { VoiceLevelBars } from './VoiceLevelBars.tsx'
import styles from './VoiceMessagePlayer.module.css'
import { VoicePlayButton } from './VoicePlayButton.tsx'
import { VoiceWaveform } from './VoiceWaveform.tsx'
import type { VoiceRecording } from './voice-levels.ts'

interface VoiceMessagePlayerProps {
  /**
   * Feeds the bars, the waveform and the length hint. Its duration may be null and its levels
   * empty.
   */
  readonly recording: VoiceRecording
  /** Tells it from the other messages that the same view may show. */
  readonly clip?: string
  /** Fetches the file when it is first needed. */
  readonly loadAudio: LoadAudio
}

export function VoiceMessagePlayer({ recording, clip, loadAudio }: VoiceMessagePlayerProps) {
  const copyText = useCopyText()
  // The bars write `--level` on this element. It has to enclose the play button too, since custom
  // properties are inherited only downwards.
  const card = useRef<HTMLDivElement>(null)
  // The duration of the recording goes in as a hint, so a length can be known before the file is
  // fetched.
  const player = useAudioPlayer(loadAudio, {
    clip,
    lengthHint: recording.durationMs,
    failureText: 'پخش پیام صوتی ممکن نشد. دوباره تلاش کنید.',
  })
  // Position and duration share one unit, and the ring takes their quotient: 3000 of 12000 gives
  // 0.25. A duration below 1 counts as no progress, which avoids dividing by zero, and the cap at
  // 1 holds the ring when the position runs past the stated length.
  const { isPlaying, isLoading, position, duration, speed, errorText } = useNotifierState(player)

  return (
    <div ref={card} className={styles.card}>
      <div className={styles.stage}>
        <VoiceLevelBars player={player} recording={recording} card={card} />
        <div className={styles.labels}>
          <IconLabel icon={MicrophoneIcon} text={copyText('پیام صوتی')} />
          <div className={styles.playing} data-shown={isPlaying}>
            <IconLabel isActive text={copyText('در حال پخش')} />
          </div>
        </div>
        {errorText && (
          <div role="alert" className={styles.error}>
            {errorText}
          </div>
        )}
      </div>
      <Row gap={8}>
        <VoicePlayButton
          isPlaying={isPlaying}
          isLoading={isLoading}
          progress={duration < 1 ? 0 : Math.min(position / duration, 1)}
          onPress={() => player.togglePlayback()}
        />
        <div className={styles.track}>
          <VoiceWaveform
            recording={recording}
            position={position}
            duration={duration}
            onSeek={(target) => player.seekTo(target)}
          />
          <Text type="label-3" dir="ltr" tabular color="text-muted">
            <Text inline type="label-3" weight={700} color="text-secondary">
              {formatVoiceClock(position)}
            </Text>
            {` / ${formatVoiceClock(duration, { round: true })}`}
          </Text>
        </div>
        <button
          type="button"
          dir="ltr"
          className={styles.speed}
          data-fast={speed > 1}
          aria-label={copyText('سرعت پخش')}
          aria-description={`${speed}×`}
          onClick={() => player.cycleSpeed()}
        >
          {speed}×
        </button>
      </Row>
    </div>
  )
}
