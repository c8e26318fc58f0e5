import { isJsonMap, type JsonMap, readMapList } from './json.ts'

const wireCodes = [
  'AUTH_REQUIRED',
  'TOKEN_EXPIRED',
  'SESSION_REVOKED',
  'REFRESH_INVALID',
  'OTP_INVALID',
  'OTP_EXPIRED',
  'OTP_TOO_MANY_ATTEMPTS',
  'ACCOUNT_BLOCKED',
  'FORBIDDEN',
  'NOT_FOUND',
  'VALIDATION_FAILED',
  'IDEMPOTENCY_CONFLICT',
  'IDEMPOTENCY_KEY_REQUIRED',
  'INSUFFICIENT_BALANCE',
  'PRODUCT_UNAVAILABLE',
  'PRICE_CHANGED',
  'ORDER_ALREADY_COMPLETED',
  'ORDER_NOT_PAYABLE',
  'ACTION_NOT_ALLOWED',
  'PAYMENT_FAILED',
  'PAYMENT_UNAVAILABLE',
  'PROVIDER_UNAVAILABLE',
  'RISK_REVIEW_REQUIRED',
  'RESTRICTED',
  'FEATURE_DISABLED',
  'MAINTENANCE',
  'UPGRADE_REQUIRED',
  'RATE_LIMITED',
  'CONFLICT',
  'SERVER_ERROR',
  'NETWORK',
  'TIMEOUT',
  'CANCELLED',
  'UNKNOWN',
] as const

/** The kind of a failed call, as the server writes it. The last four are made here too. */
export type ApiErrorCode = (typeof wireCodes)[number]

const knownCodes: ReadonlySet<string> = new Set(wireCodes)

export function errorCodeFromWire(text: string | null): ApiErrorCode {
  return text !== null && knownCodes.has(text) ? (text as ApiErrorCode) : 'UNKNOWN'
}

type ApiErrorCategory =
  | 'network'
  | 'auth'
  | 'validation'
  | 'payment'
  | 'provider'
  | 'maintenance'
  | 'rateLimit'
  | 'server'
  | 'unknown'
  | 'business'

const categories: Partial<Record<ApiErrorCode, ApiErrorCategory>> = {
  NETWORK: 'network',
  TIMEOUT: 'network',
  AUTH_REQUIRED: 'auth',
  TOKEN_EXPIRED: 'auth',
  SESSION_REVOKED: 'auth',
  REFRESH_INVALID: 'auth',
  ACCOUNT_BLOCKED: 'auth',
  VALIDATION_FAILED: 'validation',
  OTP_INVALID: 'validation',
  OTP_EXPIRED: 'validation',
  PAYMENT_FAILED: 'payment',
  PAYMENT_UNAVAILABLE: 'payment',
  INSUFFICIENT_BALANCE: 'payment',
  ORDER_NOT_PAYABLE: 'payment',
  PROVIDER_UNAVAILABLE: 'provider',
  PRODUCT_UNAVAILABLE: 'provider',
  MAINTENANCE: 'maintenance',
  FEATURE_DISABLED: 'maintenance',
  UPGRADE_REQUIRED: 'maintenance',
  RATE_LIMITED: 'rateLimit',
  OTP_TOO_MANY_ATTEMPTS: 'rateLimit',
  SERVER_ERROR: 'server',
  UNKNOWN: 'unknown',
  CANCELLED: 'unknown',
}

interface ApiErrorDetails {
  /** The status of the error answer; null when none came. */
  readonly status?: number | null
  readonly fieldErrors?: ReadonlyMap<string, readonly string[]>
  readonly meta?: JsonMap
  /** What support can trace the call by. */
  readonly requestId?: string | null
  /** The server named the kind itself; else it is guessed from a status that a firewall's page has too. */
  readonly isNamed?: boolean
}

/** The one error of every failed call. Views show its message through `copyText`. */
export class ApiException extends Error {
  override readonly name = 'ApiException'
  readonly status: number | null
  readonly fieldErrors: ReadonlyMap<string, readonly string[]>
  readonly meta: JsonMap
  readonly requestId: string | null
  readonly isNamed: boolean

  constructor(
    readonly kind: ApiErrorCode,
    message: string,
    { status = null, fieldErrors = new Map(), meta = {}, requestId = null, isNamed = false }: ApiErrorDetails = {},
  ) {
    super(message)
    this.status = status
    this.fieldErrors = fieldErrors
    this.meta = meta
    this.requestId = requestId
    this.isNamed = isNamed
  }

  /** For logs and reports: without the message, which may name the user's own data. */
  override toString(): string {
    return `ApiException(${this.kind}, ${this.status}, ${this.requestId})`
  }

  get category(): ApiErrorCategory {
    return categories[this.kind] ?? 'business'
  }

  /** Worth another try: error views offer their retry button. */
  get isTransient(): boolean {
    return this.category === 'network' || this.category === 'server' || this.kind === 'RATE_LIMITED'
  }

  /** Whether the call was done is not known: no answer came, or none that can be read, such as a proxy's page. */
  get isUnanswered(): boolean {
    const isUnreadable = this.kind === 'UNKNOWN' || (this.status ?? 0) >= 500
    return this.isTransient || (isUnreadable && !this.isNamed)
  }

  get showsSupportCode(): boolean {
    return this.category === 'server' || this.category === 'payment' || this.kind === 'RISK_REVIEW_REQUIRED'
  }

  get firstMessage(): string {
    return [...this.fieldErrors.values()].flat()[0] ?? this.message
  }

  fieldMessage(field: string): string | null {
    return this.fieldErrors.get(field)?.[0] ?? null
  }

  get outcomeCode(): string | null {
    if (typeof this.meta.tool_code === 'string') return this.meta.tool_code
    if (this.kind === 'AUTH_REQUIRED') return 'sign_in'
    return this.kind === 'CONFLICT' ? 'conflict' : null
  }

  get toolCode(): string | null {
    return this.#metaText('tool_code') ?? (this.kind === 'AUTH_REQUIRED' ? 'sign_in' : null)
  }

  get errorCode(): string | null {
    return this.#metaText('error_code')
  }

  get actions(): JsonMap[] {
    return readMapList(this.meta, 'actions')
  }

  #metaText(key: string): string | null {
    const { details } = this.meta
    const found = [this.meta[key], isJsonMap(details) ? details[key] : null]
    return found.find((value) => typeof value === 'string') ?? null
  }
}
