import { day, type PastOrder, threeTimes } from '#backend/core/past-orders.ts'

/** Past orders of areas that have no calls here yet: each takes its own along once it has. */
export const pastOrdersOfOthers: PastOrder[] = [
  { family: 'ai', title: 'اشتراک هوش مصنوعی', description: 'Pro', price: 790_000, hoursAgo: 3 * day },
  ...threeTimes({
    family: 'ai',
    title: 'اعتبار هوش مصنوعی',
    description: 'بستهٔ متوسط',
    price: 229_000,
    hoursAgo: 38 * day,
  }),
]
