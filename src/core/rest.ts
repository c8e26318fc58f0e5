import { appLifecycle } from '#platform/lifecycle.ts'

/** Waits, and in the background until the application is back in front; ends at once when `signal` does. */
export function rest(time: number, signal: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(wake, time)
    const stopListening = appLifecycle.listen((state) => {
      clearTimeout(timer)
      if (state === 'resumed') wake()
    })
    function wake() {
      if (appLifecycle.isPaused && !signal.aborted) return
      clearTimeout(timer)
      stopListening()
      signal.removeEventListener('abort', wake)
      resolve()
    }
    signal.addEventListener('abort', wake)
    if (signal.aborted) wake()
    else if (appLifecycle.isPaused) clearTimeout(timer)
  })
}
