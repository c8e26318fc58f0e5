import type { Locator } from 'playwright-core'

/**
 * A finger's tap on an element's place, whatever lies there now, at a time of the test's choosing (in seconds). It
 * rests there for so many milliseconds.
 */
export async function fingerOn(place: Locator) {
  const { x, y, width, height } = (await place.boundingBox())!
  const phone = await place.page().context().newCDPSession(place.page())
  const start = Date.now() / 1000
  return async (time: number, rest = 0) => {
    const touch = { timestamp: start + time, touchPoints: [{ x: x + width / 2, y: y + height / 2 }] }
    await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', ...touch })
    await new Promise((resolve) => setTimeout(resolve, rest))
    await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', ...touch, touchPoints: [] })
  }
}
