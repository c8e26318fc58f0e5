import { useEffect, useEffectEvent, useState } from 'react'
import { playVideo } from '#ui/media/PlaySurface.tsx'
import type { ClipPart } from '../video-repository.ts'

export interface Playhead {
  /** In seconds of the clip. */
  readonly time: number
  readonly isPlaying: boolean
}

/** Where the preview stands, from picture to picture; it ends with the chosen part. */
export function usePlayhead(video: HTMLVideoElement | null, { start, end }: ClipPart): Playhead {
  const [playhead, setPlayhead] = useState<Playhead>({ time: start, isPlaying: false })
  const look = useEffectEvent((watched: HTMLVideoElement) => {
    if (!watched.paused && watched.currentTime >= end - 0.01) {
      watched.pause()
      watched.currentTime = end
    }
    setPlayhead({ time: watched.currentTime, isPlaying: !watched.paused })
  })
  useEffect(() => {
    if (!video) return
    let frame = 0
    const follow = () => {
      cancelAnimationFrame(frame)
      look(video)
      if (!video.paused) frame = requestAnimationFrame(follow)
    }
    // Out of sight there are no frames, but the clip plays on.
    const events = ['play', 'pause', 'seeking', 'timeupdate'] as const
    for (const event of events) video.addEventListener(event, follow)
    return () => {
      cancelAnimationFrame(frame)
      for (const event of events) video.removeEventListener(event, follow)
    }
  }, [video])
  // A clip that the phone can't play can still be cut.
  return video ? playhead : { time: start, isPlaying: false }
}

/** Plays the part, from where the preview stands if that lies in it. */
export function playPart(video: HTMLVideoElement, { start, end }: ClipPart, { fromStart = false } = {}) {
  const goesOn = !fromStart && video.currentTime >= start - 0.01 && video.currentTime < end - 0.05
  if (!goesOn) video.currentTime = start
  playVideo(video)
}
