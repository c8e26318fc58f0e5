import { apiErrorFromEnvelope, apiErrorFromReading } from '#core/api/api-errors.ts'
import type { ApiErrorCode } from '#core/api/api-exception.ts'
import type { DeviceDescriptor } from '#core/api/device-descriptor.ts'
import { type HttpTransport, TransportFailure } from '#core/api/http/http-transport.ts'
import { decodeJsonMap, type JsonMap } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { TokenSet } from './token-set.ts'
import type { TokenStore } from './token-store.ts'

const sessionEnded: readonly ApiErrorCode[] = ['SESSION_REVOKED', 'REFRESH_INVALID', 'ACCOUNT_BLOCKED']

/** Trades the refresh token for new tokens, once for all calls that wait for them. */
export class TokenRefresher {
  #running: { readonly epoch: number; readonly result: Promise<TokenSet | null> } | null = null

  constructor(
    private readonly transport: HttpTransport,
    private readonly device: DeviceDescriptor,
    private readonly tokens: TokenStore,
  ) {}

  /** Gives null when there is no session or no new tokens could be had. */
  refresh({ force = false } = {}): Promise<TokenSet | null> {
    const { epoch } = this.tokens
    if (this.#running?.epoch !== epoch) {
      const result = this.#run(epoch, force).finally(() => {
        if (this.#running?.result === result) this.#running = null
      })
      this.#running = { epoch, result }
    }
    return this.#running.result
  }

  async #run(epoch: number, force: boolean): Promise<TokenSet | null> {
    const known = await this.tokens.read()
    if (!known || (!force && !known.isExpired)) return known
    // A refresh token works once, and another tab may have used it.
    const stored = await this.tokens.readAgain()
    if (!stored || (stored !== known && !stored.isExpired)) return stored
    const answer = await this.#request(stored.refreshToken)
    if (!answer) return null
    if (answer.status === 200 && answer.body.success === true) {
      const renewed = readTokens(answer.body)
      await this.tokens.renew(renewed, epoch)
      return renewed
    }
    const refusal = apiErrorFromEnvelope(answer.body, answer.status, answer.requestId)
    if (!refusal.isNamed || !sessionEnded.includes(refusal.kind)) return null
    // Another tab may have used it at the same moment, and its new tokens since.
    const newest = epoch === this.tokens.epoch ? await this.tokens.readAgain() : null
    if (newest !== stored) return newest
    await this.tokens.endSession(epoch, refusal)
    return null
  }

  async #request(refreshToken: string): Promise<{ status: number; body: JsonMap; requestId: string } | null> {
    const requestId = newRequestId()
    try {
      const { status, body } = await this.transport.request({
        method: 'POST',
        url: this.transport.resolveUrl('/auth/refresh'),
        headers: {
          ...this.device.headers,
          Accept: 'application/json',
          'Content-Type': 'application/json',
          'X-Request-Id': requestId,
        },
        body: JSON.stringify({ refresh_token: refreshToken }),
        answer: 'text',
      })
      return { status, body: decodeJsonMap(body), requestId }
    } catch (failure) {
      if (failure instanceof TransportFailure) return null
      throw failure
    }
  }
}

/** Fails as any call does whose answer can't be read: the calls that wait for the tokens pass that on. */
function readTokens(answer: JsonMap): TokenSet {
  try {
    return TokenSet.fromJson(requireMap(requireMap(answer, 'data'), 'tokens'))
  } catch (failure) {
    throw apiErrorFromReading(failure, 200)
  }
}
