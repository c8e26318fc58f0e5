/*
 * Turns pointer and key input on the timeline into calls on `TrimState` and draws what comes back.
 * Pointer positions become fractions of the element's width, and the state turns those into
 * seconds. A gesture runs as `grab`, then `drag`, then `letGo` or `cancel`, and letting go moves
 * the video to the time the state returns. The strip, the handles and the bar above a long clip
 * each listen to the same state, so a change made through one shows in the others.
 */
import type { KeyboardEvent, PointerEvent } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { clipTimeText } from './clip-time.ts'
import styles from './TrimStrip.module.css'
import type { TrimState } from './trim-state.ts'
import type { Playhead } from './use-playhead.ts'

interface TrimStripProps {
  state: TrimState
  video: HTMLVideoElement | null
  playhead: Playhead
  disabled: boolean
}

/** Where the finger is, as a part of the width. Time runs from left to right. */
function placeOf({ currentTarget, clientX }: PointerEvent<HTMLElement>) {
  // With the left edge at 20 and a width of 360, a finger at 200 gives 0.5. A captured pointer can
  // leave the element, so the result may fall below 0 or above 1.
  const { left, width } = currentTarget.getBoundingClientRect()
  return { place: (clientX - left) / width, width }
}

/** The clip as a row of pictures, with the chosen part between two handles. */
export function TrimStrip({ state, video, playhead, disabled }: TrimStripProps) {
  const { part, windowStart, pictures } = useNotifierState(state)
  const { windowLength, isLong } = state.range
  // The way back from seconds to a fraction: in a window of 60 seconds from 76, second 106 lies at
  // 0.5. A part outside the window gives values outside 0 to 1.
  const share = (time: number) => (time - windowStart) / windowLength

  const grab = (event: PointerEvent<HTMLDivElement>) => {
    // A second finger would otherwise replace what the first one holds.
    if (disabled || !event.isPrimary) return
    // Keeps the moves and the release coming here after the finger has left the strip.
    event.currentTarget.setPointerCapture(event.pointerId)
    video?.pause()
    const { place, width } = placeOf(event)
    state.grab(place, width)
  }
  const letGo = () => {
    // Undefined means that nothing was held, as after a press while disabled. The test is against
    // undefined because 0 is a proper time.
    const time = state.letGo()
    if (video && time !== undefined) video.currentTime = time
  }
  return (
    <div dir="ltr" className={styles.timeline}>
      {isLong && <Overview state={state} />}
      <div
        className={styles.strip}
        style={{ '--start': share(part.start), '--end': share(part.end) }}
        data-testid="trim-timeline"
        onPointerDown={grab}
        onPointerMove={(event) => state.drag(placeOf(event).place)}
        onPointerUp={letGo}
        onPointerCancel={() => state.cancel()}
      >
        <div className={styles.pictures}>
          {Array.from({ length: 8 }, (_, index) => (
            <StillPicture key={index} picture={pictures[index]} />
          ))}
          <span className={`${styles.shade} ${styles.before}`} />
          <span className={`${styles.shade} ${styles.after}`} />
        </div>
        <div className={styles.window} data-testid="trim-window" />
        {playhead.isPlaying && (
          <span className={styles.playhead} style={{ '--place': share(playhead.time) }} data-testid="trim-playhead" />
        )}
        <Handle end="start" state={state} disabled={disabled} />
        <Handle end="end" state={state} disabled={disabled} />
      </div>
    </div>
  )
}

/** The picture is drawn already: it only needs its place. */
function StillPicture({ picture }: { picture: HTMLCanvasElement | undefined }) {
  // A new picture makes a new callback, so React runs it again, with null for the old one first.
  // The span has no children in JSX, so React leaves the canvas put into it alone.
  const place = (cell: HTMLSpanElement | null) => {
    if (picture) cell?.replaceChildren(picture)
  }
  return <span ref={place} />
}

/**
 * In seconds; a tenth is the finest step that the time text can show.
 */
const steps: Partial<Record<string, number>> = { ArrowLeft: -0.1, ArrowRight: 0.1, PageDown: -1, PageUp: 1 }

/**
 * Takes keys only: a press on it bubbles to the strip, where `grab` picks the end by distance.
 */
function Handle({ end, state, disabled }: { end: 'start' | 'end'; state: TrimState; disabled: boolean }) {
  const copyText = useCopyText()
  const { part } = useNotifierState(state)
  const nudge = (event: KeyboardEvent) => {
    const seconds = steps[event.key]
    if (seconds === undefined || disabled) return
    // Comes after the lookup, so that Tab and other keys keep their usual effect while the page
    // keys do not scroll.
    event.preventDefault()
    state.nudge(end, seconds)
  }
  return (
    <span
      role="slider"
      tabIndex={disabled ? -1 : 0}
      className={`${styles.handle} ${styles[end]}`}
      aria-label={copyText(end === 'start' ? 'شروع' : 'پایان')}
      aria-valuemin={0}
      aria-valuemax={state.range.duration}
      aria-valuenow={part[end]}
      aria-valuetext={clipTimeText(part[end])}
      aria-disabled={disabled}
      data-testid={`trim-handle-${end}`}
      onKeyDown={nudge}
    />
  )
}

/** The whole of a long clip: which part of it the strip below shows, and which one is chosen. */
function Overview({ state }: { state: TrimState }) {
  const { part, windowStart } = useNotifierState(state)
  const { duration, windowLength } = state.range
  // Measured against the whole clip, not the window: of 300 seconds, 240 to 300 gives 0.8 to 1.
  const bar = (start: number, end: number) => ({ '--start': start / duration, '--end': end / duration })
  // Moves the window and leaves the chosen part as it is. At 0.5 of 300 seconds it shows 120 to
  // 180.
  const look = (event: PointerEvent<HTMLDivElement>) => state.showAround(placeOf(event).place)
  return (
    <div
      className={styles.overview}
      data-testid="trim-overview"
      onPointerDown={(event) => {
        // The capture also marks the pointer as pressed: a mouse that merely hovers has none, and
        // its moves are ignored below.
        event.currentTarget.setPointerCapture(event.pointerId)
        look(event)
      }}
      onPointerMove={(event) => event.currentTarget.hasPointerCapture(event.pointerId) && look(event)}
    >
      <span className={styles.shown} style={bar(windowStart, windowStart + windowLength)} />
      <span className={styles.chosen} style={bar(part.start, part.end)} />
    </div>
  )
}
