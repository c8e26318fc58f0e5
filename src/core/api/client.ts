import { apiErrorFromEnvelope, apiErrorFromReading, apiErrorFromTransport } from './api-errors.ts'
import { ApiException } from './api-exception.ts'
import { ApiResponse } from './api-response.ts'
import type { DeviceDescriptor } from './device-descriptor.ts'
import { type HttpTransport, type Query, TransportFailure } from './http/http-transport.ts'
import { type EncodedBody, encodeBody, type RequestBody } from './http/request-body.ts'
import { decodeJsonMap, type JsonMap, readMapField } from './json.ts'
import { newRequestId } from './request-id.ts'
import { learnServerTime } from './server-clock.ts'
import { TokenRefresher } from './session/token-refresh.ts'
import type { TokenSet } from './session/token-set.ts'
import type { TokenStore } from './session/token-store.ts'

type Parse<T> = (data: JsonMap) => T

interface CallOptions {
  body?: RequestBody
  /** Loses its entries without a value. */
  query?: Query
  idempotencyKey?: string
  /** False for calls that never carry the session. */
  authenticated?: boolean
  /** In milliseconds, in place of 30 s. */
  answerTimeout?: number
  contentType?: string
  onSendProgress?: (sent: number, total: number) => void
  signal?: AbortSignal
  keepalive?: boolean
}

export type RequestHeaders = Readonly<Record<string, string>>

interface Call<T> {
  readonly method: string
  readonly path: string
  readonly parse: Parse<T>
  readonly options: CallOptions
  readonly body: EncodedBody | undefined
}

interface ExchangeOptions {
  readonly authenticated?: boolean
  /** The session that the call was made in. */
  readonly epoch?: number
}

/** The one way to the back end. Every call gives an `ApiResponse` or fails with an `ApiException`. */
export class ApiClient {
  readonly #refresher: TokenRefresher

  constructor(
    readonly transport: HttpTransport,
    private readonly device: DeviceDescriptor,
    private readonly tokens: TokenStore,
  ) {
    this.#refresher = new TokenRefresher(transport, device, tokens)
  }

  get<T>(path: string, parse: Parse<T>, options: Pick<CallOptions, 'query' | 'signal'> = {}) {
    return this.send('GET', path, parse, options)
  }

  post<T>(
    path: string,
    parse: Parse<T>,
    options: Pick<CallOptions, 'body' | 'idempotencyKey' | 'authenticated' | 'answerTimeout' | 'signal'> = {},
  ) {
    return this.send('POST', path, parse, options)
  }

  put<T>(
    path: string,
    body: JsonMap | Uint8Array<ArrayBuffer>,
    parse: Parse<T>,
    options: Pick<CallOptions, 'answerTimeout' | 'onSendProgress' | 'query' | 'contentType' | 'signal'> = {},
  ) {
    return this.send('PUT', path, parse, { ...options, body })
  }

  patch<T>(path: string, body: JsonMap, parse: Parse<T>, options: Pick<CallOptions, 'answerTimeout' | 'signal'> = {}) {
    return this.send('PATCH', path, parse, { ...options, body })
  }

  delete<T>(path: string, parse: Parse<T>) {
    return this.send('DELETE', path, parse)
  }

  async send<T>(method: string, path: string, parse: Parse<T>, options: CallOptions = {}): Promise<ApiResponse<T>> {
    const { epoch } = this.tokens
    for (const [name, value] of Object.entries(options.query ?? {})) {
      if (value === null || value === undefined) delete options.query?.[name]
    }
    const body = options.body && encodeBody(options.body, options.contentType)
    const call = { method, path, parse, options, body }
    return this.exchange((headers) => this.#request(call, headers), { authenticated: options.authenticated, epoch })
  }

  /**
   * Has a request sent by the rules of the session: with its tokens, renewed when the server calls them expired, and
   * the session ended where the server says so. `request` fails with an `ApiException` when it is refused.
   */
  async exchange<Answer>(
    request: (headers: RequestHeaders) => Promise<Answer>,
    { authenticated = true, epoch = this.tokens.epoch }: ExchangeOptions = {},
    isRepeated = false,
  ): Promise<Answer> {
    const headers = await this.buildHeaders({ authenticated, epoch })
    try {
      return await request(headers)
    } catch (error) {
      if (!authenticated || !(error instanceof ApiException)) throw error
      if (error.kind === 'TOKEN_EXPIRED' && !isRepeated && (await this.#renewTokens(headers, epoch))) {
        return this.exchange(request, { epoch }, true)
      }
      await this.#endSessionAfter(error, epoch)
      throw error
    }
  }

  async buildHeaders({
    requestId = newRequestId(),
    authenticated = true,
    epoch = this.tokens.epoch,
  } = {}): Promise<Record<string, string>> {
    const tokens = authenticated ? await this.currentTokens(epoch) : null
    return {
      ...this.device.headers,
      Accept: 'application/json',
      'Accept-Language': 'fa',
      'X-Request-Id': requestId,
      ...(tokens && { Authorization: `Bearer ${tokens.accessToken}` }),
    }
  }

  /** The tokens to send, refreshed first where they have expired; none once the session of that epoch is over. */
  async currentTokens(epoch = this.tokens.epoch): Promise<TokenSet | null> {
    const stored = await this.tokens.read()
    const current = stored?.isExpired ? ((await this.refreshTokens()) ?? stored) : stored
    return epoch === this.tokens.epoch ? current : null
  }

  refreshTokens(options?: { force?: boolean }): Promise<TokenSet | null> {
    return this.#refresher.refresh(options)
  }

  async #endSessionAfter(error: ApiException, epoch: number) {
    const { kind } = error
    const isOver =
      kind === 'AUTH_REQUIRED'
        ? (await this.tokens.read()) !== null
        : kind === 'SESSION_REVOKED' || kind === 'ACCOUNT_BLOCKED'
    if (isOver) await this.tokens.endSession(epoch, error)
  }

  async #request<T>(call: Call<T>, headers: RequestHeaders): Promise<ApiResponse<T>> {
    const { method, path, options, body } = call
    const requestId = headers['X-Request-Id']!
    const sentAt = Date.now()
    try {
      const { status, body: text } = await this.transport.request({
        method,
        url: this.transport.resolveUrl(path, options.query),
        headers: {
          ...headers,
          ...(body && { 'Content-Type': body.type }),
          ...(options.idempotencyKey && { 'Idempotency-Key': options.idempotencyKey }),
        },
        body: body?.content,
        answer: 'text',
        answerTimeout: options.answerTimeout,
        onSendProgress: options.onSendProgress,
        signal: options.signal,
        keepalive: options.keepalive,
      })
      const answer = decodeJsonMap(text)
      if (status < 200 || status > 299 || answer.success !== true) {
        throw apiErrorFromEnvelope(answer, status, requestId)
      }
      // A change that is sent again gets its first answer once more, however old that is.
      if (method === 'GET') learnServerTime(answer, sentAt)
      const message = typeof answer.message === 'string' ? answer.message : null
      return new ApiResponse(readData(call, answer, status, requestId), decodeJsonMap(answer.meta), message)
    } catch (failure) {
      if (failure instanceof TransportFailure) throw apiErrorFromTransport(failure, requestId)
      throw failure
    }
  }

  /** Whether a call whose token was refused as expired can be sent again with another. */
  async #renewTokens(refused: RequestHeaders, epoch: number): Promise<boolean> {
    if (epoch !== this.tokens.epoch) return false
    const stored = await this.tokens.read()
    // Another call may have got new tokens while this answer was on its way.
    const isRenewed = stored !== null && refused.Authorization !== `Bearer ${stored.accessToken}`
    const renewed = isRenewed || (await this.refreshTokens({ force: true })) !== null
    return renewed && epoch === this.tokens.epoch
  }
}

function readData<T>({ parse }: Call<T>, answer: JsonMap, status: number, requestId: string): T {
  try {
    return parse(readMapField(answer, 'data'))
  } catch (failure) {
    throw apiErrorFromReading(failure, status, requestId)
  }
}
