/** Calls back on every frame with the milliseconds since the last one, as long as the element is on screen. */
export function runWhileVisible(element: Element, tick: (milliseconds: number) => void): () => void {
  let frame = 0
  let previous = 0
  const next = (now: number) => {
    // After a pause the movement goes on where it stood.
    tick(Math.min(now - previous, 50))
    previous = now
    frame = requestAnimationFrame(next)
  }
  const sight = new IntersectionObserver((entries) => {
    cancelAnimationFrame(frame)
    if (!entries.at(-1)!.isIntersecting) return
    previous = performance.now()
    frame = requestAnimationFrame(next)
  })
  sight.observe(element)
  return () => {
    sight.disconnect()
    cancelAnimationFrame(frame)
  }
}
