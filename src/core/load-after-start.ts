/** In milliseconds. A picture that never comes doesn't hold the rest back for ever. */
const [longestWait, pause] = [6000, 50]

let endFirstScreen = () => {}

const firstScreenEnded = new Promise<void>((resolve) => {
  endFirstScreen = resolve
})

/** Ends with the last of what loads after the first screen. */
let lastLoad: Promise<unknown> = firstScreenEnded

/** Begins what the first screen can do without, such as the code of what lies below it, once that is complete. */
export function afterFirstScreen<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = firstScreenEnded.then(task)
  lastLoad = Promise.allSettled([lastLoad, result])
  return result
}

const codeForLater: (() => Promise<unknown>)[] = []

/** Names code that the first screen does without, but a first tap should not have to wait for. */
export function loadAfterStart(load: () => Promise<unknown>) {
  codeForLater.push(load)
}

/** To be called once the first screen is drawn. */
export async function endStart() {
  await screenCompleted()
  endFirstScreen()
  await lastLoad
  await screenCompleted()
  // One by one: whatever the user does meanwhile has the processor and the network soon.
  for (const load of codeForLater) {
    await load().catch(() => {})
    await processorIdle()
  }
}

/** Waits until all of the screen is there and drawn, its pictures too. */
async function screenCompleted() {
  const end = performance.now() + longestWait
  while (isLoading() && performance.now() < end) await processorIdle()
  await processorIdle()
}

const isLoading = () =>
  document.querySelector('[data-awaited]') !== null || [...document.images].some(({ complete }) => !complete)

/** Waits for a moment in which the next frame is drawn and nothing else is to do. */
const processorIdle = () =>
  new Promise<void>((resolve) => {
    // Safari doesn't have it.
    const awaitIdle = () =>
      'requestIdleCallback' in globalThis
        ? requestIdleCallback(() => resolve(), { timeout: 1000 })
        : setTimeout(resolve)
    setTimeout(() => requestAnimationFrame(awaitIdle), pause)
  })
