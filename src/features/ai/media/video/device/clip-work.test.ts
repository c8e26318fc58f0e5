import { readFile } from 'node:fs/promises'
import { expect, test } from 'vitest'
import { clipSeconds, cutClip } from './clip-work.ts'

const { signal } = new AbortController()
const wholeClip = async () => {
  const content = await readFile('src/ui/media/demo-video.webm')
  return new File([new Uint8Array(content)], 'سفر.webm', { type: 'video/webm' })
}

test('a part begins with the last picture that stands for itself, and ends as asked', async () => {
  const clip = await wholeClip()
  expect(await clipSeconds(clip)).toBe(12)
  // There is such a picture every two seconds.
  const part = await cutClip(clip, { start: 5, end: 9 }, signal)
  expect(part).toMatchObject({ seconds: 5, file: { name: 'سفر.webm', type: 'video/webm' } })
  expect(part.file.size).toBeLessThan(clip.size / 2)
})

test('no part comes of a page that has closed, nor of what is no clip', async () => {
  await expect(cutClip(await wholeClip(), { start: 0, end: 4 }, AbortSignal.abort())).rejects.toThrow()
  await expect(clipSeconds(new File(['text'], 'clip.mp4'))).rejects.toThrow()
})
