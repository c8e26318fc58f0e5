import type { Navigator } from '#core/navigation/navigator.ts'

export const orderLocation = (id: string) => `/orders/${encodeURIComponent(id)}`

/** Opens an order and its payment at once. Completes when the order is closed. */
export const goToOrderPayment = (navigator: Navigator, orderId: string) =>
  navigator.push(`${orderLocation(orderId)}?pay=1`)
