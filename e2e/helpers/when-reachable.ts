import { expect } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'

/** Waits until messages get to the phone: the application asks for them once its first screen is complete. */
export const whenReachable = ({ log }: LocalBackend, since = 0) =>
  expect
    .poll(() => log.requests.slice(since).some(({ path, status }) => path === '/me/push-token' && status === 200))
    .toBe(true)
