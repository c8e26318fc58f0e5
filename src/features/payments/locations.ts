export const paymentLocation = (id: string) => `/payments/${encodeURIComponent(id)}`

/** What a payment's result is closed with when the user wants to pay in another way. */
export const otherWay = 'other way'
