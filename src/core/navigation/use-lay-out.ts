import { type RefObject, useEffectEvent, useLayoutEffect } from 'react'
import { afterNextFrame } from '#core/after-next-frame.ts'
import { holdMeasuring } from '#core/measuring.ts'

/** Lays out what React has just drawn out of sight, once the screen has had its next frame. */
export function useLayOut(box: RefObject<HTMLElement | null>, isDrawn: boolean, onLaidOut: () => void) {
  const pass = useEffectEvent(onLaidOut)
  useLayoutEffect(() => {
    if (!isDrawn) return
    let isAwaited = true
    const measure = holdMeasuring()
    const cancel = afterNextFrame(() => {
      box.current!.lastElementChild?.getBoundingClientRect()
      measure()
      queueMicrotask(() => isAwaited && pass())
    })
    return () => {
      isAwaited = false
      cancel()
      measure()
    }
  }, [box, isDrawn])
}
