import { expect, test } from 'vitest'
import { EventParser } from './event-parser.ts'

const bytes = new TextEncoder()

function parse(...chunks: (string | Uint8Array)[]) {
  const parser = new EventParser()
  const events = chunks.flatMap((chunk) => [...parser.read(typeof chunk === 'string' ? bytes.encode(chunk) : chunk)])
  return [...events, ...parser.end()].map(({ name, data }) => [name, data])
}

test('the same events come out wherever the bytes are cut, also within a letter or a line end', () => {
  const stream = bytes.encode(
    'event: delta \r\ndata: {"text":\r\ndata: "سلام"}\r\n\r\n: hello\r\rid: 7\ndata:{"text":"🌷"}\n\nevent:done\ndata: {}',
  )
  const expected = [
    ['delta', { text: 'سلام' }],
    ['message', { text: '🌷' }],
    ['done', {}],
  ]
  for (let cut = 0; cut <= stream.length; cut += 1) {
    expect(parse(stream.slice(0, cut), stream.slice(cut)), `cut at ${cut}`).toEqual(expected)
  }
  expect(parse(...[...stream].map((byte) => new Uint8Array([byte])))).toEqual(expected)
})

test('what is no JSON object is left out, and the next event counts', () => {
  const odd = 'data: {"a":1}\ndata: {"b":2}\n\ndata: [1]\n\nevent: lost\n\ndata: {"c":3}\n\n'
  expect(parse(odd)).toEqual([['message', { c: 3 }]])
})

test('a stream that breaks off within a letter gives what was whole', () => {
  const whole = bytes.encode('data: {"text":"یک"}\n\ndata: {"text":"دو"}\n\n')
  expect(parse(whole.slice(0, -6))).toEqual([['message', { text: 'یک' }]])
})
