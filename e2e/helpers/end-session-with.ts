import type { LocalBackend } from '#backend/create-backend.ts'

/** The session proves to be over with the next such request, before any other call learns of it. */
export const endSessionWith = (backend: LocalBackend, path: string, method = 'POST') =>
  backend.script.add({ path, method, onArrival: () => backend.accounts.endSessions(() => true) })
