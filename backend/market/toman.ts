import { refuse } from '#backend/core/answers.ts'

/** An amount as the market's answers carry it; the rest of the back end has `money`. */
export const toman = (amount: number) => ({ toman: amount.toLocaleString('en-US'), irr: String(amount * 10) })

/** An amount as a customer typed it, with or without commas. */
export function readToman(field: string, text: string): number {
  const amount = Number(text.replaceAll(',', ''))
  if (!Number.isSafeInteger(amount) || amount <= 0) refuse(field, 'مبلغ را به تومان و بدون اعشار بنویسید.')
  return amount
}
