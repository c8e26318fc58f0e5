import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { preferencesProvider } from '#core/api/providers.ts'
import { AddCodesState } from './add-codes-state.ts'

test('codes outlive their sheet, off the disk, until they are stored', async () => {
  const call = 'POST /market/seller/offers/ofr1/codes'
  let answer = (_: FakeAnswer) => {}
  const server = new FakeServer().on(call, () => new Promise((resolve) => (answer = resolve)))
  const container = testContainer(server)
  const open = () => new AddCodesState(container, 'ofr1', () => {})
  const sheet = open()
  sheet.open()
  sheet.change({ codes: 'XXXX-1111' })
  const saving = sheet.submit()
  await vi.waitFor(() => expect(server.received(call)).toHaveLength(1))
  sheet.close()
  expect(open().state.fields.codes).toBe('XXXX-1111')
  expect(container.read(preferencesProvider).keys()).toEqual([])
  answer(answerWith({ offer: { id: 'ofr1' } }))
  await saving
  expect(open().state.fields.codes).toBe('')
})
