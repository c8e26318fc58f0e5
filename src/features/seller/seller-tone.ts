/** The colour of what a seller or an application is, such as "active" or "pending_review". */
export function sellerTone(status: string) {
  if (status === 'active') return 'success'
  if (status === 'pending_review') return 'info'
  return status === 'rejected' || status === 'suspended' ? 'danger' : 'warning'
}
