export const orderLocation = (id: string) => `/orders/${encodeURIComponent(id)}`

export const paymentLocation = (id: string) => `/payments/${encodeURIComponent(id)}`

export const saleLocation = (id: string) => `/account/sales/${encodeURIComponent(id)}`
