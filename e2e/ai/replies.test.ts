import { expect, test } from 'vitest'
import { openDemo } from '../helpers/open-demo.ts'

test('a long reply stays in place while it grows, and all of it when it ends', async () => {
  const page = await openDemo('GrowingReply')
  const lost = await page.getByRole('button', { name: 'Next words' }).evaluate(async (button: HTMLButtonElement) => {
    const parts = () => [...document.querySelectorAll('article :is(p, li, tr, pre, [role="math"])')]
    const grow = async (steps: number) => {
      for (let step = 0; step < steps && !button.disabled; step += 1) {
        button.click()
        await Promise.resolve()
      }
    }
    const countLost = (seen: Element[]) => seen.filter((part) => !part.isConnected).length
    await grow(250)
    const half = parts()
    await grow(249)
    const all = parts()
    await grow(1)
    return { seen: half.length, early: countLost(half.slice(0, -3)), atEnd: countLost(all), isDone: button.disabled }
  })
  expect(lost).toEqual({ seen: expect.any(Number), early: 0, atEnd: 0, isDone: true })
  expect(lost.seen).toBeGreaterThan(30)
})
