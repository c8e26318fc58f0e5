import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { OrderDelivery } from '../order-delivery.ts'
import { OrderDeliveryCard } from './OrderDeliveryCard.tsx'

const notReady = 'اطلاعات تحویل هنوز آماده نیست.'

test.each([
  [{ codes: [] }, notReady],
  [{ codes: [{ code: null }] }, notReady],
  [{ codes: [{ code: 'XK7M' }] }, 'XK7M'],
  [{ codes: [{ code: null, pin: '4321' }] }, '4321'],
  [{ details: 'کد پیامک شد.' }, 'کد پیامک شد.'],
  [{ transaction_hash: '0x7f3a' }, '0x7f3a'],
])('of the codes in %j the user reads "%s"', (content, text) => {
  const delivery = OrderDelivery.fromJson({ kind: 'codes', ...content })
  const card = { delivery, orderId: 'VL-1', webUrl: '', isCardRevealed: false, toggleCard: () => {} }
  expect(renderToStaticMarkup(<OrderDeliveryCard {...card} />)).toContain(text)
})
