/*
 * Draws the levels of a voice as one SVG path and rewrites its `d` attribute on animation frames,
 * without rendering again. The player gives the position, `BarMotion` turns it into the heights
 * shown, and `barsPath` turns those into a path. Each frame also writes the loudness to the card,
 * where the styles around the bars can use it.
 */
import { type RefObject, useEffect, useId, useRef } from 'react'
import { clamp } from '#core/clamp.ts'
import { useNotifierState } from '#core/state/react.ts'
import { isMotionReduced } from '#platform/reduced-motion.ts'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import type { AudioPlayer } from './audio-player.ts'
import styles from './VoiceLevelBars.module.css'
import { amplitudeAt, BarMotion, type VoiceRecording } from './voice-levels.ts'

interface VoiceLevelBarsProps {
  readonly player: AudioPlayer
  readonly recording: VoiceRecording
  /** Gets the loudness of this moment as `--level`, to glow with it. */
  readonly card: RefObject<HTMLElement | null>
}

/** Bars that dance with the voice. They move outside React, and only while something moves. */
export function VoiceLevelBars({ player, recording, card }: VoiceLevelBarsProps) {
  const { isPlaying } = useNotifierState(player)
  const { ref, width, height } = useElementSize()
  const path = useRef<SVGPathElement>(null)
  const bars = useRef<BarMotion>(null)
  const gradient = useId()

  useEffect(() => {
    // Kept across runs of the effect, so a pause or a new size carries on from the heights now
    // shown instead of starting over.
    bars.current ??= new BarMotion(recording)
    const { current: moving } = bars
    const draw = () => path.current?.setAttribute('d', barsPath(moving.shown, width, height))
    // Fits the path to the new size at once. With reduced motion it is the only drawing.
    draw()
    if (isMotionReduced()) return

    // Taken anew in each run, so the time spent paused doesn't count as one huge step.
    let previous = performance.now()
    const tick = (now: number) => {
      const position = isPlaying ? player.displayPosition() / 1000 : undefined
      const isMoving = moving.onLevelTick((now - previous) / 1000, position)
      previous = now
      draw()
      card.current?.style.setProperty('--level', String(position === undefined ? 0 : amplitudeAt(recording, position)))
      // After a pause the frames go on with no position until `BarMotion` reports that nothing
      // moves. The next change of `isPlaying` starts them again.
      if (isMoving) frame = requestAnimationFrame(tick)
    }
    let frame = requestAnimationFrame(tick)
    return () => cancelAnimationFrame(frame)
  }, [player, recording, card, isPlaying, width, height])

  return (
    <div ref={ref} className={styles.bars} data-playing={isPlaying}>
      <svg aria-hidden width={width} height={height}>
        <linearGradient id={gradient} gradientUnits="userSpaceOnUse" x2={width}>
          <stop stopColor="var(--color-info)" />
          <stop offset="0.5" stopColor="var(--color-accent)" />
          <stop offset="1" stopColor="var(--color-info)" />
        </linearGradient>
        <path ref={path} fill={`url(#${gradient})`} />
      </svg>
    </div>
  )
}

/** Each level as two bars, mirrored about the middle. */
function barsPath(levels: readonly number[], width: number, height: number): string {
  // Both halves share the width. With 20 levels on 320 pixels a step is 8, a bar 4.16 and the gap
  // 1.92, so the first pair starts at 161.92 and 153.92.
  const step = width / (2 * levels.length)
  const bar = clamp(0.52 * step, 2, 6)
  return levels
    .flatMap((level, index) => {
      // Never shorter than it is wide, because `roundBar` needs a side of at least 0. Silence
      // becomes a round dot.
      const length = Math.max(bar, level * (height - 14))
      const gap = (step - bar) / 2
      return [width / 2 + index * step + gap, width / 2 - (index + 1) * step + gap].map((x) =>
        roundBar(x, (height - length) / 2, bar, length),
      )
    })
    .join('')
}

/**
 * Two half circles joined by straight sides, with `x` and `y` at the top left corner of the box
 * around them.
 */
function roundBar(x: number, y: number, width: number, height: number): string {
  const radius = width / 2
  const side = height - width
  return `M${x},${y + radius}a${radius},${radius},0,0,1,${width},0v${side}a${radius},${radius},0,0,1,${-width},0z`
}
