/*
 * Opens chat replies in a browser and checks what the reader gets. The first test clicks a demo
 * through its steps and counts the elements that have left the document. The second has the back
 * end hand out one prepared message and compares the pixel positions of its words, since their
 * order in the DOM does not tell how text of mixed direction is drawn.
 */
import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'
import { openDemo } from '../helpers/open-demo.ts'

test('a long reply stays in place while it grows, and all of it when it ends', async () => {
  const page = await openDemo('GrowingReply')
  const lost = await page.getByRole('button', { name: 'Next words' }).evaluate(async (button: HTMLButtonElement) => {
    const parts = () => [...document.querySelectorAll('article :is(p, li, tr, pre, [role="math"])')]
    const grow = async (steps: number) => {
      for (let step = 0; step < steps && !button.disabled; step += 1) {
        button.click()
        // Lets the microtasks queued by a click run before the next click.
        await Promise.resolve()
      }
    }
    const countLost = (seen: Element[]) => seen.filter((part) => !part.isConnected).length
    await grow(250)
    const half = parts()
    await grow(249)
    const all = parts()
    await grow(1)
    // The last three parts at the halfway point are left out, as the end of the text may still
    // change its form while words arrive. No part is spared at the end: `all` is taken after at
    // most 499 clicks, and the one click left has to disable the button.
    return { seen: half.length, early: countLost(half.slice(0, -3)), atEnd: countLost(all), isDone: button.disabled }
  })
  expect(lost).toEqual({ seen: expect.any(Number), early: 0, atEnd: 0, isDone: true })
  expect(lost.seen).toBeGreaterThan(30)
})

const mixedReply = `کارت 6037-9912-3456-7890 و موبایل ۰۹۱۲ ۳۴۵ ۶۷۸۹

بنی‌آدم اعضای یکدیگرند
که در آفرینش ز یک گوهرند

بهترین گوشی‌های امسال:

- Samsung Galaxy S24 Ultra: روشن‌ترین صفحه
- گوگل پیکسل با C++ و Kotlin
- Xperia

Telegram، WhatsApp، Signal و ایتا پیام‌رسان‌اند.

\`\`\`json
{ "نام": "سارا" }
\`\`\`

> نقل قولی که از همهٔ پهنای صفحه بهره می‌برد و چند سطر دارد تا بلند شود`

test('card numbers, poems, lists full of Latin names and code stand as they are read', async () => {
  const { page, backend } = await openApp({ path: '/ai', signedIn: true })
  const messages = [{ id: 'a', role: 'assistant', status: 'complete', sequence: 1, text: mixedReply }]
  const data = { conversation: { title: 'نمونه' }, messages }
  backend.script.add({ path: '/ai/conversations/sample/messages', data, times: 9 })
  await page.goto(new URL('/ai/chat/sample', page.url()).href)
  await page.getByText('پیام‌رسان‌اند').waitFor()
  const boxesOf = (...words: string[]) =>
    page.getByRole('article').evaluate((article, words) => {
      const boxOf = (word: string) => {
        const texts = document.createTreeWalker(article, NodeFilter.SHOW_TEXT)
        while (texts.nextNode()) {
          // Text nodes are searched one at a time, so a word split over two elements is not found
          // and throws below.
          const at = texts.currentNode.textContent!.indexOf(word)
          if (at < 0) continue
          const range = document.createRange()
          range.setStart(texts.currentNode, at)
          range.setEnd(texts.currentNode, at + word.length)
          const { left, right, top } = range.getBoundingClientRect()
          return { left: Math.round(left), right: Math.round(right), top: Math.round(top) }
        }
        throw new Error(`no ${word}`)
      }
      return words.map(boxOf)
    }, words)
  const fromLeft = async (...words: string[]) => {
    const lefts = (await boxesOf(...words)).map(({ left }) => left)
    // The lookup by index holds because toSorted leaves `words` as it is and the words differ.
    return words.toSorted((a, b) => lefts[words.indexOf(a)]! - lefts[words.indexOf(b)]!)
  }
  expect(await fromLeft('6037', '9912', '3456', '7890')).toEqual(['6037', '9912', '3456', '7890'])
  expect(await fromLeft('۰۹۱۲', '۳۴۵', '۶۷۸۹')).toEqual(['۰۹۱۲', '۳۴۵', '۶۷۸۹'])
  // In a right-to-left sentence the name written first stands furthest right, so from the left
  // they come in reverse.
  expect(await fromLeft('Telegram', 'WhatsApp', 'Signal')).toEqual(['Signal', 'WhatsApp', 'Telegram'])
  expect(await fromLeft('نام', 'سارا')).toEqual(['نام', 'سارا'])
  const [first, second] = await boxesOf('بنی‌آدم', 'که در')
  expect(second!.top).toBeGreaterThan(first!.top)
  expect(second!.right).toBe(first!.right)
  const items = await page
    .locator('article li')
    .evaluateAll((items) => items.map((item) => getComputedStyle(item).direction))
  // The first and last items begin with Latin letters, and still take the direction of the list.
  expect(items).toEqual(['rtl', 'rtl', 'rtl'])
  const quote = (await page.locator('blockquote').boundingBox())!
  expect(quote.width).toBe((await page.locator('article pre').boundingBox())!.width + 2)
})
