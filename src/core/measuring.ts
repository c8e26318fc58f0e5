import { flushSync } from 'react-dom'

/** Reads the size of something just drawn, and gives what passes it on. */
type Measure = () => () => void

let waiting: Measure[] = []
const holds = new Set<symbol>()

function measureAll() {
  if (holds.size > 0) return
  const due = waiting
  waiting = []
  const changes = due.map((measure) => measure())
  flushSync(() => {
    for (const change of changes) change()
  })
}

/**
 * Measures once React has drawn everything, and all at once: whoever measures has the browser lay out the page, and
 * one by one they would have it do so again and again.
 */
export function measureLater(measure: Measure) {
  if (waiting.push(measure) === 1) queueMicrotask(measureAll)
}

/** What is drawn out of sight is measured later. Returns what ends that, and measures. */
export function holdMeasuring(): () => void {
  const hold = Symbol()
  holds.add(hold)
  return () => {
    if (holds.delete(hold)) queueMicrotask(measureAll)
  }
}
