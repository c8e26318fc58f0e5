/** Entries without a value are not sent. */
export type Query = Record<string, string | number | boolean | null | undefined>

export function queryEntries(query: Query): [name: string, value: string][] {
  return Object.entries(query).flatMap(([name, value]) =>
    value === null || value === undefined ? [] : [[name, String(value)]],
  )
}

export interface AnswerBodies {
  text: string
  bytes: Blob
  stream: ReadableStream<Uint8Array<ArrayBuffer>>
}

export interface HttpRequest<Kind extends keyof AnswerBodies> {
  readonly method: string
  readonly url: string
  readonly headers: Readonly<Record<string, string>>
  readonly body?: string | Blob
  readonly answer: Kind
  /** The longest silence of the server, in milliseconds. */
  readonly answerTimeout?: number
  /** The same once the answer has begun, where that may pause for longer. */
  readonly pauseTimeout?: number
  readonly onSendProgress?: (sent: number, total: number) => void
  readonly signal?: AbortSignal
  /** Goes on when the page is left meanwhile. */
  readonly keepalive?: boolean
}

export interface HttpAnswer<Body> {
  readonly status: number
  readonly headers: Headers
  readonly body: Body
}

/** Sends requests. Any status is an answer; only a call without one fails, with a `TransportFailure`. */
export interface HttpTransport {
  request<Kind extends keyof AnswerBodies>(request: HttpRequest<Kind>): Promise<HttpAnswer<AnswerBodies[Kind]>>
  /** The address of an API path. */
  resolveUrl(path: string, query?: Query): string
}

export class TransportFailure extends Error {
  override readonly name = 'TransportFailure'

  constructor(
    readonly kind: 'NETWORK' | 'TIMEOUT' | 'CANCELLED',
    reason: string = kind,
  ) {
    super(reason)
  }
}
