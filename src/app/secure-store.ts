import { BrowserSecureStore } from '#platform/secure-store.ts'

/** Opens while the rest of the application's code is still being read: the first request waits for it. */
export const secureStore = new BrowserSecureStore()
