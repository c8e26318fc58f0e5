/** A new random UUID, for requests and for idempotency keys. */
export function newRequestId(): string {
  return crypto.randomUUID()
}
