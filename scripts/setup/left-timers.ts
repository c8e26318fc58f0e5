/** What the present test file has started. */
const timers = new Set<unknown>()

const noted = <Start extends typeof setTimeout | typeof setInterval>(start: Start): Start =>
  new Proxy(start, {
    apply(_, self, args) {
      const timer = Reflect.apply(start, self, args)
      timers.add(timer)
      return timer
    },
  })

globalThis.setTimeout = noted(setTimeout)
globalThis.setInterval = noted(setInterval)

/** Otherwise they fire in the middle of a later file, and what they start there counts among its own. */
export function clearLeftTimers(): void {
  for (const timer of timers) clearTimeout(timer as NodeJS.Timeout)
  timers.clear()
}
