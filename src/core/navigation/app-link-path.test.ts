import { expect, test } from 'vitest'
import { appLinkPath } from './app-link-path.ts'

const site = 'https://shop.test'

test.each<[link: string, location: string | undefined]>([
  [`${site}/account/orders/ORD-1234`, '/orders/ORD-1234'],
  ['http://www.SHOP.test/account/orders/ORD-1234', '/orders/ORD-1234'],
  ['https://shop.test.evil.example/account/orders/ORD-1234', undefined],
  [`${site}/account/orders/x`, undefined],
  [site, '/home'],
  [`${site}/`, '/home'],
  [`${site}/account/tickets/create`, '/support'],
  [`${site}/gift-cards/`, '/store/gift-cards'],
  [`${site}/gift-cards/apple/us?direction=sell`, '/store/gift-cards/apple?direction=sell'],
  [`${site}/playstation/ps5`, '/store/playstation?platform=PS5'],
  [`${site}/playstation/PS5`, undefined],
  [`${site}/vps/any/plan`, '/store/vps'],
  [`${site}/account/vps`, '/vps/services'],
  [`${site}/payments/abcd_1234/return?status=ok`, '/payments/abcd_1234'],
  [`${site}/ai/presentations/Deck123456?run=Run1234567`, '/ai/tools/presentation-maker?p=Deck123456'],

  ['varnelo://orders/ABC123', '/orders/ABC123'],
  ['varnelo://Orders/ABC123?pay=1', '/orders/ABC123'],
  ['varnelo://home', '/home'],
  ['varnelo://ai/video-face-swap', '/ai/tools/video-face-swap'],
  ['varnelo://orders/a.b', undefined],
  ['varnelo:////evil.example', undefined],
  ['varnelo://', undefined],
  ['ftp://shop.test/steam', undefined],
  ['nonsense', undefined],

  [`${site}/ai/tools/translator?from=short&run=Run1234567`, '/ai/tools/translator?run=Run1234567'],
  [`${site}/ai/tools/translator#?run=Run1234567`, '/ai/tools/translator'],
  [`${site}/ai/tools/summarizer?run=Run1234567`, '/ai/tools/summarizer'],
  [`${site}/ai/tools/quiz-generator?questions=bad,,x`, '/ai/tools/quiz-generator'],
  [`${site}/ai/tools/ad-copy-generator?product=gift-1`, '/ai/tools/ad-copy-generator?product=catalog%3Agift-1'],
  [`${site}/ai/tools/ad-copy-generator?product=vps:plan-2`, '/ai/tools/ad-copy-generator'],
  [
    `${site}/ai/tools/product-description-generator?product=vps:plan-2`,
    '/ai/tools/product-description-generator?product=vps%3Aplan-2',
  ],
  [`${site}/ai/tools/email-writer?mode=reply&text=%20hi%20`, '/ai/tools/email-writer?text=hi&mode=reply'],
  [`${site}/ai/tools/letter-writer?mode=reply&text=hi`, '/ai/tools/letter-writer?text=hi'],
])('%s opens %s', (link, location) => {
  expect(appLinkPath(link, site)).toBe(location)
})

test('a link brings at most 30 questions and 4,000 characters', () => {
  const tool = (name: string, query: string) => appLinkPath(`${site}/ai/tools/${name}?${query}`, site)
  const ids = Array.from({ length: 40 }, (_, index) => `question${100 + index}`)
  expect(tool('quiz-generator', `questions=bad,${ids}`)).toBe(`/ai/tools/quiz-generator?questions=${ids.slice(0, 30)}`)
  const text = 'x'.repeat(4000)
  expect(tool('translator', `sharedText=${text}`)).toBe(`/ai/tools/translator?sharedText=${text}`)
  expect(tool('translator', `sharedText=${text}x`)).toBe('/ai/tools/translator')
})
