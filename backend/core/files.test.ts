/*
 * Requests go straight to the routes of one shared `Files`, without a server. They cover byte
 * ranges of a ten-byte file, then a lent file from its first load until it is withdrawn.
 */
import { expect, test, vi } from 'vitest'
import { Files } from './files.ts'

const files = new Files()
const text = new TextEncoder().encode('0123456789')
/**
 * Addresses start with the path that the routes are mounted under, which the routes themselves
 * don't match, so it is cut off first.
 */
const read = async (address: string, Range?: string) => {
  const answer = await files.routes.request(address.replace('/backend/files', ''), {
    headers: { ...(Range && { Range }) },
  })
  return [answer.status, await answer.text(), answer.headers.get('Content-Range')]
}

test.each([
  [undefined, [200, '0123456789', null]],
  ['bytes=0-3', [206, '0123', 'bytes 0-3/10']],
  ['bytes=7-', [206, '789', 'bytes 7-9/10']],
  ['bytes=-2', [206, '89', 'bytes 8-9/10']],
  ['bytes=8-99', [206, '89', 'bytes 8-9/10']],
  ['bytes=10-', [416, '', 'bytes */10']],
])('a player that asks for %s gets just that', async (range, answer) => {
  expect(await read(files.add(text, 'video/mp4'), range)).toEqual(answer)
})

test('a lent file is made once, when somebody wants it, and is gone when it is withdrawn', async () => {
  const load = vi.fn(async () => ({ type: 'video/mp4', content: text }))
  const address = files.lend(load)
  expect(load).not.toHaveBeenCalled()
  // The route matches the path and not the query, so both requests reach the same loader; the
  // second gets byte 0 of what the first one loaded.
  expect(
    [await read(`${address}?read=1`), await read(`${address}?read=2`, 'bytes=0-0')].map(([, part]) => part),
  ).toEqual(['0123456789', '0'])
  expect(load).toHaveBeenCalledTimes(1)
  files.withdraw(address)
  expect((await read(address))[0]).toBe(404)
})
