/** An API path with each value as one segment: apiPath`/orders/${id}/deliveries`. */
export function apiPath(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return String.raw({ raw: texts }, ...values.map(pathSegment))
}

function pathSegment(value: string | number): string {
  const text = String(value)
  // An address is resolved before it is sent: these would reach another path than the one meant.
  if (text === '' || text === '.' || text === '..') throw new Error(`"${text}" is no path segment`)
  return encodeURIComponent(text)
}
