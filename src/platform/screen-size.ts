/** The application's room on the screen, in pixels. */
let size = measure()

/** To ask the browser itself in the middle of drawing would have it lay out the whole page first. */
export const screenSize = () => size

function measure() {
  const { innerWidth: width = 0, innerHeight: height = 0 } = globalThis
  return { width, height }
}

globalThis.addEventListener?.('resize', () => {
  size = measure()
})
