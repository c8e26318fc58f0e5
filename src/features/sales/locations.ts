export const saleLocation = (id: string) => `/account/sales/${encodeURIComponent(id)}`
