import { expect, test } from 'vitest'
import { type CloseOverlay, overlayStack } from './overlay-stack.ts'

function open() {
  let close: CloseOverlay<string> = () => {}
  const result = overlayStack.show<string>((given) => {
    close = given
    return { kind: 'cover', content: null }
  })
  return { result, close: (answer?: string) => close(answer) }
}

test('only the first answer counts, and an overlay takes with it what opened on it', async () => {
  const sheet = open()
  const question = open()
  const { id } = overlayStack.state[0]!
  sheet.close('chosen')
  sheet.close('again')
  question.close('late')
  expect(await Promise.all([sheet.result, question.result])).toEqual(['chosen', undefined])
  // The next one opens while both still move out, and stays when they have gone.
  const next = open()
  overlayStack.remove(id)
  expect(overlayStack.state.map(({ isOpen, parent }) => [isOpen, parent])).toEqual([[true, undefined]])
  next.close('done')
  expect(await next.result).toBe('done')
})
