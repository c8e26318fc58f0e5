/**
 * Keeps the other tabs of the browser from doing the same until the function is called that this gives, or this page ends.
 * Gives nothing where another tab has the lock.
 */
export function takeLock(name: string): Promise<(() => void) | undefined> {
  // Only pages with a safe address have locks.
  const locks = globalThis.navigator?.locks as LockManager | undefined
  if (!locks) return Promise.resolve(() => {})
  return new Promise((resolve, reject) => {
    const hold = (lock: Lock | null) => (lock ? new Promise<void>((release) => resolve(release)) : resolve(undefined))
    locks.request(name, { ifAvailable: true }, hold).catch(reject)
  })
}
