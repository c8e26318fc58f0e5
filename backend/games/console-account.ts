import type { DeliveredGoods } from '#backend/core/orders.ts'

/** The sign-in of a PlayStation account, with what to do next. */
export const consoleAccount = (notes: string): DeliveredGoods => ({
  content: { kind: 'account', account: { email: 'ps-84127@mail.example', password: 'Tq7!mWz2#Lk', notes } },
})
