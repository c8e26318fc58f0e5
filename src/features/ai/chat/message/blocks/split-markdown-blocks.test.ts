/*
 * Pins down how a message falls into blocks: their kinds, texts and sides, first for whole texts
 * and then for growing ones. Two broader tests follow the tables. One bounds the time spent on
 * very long lines, the other builds pseudo-random texts and compares reading step by step with
 * reading anew.
 */
import { isDeepStrictEqual } from 'node:util'
import { expect, test } from 'vitest'
import { GrowingBlocks } from './growing-blocks.ts'
import { splitMarkdownBlocks } from './split-markdown-blocks.ts'

/**
 * Writes a block as one string. `closed` gives true for a finished block and `continuesList` may
 * give false; the filter keeps strings alone, so only `open` and `goes on` are ever seen.
 */
const shown = (text: string, streaming = false) =>
  splitMarkdownBlocks(text, streaming).map(({ kind, text, closed, continuesList }) =>
    [kind, closed || 'open', continuesList && 'goes on', text].filter((part) => typeof part === 'string').join(' '),
  )

test.each([
  ['a\r\nb', ['paragraph a\nb']],
  ['a\rb', ['paragraph a\nb']],
  [' \n\n', []],
  ['```py\nprint(1)', ['code open print(1)']],
  ['```py\nprint(1)\n', ['code open print(1)']],
  ['```\ncode\n```\nafter', ['code code', 'paragraph after']],
  ['~~~~\na\n```\n~~~\nb\n~~~~~\nc', ['code a\n```\n~~~\nb', 'paragraph c']],
  ['  ```\n  a\n    b\n c\n  ```', ['code a\n  b\nc']],
  ['```not``` a fence', ['paragraph ```not``` a fence']],
  ['$$\nx^2\n$$', ['math x^2']],
  ['$$x$$', ['math x']],
  ['$$x$$ is the area', ['paragraph $$x$$ is the area']],
  ['\\[\na+b', ['math open a+b']],
  ['$$ a \\$$ b $$', ['math a \\$$ b']],
  ['so $$\na\n$$ holds\n\nb', ['paragraph so $$\na\n$$ holds', 'paragraph b']],
  ['# Title  ', ['heading # Title']],
  ['***\n- - -\n___', ['rule ---', 'rule ---', 'rule ---']],
  ['a\n---', ['paragraph a', 'rule ---']],
  ['| a | b |\n|---|---|\n| 1 | 2 |\n\nend', ['table | a | b |\n|---|---|\n| 1 | 2 |', 'paragraph end']],
  ['text\n| a | b |', ['paragraph text\n| a | b |']],
  ['1. a\n\n5. b', ['list 1. a', 'list goes on 2. b']],
  ['7) a\n8. b', ['list 7) a', 'list 8. b']],
  ['1. a\n- b', ['list 1. a', 'list - b']],
  ['- a\n  - b\n- c', ['list - a\n  - b', 'list goes on - c']],
  ['- a\n\n  more', ['list - a\n\n  more']],
  ['- a\n\nmore', ['list - a', 'paragraph more']],
  ['> a\nb\n# h', ['quote > a\nb', 'heading # h']],
  ['- item\n  ```\n  code', ['list - item\n  ```\n  code\n```']],
  ['1. Run:\n```sh\nnpm i\n\n- x\n```\n2. Then', ['list 1. Run:\n```sh\nnpm i\n\n- x\n```', 'list goes on 2. Then']],
  ['- ```js\n  a\n  ```\n- b', ['list - ```js\n  a\n  ```', 'list goes on - b']],
])('%j falls into %j', (text, blocks) => {
  expect(shown(text)).toEqual(blocks)
})

// A head without a complete delimiter is held back, and so is the last row until a line end
// follows it. The blocks above the table still show.
test.each([
  ['text\n\n| a | b |', ['paragraph text']],
  ['| a | b |\n|---|--', []],
  ['| a | b |\n|---|---|\n', ['table | a | b |\n|---|---|']],
  ['| a | b |\n|---|---|\n| 1', ['table | a | b |\n|---|---|']],
  ['| a | b |\n|---|---|\n| 1 | 2 |\n', ['table | a | b |\n|---|---|\n| 1 | 2 |']],
])('of a growing %j only complete rows show', (text, blocks) => {
  expect(shown(text, true)).toEqual(blocks)
})

// Short or neutral texts take their side from above: `### Next.js` stays rtl under a Persian
// heading, and `1984` stays ltr under English. Later list items follow the first, however much
// English they hold.
test.each([
  ['سلام `npm install` به همه\n\nEnglish words in a sentence of their own.\n\n```\nسلام\n```', 'rtl ltr ltr'],
  ['- [راهنما](https://example.com/long/address)', 'rtl'],
  [
    'این‌ها خوب‌اند:\n\n- Samsung Galaxy S24: صفحهٔ روشن\n- گوگل پیکسل\n- Sony Xperia 1 with a very long English name',
    'rtl rtl rtl rtl',
  ],
  ['## مقایسه\n\n### Next.js\n\nTypeScript یک زبان است', 'rtl rtl rtl'],
  ['These are good phones to buy this year:\n\n1. Pixel\n2. 42\n\n1984', 'ltr ltr ltr ltr'],
])('the blocks of %j stand on the sides %s', (text, directions) => {
  expect(splitMarkdownBlocks(text).map(({ direction }) => direction)).toEqual(directions.split(' '))
})

test('a text of one endless line is split at once', () => {
  // Each part is repeated 20,000 times, so a pattern that backtracks over the whole line for every
  // start would need far more than the limit.
  const endless = ['a', ' ', '- ', '|', '|-', '`', '$$', '\\[', '#', '* '].map((part) => part.repeat(20_000))
  // The processor's time: on a busy machine the clock also counts what others do.
  const started = process.cpuUsage()
  // Two such lines, so that looking ahead to a second line is measured as well.
  for (const line of endless) splitMarkdownBlocks(`${line}x\n${line}x`)
  // `cpuUsage` counts microseconds; divided by 1000, the limit is one second.
  expect(process.cpuUsage(started).user / 1000).toBeLessThan(1000)
})

test('a growing text has the blocks that it has when it is read as a whole', () => {
  const marks = ['a', ' ', '  ', '- ', '1. ', '2) ', '| a | b |', '|---|---|', '---', '```', '~~~', '$$', '\\[', '\\]']
  const pieces = [...marks, '> ', '# ', '* ', '`', '|', '-', '=', 'سلام', '\t', '\r', '\n', '\n', '\n\n', '\n\n']
  const wrong: string[] = []
  // A fixed seed makes every run build the same texts, so a failure can be repeated.
  let seed = 7
  const random = (below: number) => {
    // The product stays below 2^53, so the remainder is exact. The first value is 7 × 48,271 =
    // 337,897.
    seed = (seed * 48_271) % 2_147_483_647
    return seed % below
  }
  for (let round = 0; round < 1000; round += 1) {
    // Both readers live through all twelve steps of a round, so each read comes after shorter
    // versions of the same text.
    const growing = new GrowingBlocks()
    const live = new GrowingBlocks()
    let text = ''
    for (let step = 0; step < 12; step += 1) {
      for (let count = random(4); count >= 0; count -= 1) text += pieces[random(pieces.length)]
      // The last block is left out of the comparison, since a live reader may draw it differently
      // or hold it back while it can still change.
      const settled = splitMarkdownBlocks(text, true).slice(0, -1)
      const isSame =
        isDeepStrictEqual(growing.read(text, { streaming: false }), splitMarkdownBlocks(text)) &&
        isDeepStrictEqual(live.read(text, { streaming: true }).slice(0, settled.length), settled)
      // Collected instead of asserted at once, so that a failure lists every text that went wrong.
      if (!isSame) wrong.push(text)
    }
  }
  expect(wrong).toEqual([])
})
