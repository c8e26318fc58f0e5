interface AmountLimits {
  min: number
  max: number
  decimals?: number
}

/** What is wrong with an amount that a customer typed; nothing if it can be had. */
export function amountFault(amount: string, { min, max, decimals = 2 }: AmountLimits, unit: string) {
  const pattern = decimals > 0 ? new RegExp(`^\\d+(\\.\\d{1,${decimals}})?$`) : /^\d+$/
  if (!pattern.test(amount)) return 'مبلغ را درست وارد کنید.'
  if (Number(amount) < min) return `حداقل مبلغ ${min.toLocaleString('en-US')} ${unit} است.`
  if (Number(amount) > max) return `حداکثر مبلغ ${max.toLocaleString('en-US')} ${unit} است.`
}

/** Tomans for an amount of up to two decimals. It is counted in hundredths: 1.1 × 171,000 comes out above 188,100. */
export const costOf = (amount: number, unitPrice: number) => (Math.round(amount * 100) * unitPrice) / 100
