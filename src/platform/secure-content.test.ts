import { expect, test, vi } from 'vitest'
import { screenshots } from './screenshots.ts'
import { secureContent } from './secure-content.ts'

test('screenshots end as the last change wants them, however slowly the phone answers', async () => {
  const answers: (() => void)[] = []
  const set = vi.spyOn(screenshots, 'setAllowed').mockImplementation(() => new Promise((done) => answers.push(done)))
  secureContent.acquire()
  secureContent.acquire()
  secureContent.release()
  secureContent.release()
  secureContent.acquire()
  answers.shift()?.()
  await vi.waitFor(() => expect(answers).toHaveLength(0))
  expect(set.mock.calls).toEqual([[false]])
  secureContent.release()
  await vi.waitFor(() => expect(set.mock.calls).toEqual([[false], [true]]))
})
