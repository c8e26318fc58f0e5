import { useEffect, useEffectEvent, useRef } from 'react'
import styles from './AttachmentViewer.module.css'
import { doubleTaps } from './double-tap.ts'
import { PictureZoom } from './picture-zoom.ts'

interface ZoomablePictureProps {
  source: string
  onZoomedChange: (isZoomed: boolean) => void
}

export function ZoomablePicture({ source, onZoomedChange }: ZoomablePictureProps) {
  const page = useRef<HTMLDivElement>(null)
  const tellZoomed = useEffectEvent(onZoomedChange)
  useEffect(() => followFingers(page.current!, (isZoomed) => tellZoomed(isZoomed)), [])
  return (
    <div ref={page} className={styles.zoom}>
      <img src={source} alt="" className={styles.picture} draggable={false} />
    </div>
  )
}

/** Moves the page's picture without drawing the view again. */
function followFingers(page: HTMLElement, onZoomedChange: (isZoomed: boolean) => void): () => void {
  const picture = page.firstElementChild as HTMLElement
  const zoom = new PictureZoom(() => ({ width: page.clientWidth, height: page.clientHeight }))
  const listeners = new AbortController()
  const options = { signal: listeners.signal }
  let wasZoomed = false
  const isDoubleTap = doubleTaps()

  const pointOf = (event: PointerEvent) => {
    const { left, top } = page.getBoundingClientRect()
    return { x: event.clientX - left, y: event.clientY - top }
  }
  const show = () => {
    const { scale, x, y } = zoom.transform
    picture.style.transform = `translate(${x}px, ${y}px) scale(${scale})`
    if (zoom.isZoomed !== wasZoomed) onZoomedChange((wasZoomed = zoom.isZoomed))
  }
  const lift = (event: PointerEvent) => zoom.lift(event.pointerId)

  page.addEventListener(
    'pointerdown',
    (event) => {
      const point = pointOf(event)
      zoom.press(event.pointerId, point)
      const isDouble = event.isPrimary && isDoubleTap(event)
      picture.dataset.settling = String(isDouble)
      if (!isDouble) return
      zoom.toggle(point)
      show()
    },
    options,
  )
  page.addEventListener(
    'pointermove',
    (event) => {
      zoom.move(event.pointerId, pointOf(event))
      show()
    },
    options,
  )
  for (const end of ['pointerup', 'pointercancel', 'pointerleave'] as const) page.addEventListener(end, lift, options)
  // Otherwise the browser takes the fingers for a scroll to the next picture.
  page.addEventListener(
    'touchmove',
    (event) => {
      if (event.cancelable && (event.touches.length > 1 || zoom.isZoomed)) event.preventDefault()
    },
    { ...options, passive: false },
  )
  return () => listeners.abort()
}
