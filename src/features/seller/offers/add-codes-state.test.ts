import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { AddCodesState } from './add-codes-state.ts'

test('codes that are stored after their sheet was closed are not offered once more', async () => {
  const call = 'POST /market/seller/offers/ofr1/codes'
  let answer = (_: FakeAnswer) => {}
  const server = new FakeServer().on(call, () => new Promise((resolve) => (answer = resolve)))
  let typed = ''
  const input = { offerId: 'ofr1', initial: '', onTyped: (codes: string) => (typed = codes) }
  const sheet = new AddCodesState(testContainer(server), input, () => {})
  sheet.open()
  sheet.change({ codes: 'XXXX-1111' })
  const saving = sheet.submit()
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  sheet.close()
  expect(typed).toBe('XXXX-1111')
  answer(answerWith({ offer: { id: 'ofr1' } }))
  await saving
  expect(typed).toBe('')
})
