/** The colour of an application's state. */
export const applicationTone = (status: string) =>
  status === 'pending_review' ? 'info' : status === 'rejected' ? 'danger' : 'warning'
