import { flushSync } from 'react-dom'

/** Reads the size of something just drawn, and gives what passes it on. */
type Measure = () => () => void

let waiting: Measure[] = []
const holds = new Set<symbol>()

function measureAll() {
  // What is drawn with the sizes may measure as well, and is painted in the same frame.
  while (waiting.length > 0 && holds.size === 0) {
    const due = waiting
    waiting = []
    const changes = due.map((measure) => measure())
    flushSync(() => {
      for (const change of changes) change()
    })
  }
}

/**
 * Measures at the beginning of the next frame, before it is painted, and all at once: whoever measures has the browser
 * lay out the page. Right after drawing it would hold the screen as long again, one by one again and again.
 */
export function measureLater(measure: Measure) {
  if (waiting.push(measure) === 1) requestAnimationFrame(measureAll)
}

/** What is drawn out of sight is measured later. Returns what ends that, and measures. */
export function holdMeasuring(): () => void {
  const hold = Symbol()
  holds.add(hold)
  return () => {
    if (holds.delete(hold)) queueMicrotask(measureAll)
  }
}
