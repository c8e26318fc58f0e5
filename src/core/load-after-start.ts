const loads: (() => Promise<unknown>)[] = []

/** Names code that the first screen does without, but a first tap should not have to wait for. */
export function loadAfterStart(load: () => Promise<unknown>) {
  loads.push(load)
}

/** Until then home still loads pictures. */
const quietTime = 3000

/** To be called once the first screen is drawn. */
export function endStart() {
  setTimeout(() => {
    for (const load of loads) load().catch(() => {})
  }, quietTime)
}
