import type { LocalBackend } from '#backend/create-backend.ts'

/** The session proves to be over with the next request that sends something there, before any other call learns of it. */
export const endSessionWith = (backend: LocalBackend, path: string) =>
  backend.script.add({ path, method: 'POST', onArrival: () => backend.accounts.endSessions(() => true) })
