import { expect, test } from 'vitest'
import { protectLtrSegments } from './protect-ltr-segments.ts'
import { stripMarkupForDirection } from './strip-markup-for-direction.ts'

/** The text with each formula shown as "<…>", one on its own line as "<<…>>". */
function read(text: string, permissive = false) {
  const { text: marked, segments } = protectLtrSegments(text, { permissive })
  return marked.replace(/\ue000(\d+)\ue001/g, (_, index) => {
    const { content, display } = segments[Number(index)]!
    return display ? `<<${content}>>` : `<${content}>`
  })
}

test.each([
  ['prices stay', 'از $5 تا $10 و $12,5 USD$', 'از $5 تا $10 و $12,5 USD$'],
  ['numbers between dollars before a formula', '$2$ و $3$ هر وقت $b^2$', '$2$ و $3$ هر وقت <b^2>'],
  ['a price before a formula', 'اگر قیمت $25 باشد، $y = 25x$ می‌شود', 'اگر قیمت $25 باشد، <y = 25x> می‌شود'],
  [
    'formulas of every notation',
    String.raw`$x^2$ و \(a+b\) و $$ \frac12 $$ و \[y\]`,
    String.raw`<x^2> و <a+b> و <<\frac12>> و <<y>>`,
  ],
  ['nothing between the dollars', 'a $$  $$ b', 'a $$  $$ b'],
  ['an escaped dollar, and an escaped backslash before one', '\\$x=1$\n\\\\$x=1$', '\\$x=1$\n\\\\<x=1>'],
  ['code', '`$x=1$` $x=1$', '`$x=1$` <x=1>'],
  ['JSON lines', '{"price": "$x=1$"}\n[{"a": "$x=1$"}]', '{"price": "$x=1$"}\n[{"a": "$x=1$"}]'],
  ['line breaks', 'a\n\n$x$\n', 'a\n\n<x>\n'],
  ['an unclosed bracket', String.raw`\(x $y$`, String.raw`\(x <y>`],
])('%s', (_, text, expected) => {
  expect(read(text)).toBe(expected)
})

test('words between dollars are a formula only when asked for', () => {
  expect([read('$two words$'), read('$two words$', true)]).toEqual(['$two words$', '<two words>'])
})

test.each(['$ ', 'قیمت $ ', '\\\\', '$a b '])('a long line of %j is read at once', (part) => {
  const started = performance.now()
  read(`$${part.repeat(10_000)}`)
  expect(performance.now() - started).toBeLessThan(2000)
})

test('neither addresses nor code sway the direction of a text', () => {
  const text = '> - [ ] **سلام** [لینک](https://example.com "Title") `code` <b>![alt](x.png) $x=1$'
  expect(stripMarkupForDirection(text).trim().replace(/\s+/g, ' ')).toBe('**سلام** [لینک]')
})
