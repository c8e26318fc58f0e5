/*
 * Runs the sell form against a fake server and a fake clock, from the first quote to the finished
 * sale. openForm builds one container with its server, session and navigator and opens a form in
 * it; openAgain opens another in the same container, which is how drafts that outlive a page are
 * tested. Answers are swapped with server.on in mid-test, and promises held back let a session end
 * while a request is still out. Several tests then look at what POST /sales received, because no
 * code may be sold twice.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { SellConfig } from '../sell-config.ts'
import { type SellCodeFormInput, SellCodeFormState } from './sell-code-form-state.ts'
import { currentQuote, hasUsableQuote } from './sell-code-form-values.ts'

toastQueue.subscribe(() => {})
vi.stubGlobal('navigator', {})
beforeEach(() => void vi.useFakeTimers())
// The toast queue is shared by the whole file; a notice left in it would be read as
// toastQueue.current by the next test.
afterEach(() => {
  vi.useRealTimers()
  while (toastQueue.current) toastQueue.remove(toastQueue.current.id)
})

/**
 * Only 'bank' is offered. Tests still choose 'wallet', which selectMethod does not check against
 * this list, while a form opened anew does.
 */
const sell = SellConfig.fromJson({
  variant_id: 'uusd',
  custom_amount: { min: '10', max: '500' },
  payout_methods: ['bank'],
})
/**
 * 24 digits without the IR prefix. In groups, as 05 0170 0000 0012 3456 7890 12, they make 30
 * characters with the 6 spaces, which is the length expected below.
 */
const iban = '050170000000123456789012'
const card = '6037991123456786'
const code = 'XK7M-42QD'
const total = { formatted: '2,400,000' }

interface Opening {
  signedIn?: boolean
  /** The answer to where the user was paid to before. */
  account?: FakeAnswer | Promise<FakeAnswer>
}

const savedAccount = answerWith({ account: { iban: `IR${iban}` } })

/**
 * Signs in before the form opens, so that onOpen itself loads the account. The account may be a
 * promise, which leaves that request waiting until the test resolves it.
 */
async function openForm(
  input: Partial<SellCodeFormInput> = {},
  { signedIn = true, account = savedAccount }: Opening = {},
) {
  // Counts up so that each quote has its own id: 'q2' in a test means that the price was asked a
  // second time.
  let quotes = 0
  const server = new FakeServer()
    .on('POST /catalog/quotes', () => answerWith({ quote: { id: `q${++quotes}`, total, expires_in_seconds: 90 } }))
    .on('GET /sales/payout-account', async () => account)
    .on('GET /sales', answerWith({ sales: [{ id: 'SEL-0' }] }))
    .on('POST /sales', answerWith({ sale: { id: 'SEL-1' } }))
  const container = testContainer(server)
  const auth = container.read(authStateProvider.notifier)
  if (signedIn) await auth.markSignedIn()
  const route = (path: string, tab?: number) => ({ path, build: () => null, ...(tab !== undefined && { tab }) })
  const navigator = new Navigator({
    routes: [route('/home', 0), route('/store/gift-cards/:slug'), route('/login'), route('/account/sales/:id')],
    notFound: () => null,
    home: '/home',
  })
  void navigator.push('/store/gift-cards/uusd')
  const settle = () => vi.advanceTimersByTimeAsync(5)
  // Shares container, navigator and slug with the first form, so a draft which that one left
  // behind is found here.
  const openAgain = async (input: Partial<SellCodeFormInput> = {}) => {
    const form = new SellCodeFormState(container, navigator, { slug: 'uusd', sell, autoQuote: false, ...input })
    form.open()
    await settle()
    return form
  }
  const form = await openAgain(input)
  const sent = () => server.received('POST /sales')
  return { server, auth, navigator, form, openAgain, settle, sent }
}

/** A form that only waits to be submitted. */
async function openFilledForm() {
  // No bank number is set here: the saved account has already filled in the IBAN.
  const opened = await openForm({ initialAmount: '25' })
  await opened.form.requestQuote()
  opened.form.setCode(code)
  return opened
}

test('a quote is good for its amount alone, and as long as it said when it arrived', async () => {
  const { form } = await openForm({ initialAmount: '۲۵' })
  await form.requestQuote()
  expect(hasUsableQuote(form.state)).toBe(true)
  await vi.advanceTimersByTimeAsync(89_000)
  expect(hasUsableQuote(form.state)).toBe(true)
  await vi.advanceTimersByTimeAsync(1000)
  // At 90 seconds the quote no longer counts, yet it is still held; the submit below then asks for
  // q2 and sells nothing.
  expect([hasUsableQuote(form.state), currentQuote(form.state)?.id]).toEqual([false, 'q1'])

  await form.submit()
  expect([hasUsableQuote(form.state), currentQuote(form.state)?.id]).toEqual([true, 'q2'])
  form.onAmountChanged('30')
  form.onAmountChanged('25')
  expect(form.state.held).toBeUndefined()
  // The answer belongs to the amount that was asked, 25, and so is held but of no use once the
  // field says 30.
  const asking = form.requestQuote()
  form.onAmountChanged('30')
  await asking
  expect([form.state.held?.amount, hasUsableQuote(form.state)]).toEqual(['25', false])
  form.close()
})

test('an offer that does not say what the user gets is none', async () => {
  const { server, form } = await openForm({ initialAmount: '25' })
  server.on('POST /catalog/quotes', answerWith({ quote: { id: 'q1', total: { amount: '5' } } }))
  await form.requestQuote()
  expect(form.state.held).toBeUndefined()
  expect(toastQueue.current?.tone).toBe('danger')
  form.close()
})

// The columns are the input, whether the user is signed in, and the number of quotes asked for. A
// guest's form asks none by itself, and 'x' becomes an empty amount, which is not asked either.
test.each([
  [{ initialAmount: '25', autoQuote: true }, true, 1],
  [{ initialAmount: '25', autoQuote: true }, false, 0],
  [{ initialAmount: 'x', autoQuote: true }, true, 0],
])('opened with %j, signed in: %s, it asks %i quotes by itself', async (input, signedIn, count) => {
  const { server, form } = await openForm(input, { signedIn })
  expect(server.received('POST /catalog/quotes')).toHaveLength(count)
  expect(server.received('GET /sales/payout-account')).toHaveLength(signedIn ? 1 : 0)
  form.close()
})

test('nothing is sent before the code and one bank number are right', async () => {
  const { form, sent } = await openFilledForm()
  // Each step builds on the one before: the card stays at '6037' when the IBAN is emptied, so the
  // last case has an incomplete number and no complete one.
  for (const [changed, error] of [
    [() => form.setCode('AB 12'), () => form.state.errors.code],
    [() => form.setBankNumber('card', '6037'), () => form.state.strict],
    [() => form.setBankNumber('iban', ''), () => form.state.strict],
  ] as const) {
    changed()
    await form.submit()
    expect(error()).toBeTruthy()
    // Undoes the first case, so that the later ones are stopped by the bank number and not by the
    // code.
    form.setCode(code)
  }
  expect(sent()).toEqual([])
  form.setBankNumber('card', '6037 9911 2345 6786')
  await form.submit()
  expect(sent().map(({ body }) => body)).toEqual([{ quote: 'q1', voucher: code, receipt_method: 'bank', card }])
  form.close()
})

test('a payout to the wallet carries no bank number', async () => {
  const { form, sent } = await openFilledForm()
  // The saved IBAN still stands in the form at this point; it must not travel with a wallet
  // payout.
  form.selectMethod('wallet')
  await form.submit()
  expect(sent()[0]!.body).toEqual({ quote: 'q1', voucher: code, receipt_method: 'wallet' })
  form.close()
})

test('the same sale keeps its key until it is through, another one gets its own; then the sale opens', async () => {
  const { server, navigator, form, sent } = await openFilledForm()
  server.on('POST /sales', refuseWith('SERVER_ERROR', 500))
  await form.submit()
  // The second of the two returns at once while the first is submitting, so they add one request,
  // not two.
  await Promise.all([form.submit(), form.submit()])
  form.setCode('OTHER-CODE')
  server.on('POST /sales', answerWith({ sale: { id: 'SEL-1' } }))
  await form.submit()
  const keys = sent().map(({ headers }) => headers['Idempotency-Key'])
  // Three requests: the failed one, its retry under the same key, and the other code under a new
  // key.
  expect(keys).toEqual([keys[0], keys[0], keys[2]])
  expect(keys[2]).not.toBe(keys[0])
  expect(navigator.current.location).toBe('/account/sales/SEL-1')
  expect([form.state.code, form.state.held, form.state.iban.length]).toEqual(['', undefined, 30])
  form.close()
})

// Both cases lose the answer for an amount of 25. A new sale of 25 in the list counts as that one,
// so nothing more is sent and a warning appears; one of 100 does not, so a second request goes out
// and fails.
test.each([
  ['a code whose answer got lost is not sold again to another account', '25', 1, 'warning'],
  ['a code of another worth, sold on a second phone, is not taken for it', '100', 2, 'danger'],
])('%s', async (_, quantity, tries, tone) => {
  const { server, navigator, form, sent } = await openFilledForm()
  server.on('POST /sales', refuseWith('SERVER_ERROR', 500))
  await form.submit()
  server.on('GET /sales', answerWith({ sales: [{ id: 'SEL-1', quantity }, { id: 'SEL-0' }] }))
  // Changing the method makes another request of it, which is what sends submit to the list of
  // sales before it sells.
  form.selectMethod('wallet')
  await form.submit()
  expect([sent().length, toastQueue.state.at(-1)?.tone]).toEqual([tries, tone])
  expect(navigator.current.location).toBe(tries === 1 ? '/account/sales/SEL-1' : '/store/gift-cards/uusd')
  form.close()
})

test('the next code, typed while the first is being sold, stays', async () => {
  const { form, openAgain } = await openFilledForm()
  const selling = form.submit()
  form.setCode('XK7M-SECOND')
  await selling
  expect(form.state.code).toBe('XK7M-SECOND')
  form.close()
  expect((await openAgain()).state.code).toBe('XK7M-SECOND')
})

test('what was typed is there again after "back", but to be paid in a way that is still offered, to the account of now', async () => {
  const { server, form, openAgain } = await openForm()
  form.onAmountChanged('25')
  form.setCode(code)
  form.selectMethod('wallet')
  form.close()
  server.on('GET /sales/payout-account', answerWith({ account: { card } }))
  const { state } = await openAgain()
  // 'wallet' falls back to 'bank', the only one offered. The earlier IBAN came from the server and
  // so was not kept in the draft; the card is that of the account as it is now.
  expect(state).toMatchObject({ amount: '25', code, method: 'bank', iban: '', card: '6037 9911 2345 6786' })
})

test('a code whose answer got lost is not sold again by a page opened later', async () => {
  const { server, navigator, form, openAgain, sent } = await openForm()
  form.onAmountChanged('25')
  await form.requestQuote()
  form.setCode(code)
  server.on('POST /sales', refuseWith('SERVER_ERROR', 500))
  await form.submit()
  form.close()
  server.on('GET /sales', answerWith({ sales: [{ id: 'SEL-1', quantity: '25' }, { id: 'SEL-0' }] }))
  const later = await openAgain()
  // The new quote has an id of its own, so this submit differs from the lost one; what the draft
  // kept of that attempt lets SEL-1 be recognised.
  await later.requestQuote()
  await later.submit()
  expect([sent().length, navigator.current.location]).toEqual([1, '/account/sales/SEL-1'])
  later.close()
  expect((await openAgain()).state).toMatchObject({ amount: '', code: '' })
})

test('a session that the server ends takes the code off the page, and its user finds it again there', async () => {
  const { auth, form, settle } = await openForm()
  await auth.markSignedIn('sara')
  form.setCode(code)
  await auth.signOutLocally()
  await settle()
  expect(form.state.code).toBe('')
  await auth.markSignedIn('sara')
  expect(form.state.code).toBe(code)
  form.close()
})

// A refusal of the quote removes it and needs no toast. receipt_method has no field in SellErrors,
// so its words go to a toast, ahead of the general message, and the quote stays.
test.each<[string, FakeAnswer, object]>([
  [
    'under what they are about',
    refuseWith('VALIDATION_FAILED', 422, { errors: { voucher: ['کد؟'], quote: ['نرخ؟'] } }),
    { errors: { code: 'کد؟', quote: 'نرخ؟' }, hasQuote: false, toast: undefined },
  ],
  [
    'in a notice',
    refuseWith('VALIDATION_FAILED', 422, { errors: { receipt_method: ['روش؟'] }, message: 'نادرست' }),
    { errors: {}, hasQuote: true, toast: 'روش؟' },
  ],
])("the server's refusals stand %s", async (_where, refusal, shown) => {
  const { server, form } = await openFilledForm()
  server.on('POST /sales', refusal)
  await form.submit()
  // The round trip through JSON drops the entries that are undefined, which stand for cleared
  // errors.
  const errors = JSON.parse(JSON.stringify(form.state.errors))
  expect({ errors, hasQuote: hasUsableQuote(form.state), toast: toastQueue.current?.message }).toEqual(shown)
  form.close()
})

test('another user finds neither the code nor the account of the one before, and gets none of their answers', async () => {
  const { server, auth, navigator, form, settle } = await openFilledForm()
  expect(form.state.iban).toBe('05 0170 0000 0012 3456 7890 12')
  let answerSale = () => {}
  server.on(
    'POST /sales',
    () => new Promise((resolve) => (answerSale = () => resolve(answerWith({ sale: { id: 'S' } })))),
  )
  const selling = form.submit()
  await settle()

  let answerAccount = () => {}
  const late = answerWith({ account: { card } })
  server.on('GET /sales/payout-account', () => new Promise((resolve) => (answerAccount = () => resolve(late))))
  // This user's account request is left hanging and answered only after the next user has signed
  // in, when its card must no longer be filled in.
  await auth.markSignedIn()
  await settle()
  server.on('GET /sales/payout-account', answerWith({ account: null }))
  await auth.signOutLocally()
  await auth.markSignedIn()
  await settle()
  answerAccount()
  answerSale()
  await selling
  const { code: codeLeft, iban: ibanLeft, card: cardLeft, held, amount } = form.state
  expect([codeLeft, ibanLeft, cardLeft, held, amount]).toEqual(['', '', '', undefined, '25'])
  expect(navigator.current.path).toBe('/store/gift-cards/uusd')
  form.close()
})

test('a late refusal of the user before neither reaches the next one nor lets them sell twice', async () => {
  const { server, auth, form, settle, sent } = await openFilledForm()
  // Collects the resolvers in the order of arrival: 0 is the sale of the user before, 1 that of
  // the next.
  const answers: ((answer: FakeAnswer) => void)[] = []
  server.on('POST /sales', () => new Promise((resolve) => answers.push(resolve)))
  const before = form.submit()
  await settle()
  await auth.signOutLocally()
  await auth.markSignedIn()
  await settle()

  await form.requestQuote()
  form.setCode('OTHER-CODE')
  const selling = form.submit()
  await settle()
  answers[0]!(refuseWith('VALIDATION_FAILED', 422, { errors: { quote: ['نرخ؟'], iban: ['شبا؟'] } }))
  await before
  // Has to do nothing: the end of the earlier request must not clear the submitting flag of the
  // one still running, or the code would go out twice.
  await form.submit()
  expect(JSON.parse(JSON.stringify(form.state))).toMatchObject({ errors: {}, held: { quote: { id: 'q2' } } })
  expect(sent().map(({ body }) => body.voucher)).toEqual([code, 'OTHER-CODE'])
  answers[1]!(answerWith({ sale: { id: 'SEL-2' } }))
  await selling
  expect(form.state.submitting).toBe(false)
  form.close()
})

test('an account that loads after the first attempt does not turn the next one into another sale', async () => {
  let answerAccount = () => {}
  const account = new Promise<FakeAnswer>((resolve) => {
    answerAccount = () => resolve(savedAccount)
  })
  const { server, form, settle, sent } = await openForm({ initialAmount: '25' }, { account })
  server.on('POST /sales', refuseWith('SERVER_ERROR', 500))
  await form.requestQuote()
  form.setCode(code)
  form.setBankNumber('card', card)
  await form.submit()
  answerAccount()
  await settle()
  await form.submit()
  const [first, second] = sent().map(({ headers, body }) => [headers['Idempotency-Key'], body])
  // Had the late IBAN been filled in and sent, key and body would both differ here.
  expect(second).toEqual(first)
  form.close()
})

test('a guest signs in on the way and goes on with the same code; only the amount is in the address', async () => {
  const { auth, navigator, form, settle } = await openForm({ initialAmount: '25' }, { signedIn: false })
  await form.requestQuote()
  form.setCode(code)
  const signingIn = form.signInToSell()
  const target = '/store/gift-cards/uusd?direction=sell&amount=25&quote=1'
  expect(navigator.current.location).toBe(`/login?redirect=${encodeURIComponent(target)}`)
  await auth.markSignedIn()
  await settle()
  // Signing in starts a session, which drops the guest's price but keeps the code, as the sign-in
  // was started from the form.
  expect(form.state.held).toBeUndefined()
  navigator.pop()
  await signingIn
  expect([currentQuote(form.state)?.id, form.state.code, form.state.iban.length]).toEqual(['q2', code, 30])
  form.close()
})
