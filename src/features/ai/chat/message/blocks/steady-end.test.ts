/*
 * Checks what the last block of a streaming reply looks like, through GrowingBlocks and not by
 * calling the function directly. The tables cover its side and its text; the last test feeds a
 * reply letter by letter.
 */
import { expect, test } from 'vitest'
import { GrowingBlocks } from './growing-blocks.ts'

/**
 * The side before is rtl, so an ltr result must come from the text itself.
 */
const lastOf = (text: string) => new GrowingBlocks().read(text, { streaming: true, directionBefore: 'rtl' }).at(-1)

test.each([
  ['TypeScript', 'rtl'],
  ['TypeScript یک زبان برنامه‌نویسی است که نوع‌ها را می‌شناسد', 'rtl'],
  ['TypeScript adds types to JavaScript, which finds mistakes', 'ltr'],
  ['An answer in English words that is long enough.\n\nسلام', 'rtl'],
  ['An answer in English words that is long enough.\n\n42', 'ltr'],
])('the growing %j stands on the side for %s', (text, direction) => {
  expect(lastOf(text)?.direction).toBe(direction)
})

// Where the newest block is only marks or an empty fence, the last one shown is the block above
// it.
test.each([
  ['سلام\n\n12.', 'سلام'],
  ['سلام\n\n--', 'سلام'],
  ['سلام\n\n```py', 'سلام'],
  ['```\na\n``', 'a'],
  ['$$\na\n$', 'a'],
  ['- a\n  ```\n  2**3', '- a\n  ```\n  2**3\n```'],
])('%j ends with %j until more is known', (text, shown) => {
  expect(lastOf(text)?.text).toBe(shown)
})

test('no block of a Persian reply changes its side while it grows, nor at its end', () => {
  const text =
    'Next.js و Blazor هر دو خوب‌اند.\n\n## Next.js\n\n- Server Components, Server Actions و مسیرها\n- Vercel\n- استقرار\n\nTypeScript یک زبان است'
  const growing = new GrowingBlocks()
  const sides = new Set<string>()
  // The extra round repeats the whole text with `streaming` off, since `slice` stops at the end.
  // This covers the change from growing to finished.
  for (let length = 1; length <= text.length + 1; length += 1) {
    const streaming = length <= text.length
    const blocks = growing.read(text.slice(0, length), { streaming, directionBefore: 'rtl' })
    for (const { direction } of blocks) sides.add(direction)
  }
  expect([...sides]).toEqual(['rtl'])
})
