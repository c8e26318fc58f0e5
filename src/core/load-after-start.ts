/** Until then home still loads the pictures of its first screen, and after that those further down. */
const [firstScreenTime, quietTime] = [400, 3000]

let endFirstScreen = () => {}
let end = () => {}

const firstScreenEnded = new Promise<void>((resolve) => {
  endFirstScreen = resolve
})

const startEnded = new Promise<void>((resolve) => {
  end = resolve
})

/** Loads the code of what lies below the first screen, as soon as that has had the network to itself. */
export const loadAfterFirstScreen = <Code>(load: () => Promise<Code>): Promise<Code> => firstScreenEnded.then(load)

/** Names code that the first screen does without, but a first tap should not have to wait for. */
export function loadAfterStart(load: () => Promise<unknown>) {
  startEnded.then(load).catch(() => {})
}

/** To be called once the first screen is drawn. */
export function endStart() {
  setTimeout(endFirstScreen, firstScreenTime)
  setTimeout(end, quietTime)
}
