import { type JsonMap, readStringOrNull, tryParseDateTime } from '#core/api/json.ts'
import { JsonShapeError, requireString } from '#core/api/json-strict.ts'

/** Refreshed this long before it ends, so that it does not end on the way. */
const expiryMargin = 30_000

/** How long new tokens are used before the phone asks for others, where it cannot tell their end. */
const trustedTime = 600_000

/** The tokens of one signed-in session. */
export class TokenSet {
  constructor(
    readonly accessToken: string,
    readonly refreshToken: string,
    readonly accessExpiresAt: Date,
    readonly sessionId = '',
  ) {}

  /** From the server just now, so they cannot be over yet: if they seem to be, the phone's clock runs ahead. */
  static fromJson(json: JsonMap): TokenSet {
    const expiry = tryParseDateTime(requireString(json, 'access_expires_at'))
    if (!expiry) throw new JsonShapeError('access_expires_at', 'a date')
    return new TokenSet(
      requireString(json, 'access_token'),
      requireString(json, 'refresh_token'),
      isOver(expiry) ? new Date(Date.now() + trustedTime) : expiry,
      readStringOrNull(json, 'session_id') ?? '',
    )
  }

  get isExpired(): boolean {
    return isOver(this.accessExpiresAt)
  }

  /** Of the same session, but newer. */
  isSuccessorOf(other: TokenSet): boolean {
    return this.sessionId === other.sessionId && this.accessExpiresAt > other.accessExpiresAt
  }
}

const isOver = (expiry: Date) => Date.now() > expiry.getTime() - expiryMargin
