/*
 * Checks how the display name sheet saves, fails and keeps drafts, against a fake server. The
 * shared `save` helper plays one whole visit, from loading the account to reading it again, and
 * returns what the tests compare: the requests, the sheet and whether it was closed.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { accountSummaryProvider } from '../providers.ts'
import { DisplayNameSheetState } from './display-name-sheet-state.ts'

async function save(name: string, answer = answerWith({})) {
  // The account starts without a name, which the test of the lost answer depends on.
  const server = new FakeServer().on('GET /me', answerWith({ customer: {} })).on('PATCH /me', answer)
  const container = testContainer(server)
  container.listen(accountSummaryProvider, () => {})
  await container.load(accountSummaryProvider)
  const sheet = new DisplayNameSheetState(container, null)
  sheet.open()
  sheet.setName(name)
  const close = vi.fn()
  await sheet.save(close)
  // Waits for the read that follows the save, so that the recorded calls are complete: GET, PATCH,
  // GET.
  await container.load(accountSummaryProvider)
  return { server, sheet, isClosed: close.mock.calls.length > 0 }
}

// Three spaces trim to an empty string, which is sent as null and so removes the name.
test.each([
  ['  سارا ', 'سارا'],
  ['   ', null],
])('the name %j is saved as %j and the account is read again', async (typed, saved) => {
  const { server, isClosed } = await save(typed)
  expect(server.requests.map(({ call }) => call)).toEqual(['GET /me', 'PATCH /me', 'GET /me'])
  expect([server.received('PATCH /me')[0]!.body, isClosed]).toEqual([{ display_name: saved }, true])
})

// The message for the field wins over the general one. In the second case there is no field
// message and the general one is blank after trimming, so the built-in text is shown.
test.each([
  [{ message: 'نشد', errors: { display_name: ['کوتاه است'] } }, 'کوتاه است'],
  [{ message: ' ' }, 'ذخیره نشد؛ دوباره تلاش کنید.'],
])('a refusal keeps the sheet open and says why: %j', async (refusal, errorText) => {
  const { sheet, isClosed } = await save('س', refuseWith('VALIDATION_FAILED', 422, refusal))
  expect([sheet.state, isClosed]).toEqual([{ name: 'س', saving: false, errorText }, false])
})

// A 504 leaves open whether the name was stored, so the account is read again and compared. The
// empty name becomes null, equals the nameless account and counts as saved; the other name does
// not match.
test.each([
  ['', true],
  ['سارا', false],
])(
  'after a lost answer the name %j, which the account has: %s, closes the sheet or says why not',
  async (name, isThere) => {
    const { sheet, isClosed } = await save(name, { status: 504, body: '<html>' })
    expect([isClosed, sheet.state.errorText === null]).toEqual([isThere, isThere])
  },
)

test.each([
  ['', 'سارا'],
  ['سارا محمدی', 'سارا محمدی'],
])('a sheet that was left with the name %j begins with %j: one tap must not take a name away', (left, shown) => {
  const container = testContainer()
  const open = () => new DisplayNameSheetState(container, 'سارا')
  open().setName(left)
  expect(open().state.name).toBe(shown)
})
