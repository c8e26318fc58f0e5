import type { Json } from './core/answers.ts'
import { correctHeaders } from './correct-headers.ts'
import { type BackendOptions, createBackend } from './create-backend.ts'

interface CallOptions {
  body?: Json | FormData
  token?: string
  key?: string
  headers?: Record<string, string | undefined>
}

export interface Answer {
  status: number
  success: boolean
  code?: string
  // biome-ignore lint/suspicious/noExplicitAny: tests look into answers of every shape
  data: any
  // biome-ignore lint/suspicious/noExplicitAny: as above
  meta: any
  errors?: Record<string, string[]>
}

/** A back end with a correct client for tests of a feature's calls. */
export function openTestClient(options: BackendOptions = {}) {
  const backend = createBackend(options)

  async function call(method: string, path: string, { body, token, key, headers }: CallOptions = {}): Promise<Answer> {
    const all: Record<string, string | undefined> = {
      ...correctHeaders(),
      Authorization: token && `Bearer ${token}`,
      'Idempotency-Key': key,
      // A form names its own type.
      ...(body instanceof FormData && { 'Content-Type': undefined }),
      ...headers,
    }
    const present = Object.entries(all).filter((entry): entry is [string, string] => entry[1] !== undefined)
    const response = await backend.fetch(
      new Request(`http://localhost/api/v1${path}`, {
        method,
        headers: present,
        body: body instanceof FormData ? body : body ? JSON.stringify(body) : null,
      }),
    )
    return { status: response.status, ...((await response.json()) as Omit<Answer, 'status'>) }
  }

  /** Signs in with a one-time code and gives the tokens. */
  async function signIn(mobile: string) {
    const { data: sent } = await call('POST', '/auth/otp/request', { body: { mobile, policy_acceptance: true } })
    const code = backend.codes.latest(mobile)!
    const { data } = await call('POST', '/auth/otp/verify', { body: { challenge: sent.challenge, code } })
    return data.tokens as { access_token: string; refresh_token: string }
  }

  return { backend, call, signIn }
}
