/** How far the finger moves until letting go refreshes. */
const triggerDistance = 120

/** Whether everything that scrolls up and down under the finger is at its upper end. */
function isAtTop(target: Element | null, frame: Element): boolean {
  for (let element = target; element && element !== frame; element = element.parentElement) {
    const { scrollTop, scrollHeight, clientHeight } = element
    if (scrollTop > 0) return false
    // Conversations count from their end, upwards.
    const isFromEnd = getComputedStyle(element).flexDirection === 'column-reverse'
    if (isFromEnd && clientHeight - scrollTop < scrollHeight - 1) return false
  }
  return true
}

/**
 * Follows a finger that pulls the frame's content down from its upper end, and refreshes when it has gone far enough.
 * Shows it through `--pull` (1 is far enough) and `data-pull` ("pulling" or "refreshing"). Returns how to stop.
 */
export function followPull(frame: HTMLElement, refresh: () => Promise<unknown>): () => void {
  let start: Touch | undefined
  let pull = 0
  let finger = new AbortController()

  const show = (state: 'pulling' | 'refreshing' | undefined, share: number) => {
    pull = share
    frame.style.setProperty('--pull', String(share))
    if (state) frame.dataset.pull = state
    else delete frame.dataset.pull
  }

  const cancel = () => {
    start = undefined
    if (frame.dataset.pull === 'pulling') show(undefined, 0)
  }

  const onStart = (event: TouchEvent) => {
    cancel()
    const isReady = event.touches.length === 1 && frame.dataset.pull === undefined
    start = isReady && isAtTop(event.target as Element, frame) ? event.touches[0] : undefined
    if (start) followGone(event.target as HTMLElement)
  }

  /** What a finger touched gets all its events, also once something that has loaded took its place in the frame. */
  const followGone = (target: HTMLElement) => {
    finger.abort()
    finger = new AbortController()
    const { signal } = finger
    const whenGone = (react: (event: TouchEvent) => unknown) => (event: TouchEvent) => {
      if (!target.isConnected) react(event)
    }
    target.addEventListener('touchmove', whenGone(onMove), { passive: false, signal })
    target.addEventListener('touchend', whenGone(onEnd), { signal })
    target.addEventListener('touchcancel', whenGone(cancel), { signal })
  }

  const onMove = (event: TouchEvent) => {
    const touch = event.touches[0]
    if (!start || !touch) return
    const down = touch.clientY - start.clientY
    const isPull = pull > 0 || down > Math.abs(touch.clientX - start.clientX)
    // Once the browser scrolls, the movement is its own until the finger lifts.
    if (!isPull || !event.cancelable) return cancel()
    event.preventDefault()
    show('pulling', Math.min(Math.max(down, 1) / triggerDistance, 1.5))
  }

  const onEnd = async () => {
    if (!start || pull === 0) return
    start = undefined
    if (pull < 1) return show(undefined, 0)
    show('refreshing', 1)
    // What failed to load says so in its own place.
    await refresh().catch(() => {})
    show(undefined, 0)
  }

  const stop = new AbortController()
  const { signal } = stop
  frame.addEventListener('touchstart', onStart, { passive: true, signal })
  frame.addEventListener('touchmove', onMove, { passive: false, signal })
  frame.addEventListener('touchend', onEnd, { signal })
  frame.addEventListener('touchcancel', cancel, { signal })
  return () => {
    stop.abort()
    finger.abort()
  }
}
