import type { Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'

export type Json = Record<string, unknown>

interface FailureDetails {
  errors?: Record<string, string[]>
  meta?: Json
}

export class ApiFailure extends Error {
  constructor(
    readonly code: string | null,
    readonly status: number,
    message: string,
    readonly details: FailureDetails = {},
  ) {
    super(message)
  }
}

/** Ends the call with an error answer. */
export function fail(code: string | null, status: number, message: string, details?: FailureDetails): never {
  throw new ApiFailure(code, status, message, details)
}

/** Refuses a form for what stands in one of its fields. */
export function refuse(field: string, message: string): never {
  fail('VALIDATION_FAILED', 422, message, { errors: { [field]: [message] } })
}

/** Refuses a request that no correct application sends. The journeys fail on it too. */
export class ClientFault extends ApiFailure {
  constructor(reason: string) {
    super('BAD_REQUEST', 400, `درخواست نادرست است: ${reason}`)
  }
}

export function ok(
  c: Context,
  data: Json = {},
  { meta = {}, message = null }: { meta?: Json; message?: string | null } = {},
) {
  const answer = answerText(c, {
    success: true,
    data,
    meta: { ...meta, server_time: c.get('now') },
    message,
    request_id: requestId(c),
  })
  return c.body(answer, 200, { 'Content-Type': 'application/json' })
}

/** The back end's own pages and files are named without an origin; the application gets whole addresses. */
export function answerText(c: Context, answer: Json): string {
  const { origin } = new URL(c.req.url)
  return JSON.stringify(answer).replaceAll('"/backend/', `"${origin}/backend/`)
}

export function failureAnswer(c: Context, failure: ApiFailure) {
  const { errors = {}, meta = {} } = failure.details
  const code = failure.code === null ? {} : { code: failure.code }
  return c.json(
    { success: false, ...code, message: failure.message, errors, meta, request_id: requestId(c) },
    failure.status as ContentfulStatusCode,
  )
}

function requestId(c: Context): string {
  return c.req.header('X-Request-Id') ?? crypto.randomUUID()
}
