import type { Navigator } from '#core/navigation/navigator.ts'

/** `pays`: the order's payment opens by itself. */
export const orderLocation = (id: string, { pays = false } = {}) =>
  `/orders/${encodeURIComponent(id)}${pays ? '?pay=1' : ''}`

export const orderPaymentLocation = (id: string) => orderLocation(id, { pays: true })

/** Opens an order and its payment at once. Completes when the order is closed. */
export const goToOrderPayment = (navigator: Navigator, orderId: string) => navigator.push(orderPaymentLocation(orderId))
