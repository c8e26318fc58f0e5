/**
 * Turns the server's identity status into a label and a tone for display. A status that isn't in
 * the map, such as the default "none" of the onboarding record, falls back to "not started".
 */
interface IdentityStatus {
  readonly label: string
  readonly tone: string
}

const notStarted: IdentityStatus = { label: 'شروع نشده', tone: 'neutral' }

const statuses = new Map<string, IdentityStatus>([
  ['required', { label: 'در انتظار شما', tone: 'warning' }],
  ['submitted', { label: 'در انتظار بررسی', tone: 'info' }],
  ['verified', { label: 'تأیید شده', tone: 'success' }],
  ['rejected', { label: 'رد شده', tone: 'danger' }],
  ['resubmission', { label: 'نیاز به ارسال دوباره', tone: 'danger' }],
])

/** How far a seller is with proving who they are. */
export const identityStatus = (status: string): IdentityStatus => statuses.get(status) ?? notStarted
