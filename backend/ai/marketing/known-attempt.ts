import { createMiddleware } from 'hono/factory'
import type { ApiEnv } from '#backend/core/api.ts'
import type { Backend } from '#backend/parts.ts'

/** An attempt that brings a key and comes again, since its answer got lost, gets that answer and changes nothing twice. */
export const knownAttempt = (idempotent: Backend['idempotent']) =>
  createMiddleware<ApiEnv>((c, next) => (c.req.header('Idempotency-Key') ? idempotent(c, next) : next()))
