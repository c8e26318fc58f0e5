import { isValidElement } from 'react'
import { expect, test, vi } from 'vitest'
import type { AuthState } from '#core/api/session/auth-state.ts'
import { Navigator, type Page } from '#core/navigation/navigator.ts'
import { requireSignIn } from '#features/account/navigation.ts'
import { videoToolKindFromWord } from '#features/ai/hub/video-tool-kind.ts'
import { orderLocation } from '#features/orders/locations.ts'
import { notFound, routes } from './routes.tsx'
import { signInRedirect } from './sign-in-redirect.ts'

function open(
  location: string,
  { extra, authState = 'signedIn' as AuthState }: { extra?: unknown; authState?: AuthState } = {},
): Page {
  const redirect = (asked: string) => signInRedirect(authState, asked)
  const navigator = new Navigator({ routes, notFound, home: '/home', redirect })
  void navigator.push(location, extra)
  return navigator.current
}

/** What the page at a location receives, without what it receives nothing for. */
function received(location: string, extra?: unknown) {
  const page = open(location, { extra })
  const element = page.route.build(page)
  return isValidElement<object>(element)
    ? Object.fromEntries(Object.entries(element.props).filter(([, value]) => value !== undefined))
    : undefined
}

/** Every location of the application, first those that guests may open. */
const openLocations = `
  /home /store /ai /orders /account
  /store/search /store/gift-cards /store/gift-cards/apple-us /store/gaming /store/gaming/search
  /store/gaming/steam-gift /store/gaming/products/top-ups /store/steam /store/steam/wallet /store/steam/games/portal
  /store/playstation /store/playstation/games/gt-7 /store/virtual-numbers /store/virtual-numbers/telegram
  /store/vps /store/vps/basic
  /login /login/code /invite/ABCD12 /stories
  /ai/tools /ai/tools/summarizer /ai/tools/presentation-maker /ai/tools/article-writer /ai/tools/research-writer
  /ai/tools/instagram-caption /ai/tools/reels-script /ai/tools/translator /ai/tools/text-to-speech
  /ai/tools/ivr-voice-generator /ai/tools/resume-builder /ai/tools/resume-builder/profile
  /ai/tools/resume-builder/resumes/R1 /ai/tools/resume-builder/job /ai/tools/email-writer /ai/tools/letter-writer
  /ai/tools/question-solver /ai/tools/quiz-generator /ai/tools/quiz-generator/attempt /ai/tools/flashcard-generator
  /ai/tools/flashcard-generator/review /ai/tools/background-remover /ai/tools/image-upscaler /ai/tools/ad-copy-generator /ai/tools/product-description-generator
  /market /market/search /market/products/ab-1 /market/sellers/shop`

const protectedLocations = `
  /orders/77 /wallet /wallet/top-up /payments/p1 /settings /security/sessions /virtual-numbers/5 /vps/services
  /vps/services/9 /support /support/new /support/tickets/3 /notifications /referral /account/sales /account/sales/4
  /ai/account /ai/glossary /ai/writing-preferences /ai/pronunciations /ai/social-content/S1 /ai/brand-profiles
  /ai/live /ai/chat/new
  /market/me /market/orders /market/orders/1 /market/disputes /market/disputes/1 /market/messages /market/messages/7
  /market/wishlist /market/alerts /market/price-offers /market/seller /market/seller/start /market/seller/offers
  /market/seller/offers/new /market/seller/offers/42 /market/seller/offers/42/edit /market/seller/orders
  /market/seller/orders/1 /market/seller/finance /market/seller/reviews /market/seller/price-offers
  /market/seller/messages /market/seller/messages/7 /market/seller/settings /market/seller/level`

const listed = (locations: string) => locations.trim().split(/\s+/)

test('every location opens its own page for a signed-in user, and guests sign in first where they must', () => {
  const seen = new Map([[open('/nowhere').route, 'not found']])
  for (const location of [...listed(openLocations), ...listed(protectedLocations)]) {
    // A signed-in user is led on from there.
    if (location === '/login') continue
    const { route } = open(location)
    expect(seen.get(route), `shares its page with ${location}`).toBeUndefined()
    seen.set(route, location)
  }

  const asGuest = (location: string) => open(location, { authState: 'signedOut' }).location
  expect(listed(openLocations).map(asGuest)).toEqual(listed(openLocations))
  expect(listed(protectedLocations).map(asGuest)).toEqual(
    listed(protectedLocations).map((location) => `/login?redirect=${encodeURIComponent(location)}`),
  )
})

test.each<[AuthState, string, string]>([
  ['unknown', '/market/orders', '/market/orders'],
  ['signedOut', '/ai/tools?x=1', '/ai/tools?x=1'],
  ['signedOut', '/ai/toolsmith', '/login?redirect=%2Fai%2Ftoolsmith'],
  ['signedOut', '/wallets', '/wallets'],
  ['signedOut', '/wallet?from=home', '/login?redirect=%2Fwallet%3Ffrom%3Dhome'],
  ['signedOut', '/orders/12?pay=1', '/login?redirect=%2Forders%2F12%3Fpay%3D1'],
  ['signedIn', '/login?redirect=%2Fwallet', '/home'],
  ['signedIn', '/login/code', '/login/code'],
])('%s: %s leads to %s', (authState, asked, shown) => {
  expect(open(asked, { authState }).location).toBe(shown)
})

const sharedImage = { name: 'a.jpg', path: '/tmp/a.jpg' }

const paid = { orderLocation, renderBought: expect.any(Function) }

test.each<[location: string, props: object, extra?: unknown]>([
  [
    '/store/gift-cards/apple-us?direction=sell&amount=25&f.player=abc&quote=1',
    { slug: 'apple-us', direction: 'sell', amount: '25', fieldPrefill: new Map([['player', 'abc']]), autoQuote: true },
  ],
  ['/store/gaming/products/vouchers', { kind: 'gift-cards' }],
  ['/store/gaming/search?in=STEAM', { scope: 'all' }],
  ['/store/gaming/search?in=steam&q=gta', { scope: 'steam', query: 'gta' }],
  ['/store/virtual-numbers/telegram?country=abc', { serviceKey: 'telegram' }],
  ['/store/virtual-numbers/telegram?country=98', { serviceKey: 'telegram', countryId: 98 }],
  ['/store/playstation?platform=ps4', { platform: 'PS4' }],
  ['/orders/77?pay=true', { orderId: '77', opensPayment: false, renderServer: expect.any(Function) }],
  ['/wallet/top-up?amount=5e5', {}],
  ['/payments/p1?back=video', { paymentId: 'p1', ...paid, returnLabel: 'بازگشت و ساخت ویدئو' }],
  ['/payments/p1?back=home', { paymentId: 'p1', ...paid }],
  ['/login/code', {}],
  ['/login/code', { challenge: { id: 'c1' }, redirect: '/wallet' }, [{ id: 'c1' }, '/wallet']],
  ['/market/search?q=gift&sort=price_asc', { query: 'gift', sort: 'price_asc' }],
  ['/market/seller/offers/new', {}],
  ['/market/seller/offers/42/edit', { offerId: '42' }],
  ['/market/seller/messages/7', { conversationId: '7', isSeller: true }],
  ['/market/messages/7', { conversationId: '7', isSeller: false }],
  ['/ai/chat/new?prompt=%D8%B3%D9%84%D8%A7%D9%85', { firstPrompt: 'سلام' }],
  ['/ai/chat/AbCdEf1234', { conversationId: 'AbCdEf1234' }],
  [
    '/ai/tools/flashcard-generator?deck=short&questions=AAAAAAAAAA, bad ,BBBBBBBBBBBB',
    { questionIds: ['AAAAAAAAAA', 'BBBBBBBBBBBB'] },
  ],
  ['/ai/tools/ad-copy-generator?product=catalog:gift-card-1', { product: 'gift-card-1' }],
  ['/ai/tools/ad-copy-generator?product=vps:plan-2', {}],
  ['/ai/tools/product-description-generator?product=number:sms-1:ir', { product: 'number:sms-1:ir' }],
  ['/ai/tools/product-description-generator?product=catalog:x', {}],
  ['/ai/tools/video_face_swap?project=P1', { kind: videoToolKindFromWord('face_swap'), projectId: 'P1' }],
  [
    '/ai/tools/video-generator?project=P1&video_project=P2',
    { kind: videoToolKindFromWord('generator'), projectId: 'P2' },
  ],
  ['/ai/writing-preferences?tool=EMAIL', { tool: 'email_writer' }],
  ['/ai/tools/email-writer?mode=reply&text=hi', { tool: 'email_writer', prefill: 'hi', isReply: true }],
  ['/ai/tools/letter-writer?text=hi', { tool: 'letter_writer', prefill: 'handed over', isReply: false }, 'handed over'],
  ['/ai/tools/translator?sharedText=hi', { prefill: 'hi', startsAtOnce: true }, { autorun: true }],
  [
    '/ai/tools/resume-builder/job',
    { jobText: 'https://a.test', isShared: true },
    { sharedUrl: 'https://a.test', share: true },
  ],
  ['/ai/tools/question-solver', { sharedImage }, { sharedImage }],
  [
    '/ai/tools/summarizer?from=R1',
    { slug: 'summarizer', from: 'R1', sharedFile: sharedImage },
    { sharedFile: sharedImage },
  ],
])('%s hands its page %j', (location, props, extra) => {
  expect(received(location, extra)).toMatchObject(props)
})

test('a page starts afresh for other parameters and for every hand-off', () => {
  const identity = (location: string, extra?: unknown) => open(location, { extra }).identity
  expect(identity('/orders?family=vps')).not.toBe(identity('/orders'))
  const translator = '/ai/tools/translator?run=a'
  expect(identity(translator)).toBe(identity(translator))
  const handOff = { prefill: 'hi' }
  expect(identity(translator, handOff)).toBe(identity(translator, handOff))
  const others = [identity(translator), identity('/ai/tools/translator?run=b'), identity(translator, 'hi')]
  expect(new Set([...others, identity(translator, handOff), identity(translator, { ...handOff })]).size).toBe(5)
})

test('an action that needs an account runs for a signed-in user and leads a guest to sign in and back here', () => {
  const navigator = new Navigator({ routes, notFound, home: '/home' })
  void navigator.push('/market/products/ab-1?tab=offers')
  const action = vi.fn()
  requireSignIn(navigator, true, action)
  expect([action.mock.calls.length, navigator.current.path]).toEqual([1, '/market/products/ab-1'])
  requireSignIn(navigator, false, action)
  expect(action).toHaveBeenCalledOnce()
  expect(navigator.current.location).toBe('/login?redirect=%2Fmarket%2Fproducts%2Fab-1%3Ftab%3Doffers')
})
