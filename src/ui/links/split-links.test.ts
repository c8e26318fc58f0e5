import { expect, test } from 'vitest'
import { splitLinks } from './split-links.ts'

const links = (text: string) =>
  splitLinks(text)
    .filter((run) => run.address)
    .map((run) => [run.text, run.address])

test.each([
  ['a bare domain that ends the sentence', 'به example.com.', [['example.com', 'https://example.com']]],
  ['its own parenthesis', 'https://a.ir/x_(y)', [['https://a.ir/x_(y)', 'https://a.ir/x_(y)']]],
  ['parentheses around it', '(https://a.ir/x)', [['https://a.ir/x', 'https://a.ir/x']]],
  ['an e-mail address', 'me@example.com', []],
  ['a longer word that begins like a domain', 'example.community', []],
  ['capitals', 'WWW.Example.ORG/Path', [['WWW.Example.ORG/Path', 'https://WWW.Example.ORG/Path']]],
  ['Persian quotes', '«www.a.ir»', [['www.a.ir', 'https://www.a.ir']]],
])('%s', (_, text, expected) => {
  expect(links(text)).toEqual(expected)
})

test('the runs hold the whole text in order', () => {
  const text = 'سایت a.ir، و https://b.ir/?q=1!'
  expect(splitLinks(text).map((run) => run.text)).toEqual(['سایت ', 'a.ir', '، و ', 'https://b.ir/?q=1', '!'])
})
