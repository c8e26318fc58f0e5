import type { ApiException } from '#core/api/api-exception.ts'
import { type Cooldown, remainingSeconds } from '#core/api/countdown.ts'
import { readStringOrNull, tryReadInt } from '#core/api/json.ts'

/** A pause in the sending of codes, ordered by the server. */
export class RateLimitCooldown implements Cooldown {
  constructor(
    readonly until: Date,
    /** "mobile" pauses one number; anything else, such as "network", all of them. */
    readonly scope: string | null,
    readonly mobile: string | null,
  ) {}

  get hasExpired(): boolean {
    return remainingSeconds(this) === 0
  }

  appliesTo(mobile: string): boolean {
    return this.scope !== 'mobile' || mobile === this.mobile
  }
}

/** The pause that a refusal orders, if it does. `mobile` is the number that asked for a code. */
export function rateLimitCooldownFrom({ kind, meta }: ApiException, mobile: string | null = null) {
  const seconds = kind === 'RATE_LIMITED' ? (tryReadInt(meta, 'retry_after') ?? 0) : 0
  if (seconds <= 0) return null
  return new RateLimitCooldown(new Date(Date.now() + seconds * 1000), readStringOrNull(meta, 'scope'), mobile)
}
