/*
 * Follows Markdown text to the HTML that is drawn: a text is split into blocks, each block is
 * rendered to static markup, and the resulting string is searched with patterns. The cases cover
 * foreign markup that must stay plain text, signs that must keep their meaning, code and formulas
 * inside list items, input that is costly to parse, and replies that arrive bit by bit. The
 * streaming cases read through `GrowingBlocks` instead of the plain splitter, but both ways end in
 * the same `draw`.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { GrowingBlocks } from '../blocks/growing-blocks.ts'
import { splitMarkdownBlocks } from '../blocks/split-markdown-blocks.ts'
import { MdBlockView } from './MdBlockView.tsx'

const draw = (blocks = splitMarkdownBlocks('')) =>
  blocks.map((block) => renderToStaticMarkup(<MdBlockView block={block} />)).join('\n')
const markupOf = (text: string) => draw(splitMarkdownBlocks(text))
/**
 * Entities stay encoded here, so a drawn `>` still counts as `&gt;`; the nesting test below
 * compares with exactly that.
 */
const wordsOf = (markup: string) => markup.replace(/<[^>]+>/g, '').replaceAll('\u200e', '')

/**
 * The pattern is anchored at both ends, so a tag passes only if its whole name is listed: `s`
 * alone or `script` would both fail.
 */
const harmless =
  /^(?:div|p|span|strong|em|del|code|pre|a|br|hr|h\d|ul|ol|li|table|thead|tbody|tr|th|td|blockquote|input|button|svg|path|rect|circle|line|polyline)$/

test.each([
  '<img src=x onerror="alert(1)"><script>alert(1)</script>',
  'a <b onclick="alert(1)">b</b> <iframe src="https://evil.example"></iframe>',
  '<div>\n<style>* { display: none }</style>\n</div>',
  '[a](javascript:alert(1)) [b](JaVaScRiPt:alert(1)) [c](data:text/html,x) <javascript:alert(1)>',
  '[a](https://a.example/"onmouseover="alert(1)) ![" onload="alert(1)](https://a.example/x.png)',
  '$\\href{javascript:alert(1)}{x}$ $\\url{javascript:alert(1)}$ $\\htmlStyle{position:fixed}{x}$',
  '$\\includegraphics{https://evil.example/x.png}$ $\\htmlData{a=b}{<img src=x>}$',
  '```"><img src=x onerror=alert(1)>\n</code><script>alert(1)</script>\n```',
  '| <img src=x> |\n|---|\n| <script>alert(1)</script> |',
])('%s does no harm', (text) => {
  const markup = markupOf(text)
  // A letter has to follow the `<`, which leaves out closing tags; text that was escaped to `&lt;`
  // isn't matched either.
  const tags = [...markup.matchAll(/<([a-z]\w*)([^>]*)>/gi)]
  expect(tags.filter(([, name]) => !harmless.test(name!))).toEqual([])
  for (const [, , attributes] of tags) {
    const names = [...attributes!.replace(/"[^"]*"/g, '""').matchAll(/[\w-]+(?==)/g)].map(([name]) => name)
    expect(names.filter((name) => /^on|^src/i.test(name))).toEqual([])
    // The lookahead rejects any `href` that doesn't begin with `http:` or `https:`, relative ones
    // included.
    expect(attributes).not.toMatch(/href="(?!https?:)|style="[^"]*(?:position|url)/i)
  }
})

test.each([
  ['a<br>b', /a<br\/>b/],
  ['<b>x</b>', /&lt;b&gt;x&lt;\/b&gt;/],
  ['&lt;b&gt; &amp; &zwnj;&#1587; &unknown;', /&lt;b&gt; &amp; \u200cس &amp;unknown;/],
  ['![رسید](https://a.example/x.png)', /<button[^>]*>.*رسید<\/button>/],
  ['[1]: https://a.example', /\[1\]: https:\/\/a\.example/],
  ['`a\\|b`', /<code dir="ltr"[^>]*>a\\\|b<\/code>/],
  ['قیمت $5 یا $6 است', /\$5 یا \$6/],
  ['$\\frac{1}{$ و $\\unknown$', /<code dir="ltr"[^>]*>\\frac\{1\}\{<\/code>.*<code dir="ltr"[^>]*>\\unknown<\/code>/],
  ['[a](https://a.example/$x$)', /href="https:\/\/a\.example\/\$x\$"/],
  ['\ue0007\ue001', />7</],
])('%s is drawn as it is meant', (text, markup) => {
  expect(markupOf(text)).toMatch(markup)
})

// Written out, the first formula would be 900 times 500, or 450,000, letters long. The last one
// shows that harmless definitions still work: `katex-html` is the class of KaTeX's visible output,
// so its absence means that the source was shown.
test.each([
  ['repeats what it defines', `\\def\\a{${'x'.repeat(500)}}${'\\a'.repeat(900)}`, false],
  ['is endless', `\\text{${'a'.repeat(50_000)}}`, false],
  ['defines a short form', String.raw`\newcommand{\half}{\frac12} \half + \half`, true],
])('a formula that %s is drawn at once or shown as it was written', (_, tex, isDrawn) => {
  const started = performance.now()
  expect(markupOf(`$${tex}$`).includes('katex-html')).toBe(isDrawn)
  expect(performance.now() - started).toBeLessThan(3000)
})

test.each([
  ['1. اجرا:\n```sh\nnpm i\n```\n2. بعد', 1],
  ['- اجرا:\n  ```sh\n  npm i', 1],
  ['> ```sh\n> npm i\n> ```', 1],
])('the code in %j stands in its item', (text, count) => {
  const markup = markupOf(text)
  expect(markup.match(/<pre/g)).toHaveLength(count)
  // The inner lookahead lets no `</li>` come between the opening tag and the command, so code that
  // fell out of its item fails. The `s` flag lets the dot cross line breaks.
  expect(markup).toMatch(/<(?:li|blockquote)[^>]*>(?:(?!<\/li>).)*npm i/s)
})

test('a formula over several lines of a list item is one formula', () => {
  const markup = markupOf('1. مساحت:\n   $$\n   A = \\pi r^2\n   $$\n   متر مربع')
  expect(markup).toContain('aria-label="A = \\pi r^2"')
  expect(wordsOf(markup)).toMatch(/متر مربع/)
})

test('what no parser or browser can nest shows as it was written', () => {
  // Both depths exceed the 24 levels that `parseMarkdown` accepts, so it gives null for either,
  // whether by counting or because the parser threw.
  for (const depth of [60, 3000]) expect(wordsOf(markupOf(`${'>'.repeat(depth)} a`))).toBe(`${'&gt;'.repeat(depth)} a`)
})

test.each(['*a_', '*a **b'])('a reply that goes on and on with %j stops nobody', (part) => {
  const started = performance.now()
  // The first text has 30,002 characters and 10,001 runs of marks, a product of about 300 million,
  // while `parseMarkdown` gives up above 20 million.
  draw([...new GrowingBlocks().read(`a${part.repeat(10_000)}b`, { streaming: true })])
  expect(performance.now() - started).toBeLessThan(4000)
})

test('no mark flashes up while a reply grows letter by letter', () => {
  const text =
    'یک **متن خیلی مهم** با `code` و [پیوند](https://a.example/b) و $x^2$.\n\n1. یک\n2. **دو**\n\n- [x] سه\n\n```js\nlet a\n```\n\n---\n\n> پایان'
  // One instance reads all the prefixes, as `useMessageBlocks` keeps one for the life of a
  // component; a new one for each step would test no growth.
  const growing = new GrowingBlocks()
  let shown = ''
  const flashes: string[] = []
  for (let length = 1; length <= text.length; length += 1) {
    const words = wordsOf(draw([...growing.read(text.slice(0, length), { streaming: true })])).trimEnd()
    // What was visible must remain the beginning of what is visible next. If a lone `**` were
    // drawn and then became bold, the earlier words would no longer be a prefix. Collecting the
    // places instead of stopping at the first lets one failure list them all.
    if (!words.startsWith(shown)) flashes.push(`${text.slice(0, length).slice(-8)}: ${shown.slice(-20)}`)
    shown = words
  }
  expect(flashes).toEqual([])
})
