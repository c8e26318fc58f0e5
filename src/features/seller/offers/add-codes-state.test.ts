/*
 * Checks what becomes of codes typed for an offer when the answer to sending them is late, lost or
 * a refusal. The tests drive `AddCodesState` against a fake server. Where a second state is built
 * on the same container, it plays the sheet opened again, so what it knows must come from the kept
 * draft.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { preferencesProvider } from '#core/api/providers.ts'
import { AddCodesState } from './add-codes-state.ts'

const [offerCall, addCall] = ['GET /market/seller/offers/ofr1', 'POST /market/seller/offers/ofr1/codes']

const offerWith = (...hints: string[]) =>
  answerWith({ offer: { id: 'ofr1', codes: { recent: hints.map((hint) => ({ id: `id of ${hint}`, hint })) } } })

test.each(['', 'XXXX-1111\nXXXX-2222'])(
  'codes outlive their sheet, off the disk, until they are stored: %j',
  async (later) => {
    // Takes the resolver of the pending request, so that the test decides when the server answers.
    let answer = (_: FakeAnswer) => {}
    const server = new FakeServer()
      .on(offerCall, offerWith())
      .on(addCall, () => new Promise((resolve) => (answer = resolve)))
    const container = testContainer(server)
    const open = () => new AddCodesState(container, 'ofr1', () => {})
    const sheet = open()
    sheet.open()
    sheet.change({ codes: 'XXXX-1111' })
    const saving = sheet.submit()
    await vi.waitFor(() => expect(server.received(addCall)).toHaveLength(1))
    expect(open().state.fields.codes).toBe('XXXX-1111')
    expect(container.read(preferencesProvider).keys()).toEqual([])
    if (later) sheet.change({ codes: later })
    sheet.close()
    answer(answerWith({ offer: { id: 'ofr1' } }))
    await saving
    // With '' nothing was typed during the request, so the draft is gone. The other case typed two
    // codes meanwhile and must get both lines back, although the first has just been stored.
    expect(open().state.fields.codes).toBe(later)
  },
)

const [before, sent] = ['••••0000', 'XXXX-1111\n\nXXXX-2222']

// In the first row both sent lines match hints with new ids, so the lost request counts as stored.
// The second row changes a line, so the text differs from what was tried; in the third the new
// hints match neither line. Both are sent again and refused.
test.each([
  ['are not called repeated when the seller tries again', sent, ['••••2222', '••••1111', before], true],
  ['are not taken for the corrected ones', 'XXXX-1111\n\nXXXX-3333', ['••••2222', '••••1111', before], false],
  ['are not taken for those from a second phone', sent, ['••••9999', '••••8888', before], false],
])('codes whose answer got lost %s', async (_, codes, later, isClosed) => {
  const noAnswer = refuseWith('SERVER_ERROR', 500)
  const server = new FakeServer(noAnswer).on(offerCall, offerWith(before))
  const container = testContainer(server)
  const close = vi.fn()
  const open = () => {
    const sheet = new AddCodesState(container, 'ofr1', close)
    sheet.open()
    return sheet
  }
  const sheet = open()
  sheet.change({ codes: sent })
  await sheet.submit()
  expect(close).not.toHaveBeenCalled()
  // From here on a real send is refused, so the sheet can close only when the codes are recognised
  // in the list.
  server.on(addCall, refuseWith('VALIDATION_FAILED', 422)).on(offerCall, offerWith(...later))
  // The seller has left the page meanwhile.
  sheet.close()
  const next = open()
  next.change({ codes })
  await next.submit()
  expect(close.mock.calls).toEqual(isClosed ? [['']] : [])
})

test('codes that are refused are not told as stored because a second phone has added as many', async () => {
  const server = new FakeServer().on(addCall, refuseWith('VALIDATION_FAILED', 422))
  server.on(offerCall, () =>
    server.received(addCall).length === 0 ? offerWith(before) : offerWith('••••9999', before),
  )
  const close = vi.fn()
  const sheet = new AddCodesState(testContainer(server), 'ofr1', close)
  sheet.open()
  sheet.change({ codes: 'XXXX-1111' })
  await sheet.submit()
  expect(close).not.toHaveBeenCalled()
  expect(sheet.state.fields.codes).toBe('XXXX-1111')
})
