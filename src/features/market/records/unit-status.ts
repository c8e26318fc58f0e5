/*
 * Puts the state of an order unit into words; a status without a label here counts as still
 * awaiting delivery.
 */
import type { MarketOrderUnit } from './market-order.ts'

const labels = new Map([
  ['delivered', 'تحویل شد'],
  ['replaced', 'جایگزین شد'],
  ['refunded', 'بازگشت وجه'],
  ['disputed', 'در پرونده'],
  ['cancelled', 'لغو شد'],
])

export const unitStatusLabel = ({ status }: MarketOrderUnit) => labels.get(status) ?? 'در انتظار تحویل'

export const isAwaited = ({ status }: MarketOrderUnit) => !labels.has(status)
