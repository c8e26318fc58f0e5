/*
 * Turns a video element into React state by taking a whole new snapshot whenever one of the listed
 * events fires.
 */
import { useEffect, useState } from 'react'

interface VideoState {
  /** All in seconds. */
  readonly position: number
  readonly duration: number
  readonly buffered: number
  readonly isMuted: boolean
  readonly speed: number
}

const events = ['timeupdate', 'seeking', 'durationchange', 'progress', 'volumechange', 'ratechange'] as const

/**
 * A duration of NaN (nothing loaded yet) or Infinity (a live stream) becomes 0. Buffered is the
 * end of the last range; asking an empty list for it would throw.
 */
function stateOf(video: HTMLVideoElement): VideoState {
  const { currentTime, duration, buffered, muted, playbackRate } = video
  return {
    position: currentTime,
    duration: Number.isFinite(duration) ? duration : 0,
    buffered: buffered.length > 0 ? buffered.end(buffered.length - 1) : 0,
    isMuted: muted,
    speed: playbackRate,
  }
}

export function useVideoState(video: HTMLVideoElement): VideoState {
  const [state, setState] = useState(() => stateOf(video))
  useEffect(() => {
    const look = () => setState(stateOf(video))
    // Catches what changed before the listeners were there, and a swapped element.
    look()
    for (const event of events) video.addEventListener(event, look)
    return () => {
      for (const event of events) video.removeEventListener(event, look)
    }
  }, [video])
  return state
}
