/** A money value as the answers carry it. Inside the back end amounts are whole tomans. */
export function money(toman: number) {
  return {
    amount: String(toman * 10),
    currency: 'IRR',
    formatted: toman.toLocaleString('en-US'),
    unit: 'تومان',
    toman,
  }
}
