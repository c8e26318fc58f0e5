/*
 * Drives SteamWalletState against a fake server and a fake clock, with a real OrderPlacement whose
 * opening of an order is a spy. The cases are mostly about timing: answers that come late or out
 * of order, a login edited during its check, a session that ends in the middle of one. heldAnswers
 * lets a test choose the order in which answers arrive, and openWallet sets up a signed-in user
 * and can open the wallet again in the same container.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { OrderPlacement } from '#features/orders/order-placement.ts'
import { isQuoting, SteamWalletState } from './steam-wallet-state.ts'

// Price calls wait for a debounce, so the tests move this clock by 350 ms to let one go out.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** Settled by the test: `release(name)` lets the waiting answer go. */
function heldAnswers() {
  // Keyed by the amount or login asked about. Holding the same name twice would overwrite the
  // first resolver and leave that answer waiting for good.
  const waiting = new Map<string, () => void>()
  return {
    hold: (name: string) => new Promise<void>((resolve) => waiting.set(name, resolve)),
    release: async (name: string) => {
      // Lets the request reach the server first; until then nothing waits under this name and the
      // call below would throw.
      await vi.advanceTimersByTimeAsync(0)
      waiting.get(name)!()
      // Lets the answer travel back into the state before the test looks at it.
      await vi.advanceTimersByTimeAsync(0)
    },
  }
}

function openWallet(server: FakeServer) {
  const container = testContainer(server)
  container.read(authStateProvider.notifier).markSignedIn('anna')
  const openOrder = vi.fn()
  const order = new OrderPlacement(container, openOrder)
  order.open()
  // Each call makes a new state over the same container and order, as when the user comes back to
  // the page; only what was drafted can carry over.
  const openAgain = () => {
    // The user is signed in whenever a test checks or submits, so the navigator is never needed
    // and an empty object will do.
    const wallet = new SteamWalletState(container, {} as Navigator, order)
    wallet.open()
    return wallet
  }
  return { container, wallet: openAgain(), openAgain, order, openOrder }
}

test('only the price of the shown amount is shown and ordered', async () => {
  const { hold, release } = heldAnswers()
  const server = new FakeServer()
    .on('GET /games/steam/wallet/quote', async ({ url }) => {
      const amount = url.searchParams.get('amount')!
      await hold(amount)
      return amount === '600'
        ? refuseWith('VALIDATION_FAILED', 422, { message: 'زیاد است.' })
        : answerWith({ toman: `${amount}0000` })
    })
    .on('POST /games/steam/wallet/check', answerWith({ ok: true, message: 'آماده است.' }))
    .on('POST /games/steam/wallet/orders', answerWith({ order: { id: 'VL-1' } }))
  const { wallet, order, openOrder } = openWallet(server)
  wallet.setLogin(' niloufar ')
  await wallet.checkLogin()

  // With no amount there is no price to ask for, so the refusal stays.
  await wallet.submit()
  expect(order.state.error).toBe('مبلغ شارژ را وارد کنید.')
  wallet.setAmount('10')
  await vi.advanceTimersByTimeAsync(350)
  wallet.setAmount('100')
  // Pressed before the price was even asked.
  const pressed = wallet.submit()
  await release('100')
  await pressed
  // The answer for 10 comes after the one for 100 and must not replace it: the price stays
  // 1000000, which is 100 followed by four zeros.
  await release('10')
  expect(wallet.state.quote).toBe('1000000')
  // The first press only fetched the price. An order needs a second press, made with the price in
  // view.
  expect(server.received('POST /games/steam/wallet/orders')).toEqual([])

  await wallet.submit()
  expect(openOrder).toHaveBeenCalledWith('VL-1')
  expect(server.received('POST /games/steam/wallet/orders').map(({ body }) => body)).toEqual([
    { steam_login: 'niloufar', amount: '100', currency: 'USD' },
  ])

  wallet.setAmount('600')
  await vi.advanceTimersByTimeAsync(350)
  // The request is out but held, so there is neither a price nor an error yet.
  expect(isQuoting(wallet.state)).toBe(true)
  await release('600')
  expect([wallet.state.quote, wallet.state.amountError, isQuoting(wallet.state)]).toEqual([null, 'زیاد است.', false])
})

test('a price that got lost is asked for again with the next press', async () => {
  const server = new FakeServer().on('GET /games/steam/wallet/quote', refuseWith('SERVER_ERROR', 500))
  const { wallet, order } = openWallet(server)
  wallet.setAmount('10')
  await vi.advanceTimersByTimeAsync(350)
  expect(wallet.state.amountError).not.toBeNull()
  server.on('GET /games/steam/wallet/quote', answerWith({ toman: '1000' }))
  // This press first refuses for want of a price, then asks again; the answer clears both the
  // refusal and the amount's error.
  await wallet.submit()
  expect([wallet.state.quote, wallet.state.amountError, order.state.error]).toEqual(['1000', null, null])
})

test('the check of one account says nothing of another', async () => {
  const { hold, release } = heldAnswers()
  const server = new FakeServer()
    .on('GET /games/steam/wallet/quote', answerWith({ toman: '1000' }))
    .on('POST /games/steam/wallet/check', async ({ body }) => {
      await hold(String(body.steam_login))
      return answerWith({ ok: true, message: '' })
    })
  const { wallet, order } = openWallet(server)
  wallet.setAmount('10')
  await vi.advanceTimersByTimeAsync(350)
  wallet.setLogin('anna')
  void wallet.checkLogin()
  // checkLogin reads the field only after awaiting the sign-in check. Without this step it would
  // read 'bella' and no answer would wait under 'anna'.
  await vi.advanceTimersByTimeAsync(0)
  wallet.setLogin('bella')
  await release('anna')
  // The edit had already reset both fields, and the answer for 'anna' finds another login in the
  // field and is dropped.
  expect([wallet.state.check, wallet.state.checking]).toEqual([null, false])

  void wallet.checkLogin()
  await release('bella')
  expect(wallet.state.check?.ok).toBe(true)
  // Even the way back to a login asked about earlier needs a new check, since every edit clears
  // the last one.
  wallet.setLogin('anna')
  await wallet.submit()
  expect(order.state.error).toBe('پیش از خرید، حساب استیم را بررسی کنید.')
  expect(server.received('POST /games/steam/wallet/orders')).toEqual([])
})

test('what was typed is there again with its price, until it is ordered', async () => {
  const server = new FakeServer()
    .on('GET /games/steam/wallet/quote', answerWith({ toman: '1000' }))
    .on('POST /games/steam/wallet/check', answerWith({ ok: true, message: '' }))
    .on('POST /games/steam/wallet/orders', answerWith({ order: { id: 'VL-1' } }))
  const { wallet, openAgain } = openWallet(server)
  wallet.selectCurrency('EUR')
  wallet.setAmount('10')
  wallet.setLogin('anna')
  wallet.close()
  const again = openAgain()
  // Opening asks for the price of the restored amount by itself; nothing is typed here.
  await vi.advanceTimersByTimeAsync(350)
  expect(again.state).toMatchObject({ amount: '10', currency: 'EUR', login: 'anna', quote: '1000', check: null })
  await again.checkLogin()
  await again.submit()
  // Placing the order ended the draft, so a third opening starts empty.
  expect(openAgain().state).toMatchObject({ amount: '', login: '' })
})

test('a check that finds the session over tells why the field is empty, and the next sign-in fills it again', async () => {
  const server = new FakeServer().on('GET /games/steam/wallet/quote', answerWith({ toman: '1000' }))
  const { container, wallet, order } = openWallet(server)
  wallet.setAmount('10')
  // The session ends before the refusal arrives, so the login is already emptied when checkLogin
  // goes on.
  server.on('POST /games/steam/wallet/check', () => {
    void container.read(authStateProvider.notifier).signOutLocally()
    return refuseWith('SERVER_ERROR', 401, { message: 'دوباره وارد شوید.' })
  })
  wallet.setLogin('anna')
  await wallet.checkLogin()
  // With the field empty there is no login to attach the message to, so it shows up as the order's
  // error.
  expect([wallet.state.login, wallet.state.checking, order.state.error]).toEqual(['', false, 'دوباره وارد شوید.'])
  // The same user signs in again: the draft returns, and the change of the auth state asks for its
  // price.
  await container.read(authStateProvider.notifier).markSignedIn('anna')
  await vi.advanceTimersByTimeAsync(350)
  expect(wallet.state).toMatchObject({ amount: '10', login: 'anna', quote: '1000' })
})
