import type { Navigator } from '#core/navigation/navigator.ts'

export const orderLocation = (id: string) => `/orders/${encodeURIComponent(id)}`

/** Of an order whose payment opens by itself. */
export const orderPaymentLocation = (id: string) => `${orderLocation(id)}?pay=1`

/** Opens an order and its payment at once. Completes when the order is closed. */
export const goToOrderPayment = (navigator: Navigator, orderId: string) => navigator.push(orderPaymentLocation(orderId))
