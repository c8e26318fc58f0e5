import type { SecureStore } from '#platform/secure-store.ts'

/**
 * A store that can't be read holds nothing of use any more, its key is gone or broken:
 * all of it is deleted, and the user signs in anew.
 */
export async function readSecureValue(store: SecureStore, key: string): Promise<string | null> {
  try {
    return await store.read(key)
  } catch {
    await store.deleteAll().catch(() => {})
    return null
  }
}
