import { type RefObject, useLayoutEffect } from 'react'
import { afterNextFrame } from '#core/after-next-frame.ts'
import { holdMeasuring } from '#core/measuring.ts'

/** Lays out what React has just drawn out of sight, once the screen has had its next frame. */
export function useLayOut(box: RefObject<HTMLElement | null>, isDrawn: boolean, onLaidOut: (() => void) | undefined) {
  useLayoutEffect(() => {
    if (!isDrawn || !onLaidOut) return
    const measure = holdMeasuring()
    const cancel = afterNextFrame(() => {
      box.current!.lastElementChild?.getBoundingClientRect()
      measure()
      queueMicrotask(onLaidOut)
    })
    return () => {
      cancel()
      measure()
    }
  }, [box, isDrawn, onLaidOut])
}
