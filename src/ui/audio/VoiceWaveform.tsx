/*
 * Draws the message as a waveform twice, a plain one below and a coloured one clipped at the
 * played fraction, and works as a slider. During a drag the fraction under the pointer replaces
 * the position of the player, and only the release calls `onSeek`. Arrow keys seek at once.
 * Positions and durations are in milliseconds, while drawing and dragging use fractions from 0 to
 * 1.
 */
import { type PointerEvent, useId, useState } from 'react'
import { clamp } from '#core/clamp.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatVoiceClock } from '#ui/format/clock.ts'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import styles from './VoiceWaveform.module.css'
import { type VoiceRecording, waveformLevels } from './voice-levels.ts'

interface VoiceWaveformProps {
  readonly recording: VoiceRecording
  readonly position: number
  readonly duration: number
  readonly onSeek: (position: number) => void
}

/**
 * Used for the box, both drawings and the path, which must agree.
 */
const height = 38
/** Screen readers press up and down. */
const keySteps = new Map([
  ['ArrowRight', 5000],
  ['ArrowUp', 5000],
  ['ArrowLeft', -5000],
  ['ArrowDown', -5000],
])

/** The whole message as a waveform that is tapped or dragged to seek. Time runs from left to right. */
export function VoiceWaveform({ recording, position, duration, onSeek }: VoiceWaveformProps) {
  const copyText = useCopyText()
  const { ref, width } = useElementSize()
  const gradient = useId()
  // Undefined means that nothing is dragged. The start of the message is 0, so check for undefined
  // and not for a falsy value.
  const [scrubbed, setScrubbed] = useState<number>()
  const played = scrubbed ?? (duration < 1 ? 0 : Math.min(position / duration, 1))

  const fractionAt = (event: PointerEvent<HTMLElement>) => {
    // Measured at the event, in the same viewport coordinates as `clientX`. With the left edge at
    // 20 and a width of 200, a pointer at 70 gives 0.25.
    const { left, width } = event.currentTarget.getBoundingClientRect()
    return clamp((event.clientX - left) / width, 0, 1)
  }
  // Turns the fraction into a time: 0.25 of 12000 seeks to 3000. A cancelled pointer skips this
  // and leaves the playback where it is.
  const end = () => {
    if (scrubbed === undefined) return
    setScrubbed(undefined)
    onSeek(scrubbed * duration)
  }

  // One bar for every 5 pixels, 40 on a width of 200. The minimum of 8 also covers a width of 0.
  const bars = waveformPath(waveformLevels(recording, Math.max(8, Math.floor(width / 5))), width)
  return (
    <div
      ref={ref}
      dir="ltr"
      className={styles.waveform}
      style={{ blockSize: height }}
      data-scrubbing={scrubbed !== undefined}
      role="slider"
      tabIndex={0}
      aria-label={copyText('موقعیت پخش')}
      aria-valuemin={0}
      aria-valuemax={Math.round(duration)}
      aria-valuenow={Math.round(played * duration)}
      aria-valuetext={`${formatVoiceClock(played * duration)} / ${formatVoiceClock(duration, { round: true })}`}
      onPointerDown={(event) => {
        // Keeps the moves and the release coming here when the pointer leaves the waveform.
        event.currentTarget.setPointerCapture(event.pointerId)
        setScrubbed(fractionAt(event))
      }}
      onPointerMove={(event) => scrubbed !== undefined && setScrubbed(fractionAt(event))}
      onPointerUp={end}
      onPointerCancel={() => setScrubbed(undefined)}
      onKeyDown={(event) => {
        const step = keySteps.get(event.key)
        // Other keys, such as Tab, keep their usual effect; the arrows handled below must not
        // scroll the page.
        if (step === undefined) return
        event.preventDefault()
        onSeek(clamp(position + step, 0, duration))
      }}
    >
      <svg aria-hidden width={width} height={height} className={styles.unplayed}>
        <path d={bars} />
      </svg>
      <div className={styles.played} style={{ clipPath: `inset(0 ${(1 - played) * 100}% 0 0)` }}>
        <svg aria-hidden width={width} height={height}>
          <linearGradient id={gradient} gradientUnits="userSpaceOnUse" x2={width}>
            <stop stopColor="var(--color-accent)" />
            <stop offset="1" stopColor="var(--color-info)" />
          </linearGradient>
          <path d={bars} stroke={`url(#${gradient})`} />
        </svg>
      </div>
      {played > 0 && played < 1 && <div className={styles.playhead} style={{ translate: `${played * width - 1}px` }} />}
    </div>
  )
}

/** Strokes 3 wide with round ends, one every 5. */
function waveformPath(levels: readonly number[], width: number): string {
  // Halves the leftover width to centre the row, then adds half a stroke. A width of 203 with 40
  // bars starts at 3.
  const start = (width - 5 * levels.length) / 2 + 1.5
  return levels
    .map((level, bar) => {
      // The round ends add 3 to the length, hence the subtraction: level 1 gives 35 and fills the
      // height of 38, level 0 gives 1.56.
      const length = Math.max(0.01, (0.88 * level + 0.12) * height - 3)
      return `M${start + 5 * bar},${(height - length) / 2}v${length}`
    })
    .join('')
}
