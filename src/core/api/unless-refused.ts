import { ApiException } from './api-exception.ts'

/** For calls that nobody waits for: `call.catch(unlessRefused)`. Faults of the application still reach the crash reports. */
export function unlessRefused(failure: unknown) {
  if (!(failure instanceof ApiException)) throw failure
}
