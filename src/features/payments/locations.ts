export const paymentLocation = (id: string) => `/payments/${encodeURIComponent(id)}`
