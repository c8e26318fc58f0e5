/** Until then home still loads pictures. */
const quietTime = 3000

let end = () => {}

/** Completes once the first screen has had the network to itself. */
export const startEnded = new Promise<void>((resolve) => {
  end = resolve
})

/** Names code that the first screen does without, but a first tap should not have to wait for. */
export function loadAfterStart(load: () => Promise<unknown>) {
  startEnded.then(load).catch(() => {})
}

/** To be called once the first screen is drawn. */
export function endStart() {
  setTimeout(end, quietTime)
}
