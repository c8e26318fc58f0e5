/** A finger that stays this long holds the story. */
const holdAfter = 500
/** Further than this it moves on purpose. */
const slack = 12
/** How far back the speed of a swipe is measured, in milliseconds. */
const lately = 100

interface FingerReactions {
  onHold: (isHeld: boolean) => void
  /** Speeds in pixels a second, to the right and down. */
  onSwipe: (speed: { x: number; y: number }) => void
}

/** Tells long presses and swipes on a surface. What lies in it gets only the taps. Returns how to stop. */
export function followFinger(surface: HTMLElement, { onHold, onSwipe }: FingerReactions): () => void {
  let path: PointerEvent[] = []
  let timer: ReturnType<typeof setTimeout> | undefined
  let isHeld = false
  let isTap = true

  const release = () => {
    clearTimeout(timer)
    if (isHeld) onHold(false)
    isHeld = false
  }

  const onDown = (event: PointerEvent) => {
    if (!event.isPrimary) return
    release()
    path = [event]
    isTap = true
    timer = setTimeout(() => {
      isHeld = true
      isTap = false
      onHold(true)
    }, holdAfter)
  }

  const onMove = (event: PointerEvent) => {
    const [start] = path
    if (!event.isPrimary || !start) return
    path.push(event)
    if (Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY) < slack) return
    isTap = false
    if (!isHeld) clearTimeout(timer)
  }

  const onUp = (event: PointerEvent) => {
    if (!event.isPrimary || path.length === 0) return
    const isSwipe = !isTap && !isHeld
    const from = path.find(({ timeStamp }) => event.timeStamp - timeStamp < lately) ?? event
    const seconds = Math.max(event.timeStamp - from.timeStamp, 1) / 1000
    path = []
    release()
    if (isSwipe) {
      onSwipe({ x: (event.clientX - from.clientX) / seconds, y: (event.clientY - from.clientY) / seconds })
    }
  }

  const onCancel = () => {
    path = []
    release()
  }

  const onClick = (event: MouseEvent) => {
    // A key presses without any finger.
    if (!isTap && event.detail > 0) event.stopPropagation()
  }

  const stop = new AbortController()
  const { signal } = stop
  surface.addEventListener('pointerdown', onDown, { signal })
  surface.addEventListener('pointermove', onMove, { signal })
  surface.addEventListener('pointerup', onUp, { signal })
  surface.addEventListener('pointercancel', onCancel, { signal })
  surface.addEventListener('click', onClick, { signal, capture: true })
  surface.addEventListener('contextmenu', (event) => event.preventDefault(), { signal })
  return () => {
    stop.abort()
    clearTimeout(timer)
  }
}
