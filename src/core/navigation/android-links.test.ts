import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { linkToPath } from './link-path.ts'

const manifest = readFileSync('android/app/src/main/AndroidManifest.xml', 'utf8')
const claims = [...manifest.matchAll(/android:(path|pathPrefix|pathPattern)="(.*?)"/g)].map(([, kind, path]) => {
  if (kind === 'pathPattern') return new RegExp(`^${path}$`)
  return new RegExp(kind === 'path' ? `^${path}$` : `^${path}`)
})

test.each([
  '/',
  '/account',
  '/account/notifications',
  '/account/orders',
  '/account/orders/ORD-1234',
  '/account/referral',
  '/account/sales',
  '/account/sales/SL-1234',
  '/account/security',
  '/account/tickets',
  '/account/tickets/create',
  '/account/tickets/TK-1234',
  '/account/transactions',
  '/account/virtual-numbers/VN-1234',
  '/account/vps',
  '/account/vps/VPS-1234',
  '/account/wallet',
  '/ai',
  '/ai/chat',
  '/ai/chat/Chat123456',
  '/ai/presentations/Deck123456',
  '/ai/social-content/Post123456',
  '/ai/tools/translator',
  '/ai/video-character-swap',
  '/ai/video-face-swap',
  '/ai/video-generator',
  '/blog/how-to-pay',
  '/games',
  '/gift-cards',
  '/gift-cards/apple/us',
  '/invite/abcd12',
  '/payments/abcd_1234',
  '/payments/abcd_1234/return',
  '/playstation',
  '/playstation/games/gran-turismo',
  '/playstation/ps4',
  '/playstation/ps5',
  '/steam',
  '/steam/games/portal',
  '/steam/search',
  '/steam/wallet',
  '/stories',
  '/stories/01HZY3V7Q8N5K2M4P6R9T1W3X5',
  '/terms',
  '/virtual-number',
  '/vps',
  '/vps/any/plan',
])('the Android package takes %s exactly when it knows a place for it', (path) => {
  const isClaimed = claims.some((claim) => claim.test(path))
  expect(isClaimed).toBe(linkToPath(`https://shop.test${path}`, 'https://shop.test') !== undefined)
})
