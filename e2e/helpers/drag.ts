import type { Page } from 'playwright-core'

/** Moves one finger from the middle of the page's upper part, or another height, down or up. */
export async function drag(page: Page, distance: number, start = 300) {
  const phone = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 195, y }] })
  await touch('touchStart', start)
  for (let step = 1; step <= 10; step++) await touch('touchMove', start + (distance * step) / 10)
  const addFinger = () =>
    phone.send('Input.dispatchTouchEvent', {
      type: 'touchStart',
      touchPoints: [
        { x: 195, y: start + distance },
        { x: 60, y: 500 },
      ],
    })
  return { letGo: () => touch('touchEnd'), addFinger }
}
