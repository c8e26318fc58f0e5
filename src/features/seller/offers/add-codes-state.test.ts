import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { preferencesProvider } from '#core/api/providers.ts'
import { sellerOfferProvider } from '../seller-offers-repository.ts'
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

test.each([
  ['are not called repeated when the seller tries again', 'XXXX-1111\n\nXXXX-2222', true],
  ['are not taken for the corrected ones', 'XXXX-1111\n\nXXXX-3333', false],
])('codes whose answer got lost %s', async (_, codes, isClosed) => {
  const offerWith = (available: number) => answerWith({ offer: { id: 'ofr1', codes: { available, delivered: 1 } } })
  const offer = 'GET /market/seller/offers/ofr1'
  const server = new FakeServer().on(offer, offerWith(3))
  const container = testContainer(server)
  container.listen(sellerOfferProvider('ofr1'), () => {})
  await container.load(sellerOfferProvider('ofr1'))
  const close = vi.fn()
  const open = () => {
    const sheet = new AddCodesState(container, 'ofr1', close)
    sheet.open()
    return sheet
  }
  const sheet = open()
  sheet.change({ codes: 'XXXX-1111\n\nXXXX-2222' })
  const noAnswer = refuseWith('SERVER_ERROR', 500)
  server.on('POST /market/seller/offers/ofr1/codes', noAnswer).on(offer, noAnswer)
  await sheet.submit()
  expect(close).not.toHaveBeenCalled()
  server.on('POST /market/seller/offers/ofr1/codes', refuseWith('VALIDATION_FAILED', 422)).on(offer, offerWith(5))
  // The seller has left the page meanwhile.
  sheet.close()
  await container.reload(sellerOfferProvider('ofr1'))
  const next = open()
  next.change({ codes })
  await next.submit()
  expect(close.mock.calls).toEqual(isClosed ? [['']] : [])
})
