import { day, type PastOrder, threeTimes } from '#backend/core/past-orders.ts'

/** Past orders of areas that have no calls here yet: each takes its own along once it has. */
export const pastOrdersOfOthers: PastOrder[] = [
  { family: 'ai', title: 'اشتراک یک‌ماههٔ هوش مصنوعی وارنلو', price: 690_000, hoursAgo: 3 * day },
  ...threeTimes({ family: 'ai', title: 'بستهٔ 500 اعتبار هوش مصنوعی', price: 250_000, hoursAgo: 38 * day }),
]
