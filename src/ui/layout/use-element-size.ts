import { useState } from 'react'
import { measureLater } from '#core/measuring.ts'

/** The size of the element that gets the ref, known before it is first painted. */
export function useElementSize() {
  const [size, setSize] = useState({ width: 0, height: 0 })
  const ref = (element: HTMLElement | null) => {
    if (!element) return
    const measure = () => {
      const { offsetWidth: width, offsetHeight: height } = element
      return () =>
        setSize((before) => (before.width === width && before.height === height ? before : { width, height }))
    }
    measureLater(measure)
    const observer = new ResizeObserver(() => measure()())
    observer.observe(element)
    return () => observer.disconnect()
  }
  return { ...size, ref }
}
