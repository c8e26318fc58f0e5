/** The form for a top-up, beginning with an amount in tomans. */
export const topUpLocation = (toman: string) => `/wallet/top-up?amount=${toman}`
