/*
 * Sends one-time codes to mobile numbers and exchanges a right code for the number it went to.
 * `request` creates a challenge or hands out the last one again, `resend` leads back to it through
 * the number, and `verify` ends the challenges of that number. All of them work on one list in
 * order of sending, and ages come from the given clock.
 */
import { randomInt } from 'node:crypto'
import { fail } from './answers.ts'
import type { Clock } from './clock.ts'
import { newId } from './ids.ts'

interface Challenge {
  id: string
  mobile: string
  code: string
  sentAt: number
  wrongTries: number
}

const codeLength = 6
const resendSeconds = 60
const validSeconds = 300
const codesPerHour = 5
const tries = 5

export class OneTimeCodes {
  /**
   * Oldest first, because new ones are pushed at the end: the limits below rely on `at(-1)` being
   * the latest and `sent[0]` the oldest.
   */
  #challenges: Challenge[] = []

  constructor(
    private readonly clock: Clock,
    private readonly onSent: (mobile: string, code: string) => void,
  ) {}

  /** The code that the phone with this number received last. */
  latest(mobile: string): string | undefined {
    return this.#challenges.findLast((challenge) => challenge.mobile === mobile)?.code
  }

  request(mobile: string) {
    const sent = this.#challenges.filter((challenge) => challenge.mobile === mobile && this.#age(challenge) < 3600)
    const last = sent.at(-1)
    // Within a minute the same challenge is answered again and nothing is sent. Once its five
    // tries are used up it is of no use, so a new code may go out at once.
    if (last && this.#age(last) < resendSeconds && last.wrongTries < tries) return this.#answer(last, true)
    if (sent.length >= codesPerHour) {
      // A place frees up when the oldest code of the hour turns an hour old: if that was sent 3000
      // seconds ago, the wait is 600.
      const wait = Math.ceil(3600 - this.#age(sent[0]!))
      fail('RATE_LIMITED', 429, 'تعداد کدهای ارسالی زیاد بود. کمی بعد دوباره تلاش کنید.', {
        meta: { retry_after: wait, scope: 'mobile' },
      })
    }
    const challenge = { id: newId('otp'), mobile, code: newOneTimeCode(), sentAt: this.clock.now(), wrongTries: 0 }
    this.#challenges.push(challenge)
    this.onSent(mobile, challenge.code)
    return this.#answer(challenge, false)
  }

  resend(id: string) {
    const challenge = this.#challenges.find((candidate) => candidate.id === id)
    // Only an unknown id fails here. One past its 300 seconds still leads to its number, and the
    // answer may carry another id.
    if (!challenge) expired()
    return this.request(challenge.mobile)
  }

  /** Uses the code up and gives the mobile number it was sent to. */
  verify(id: string, code: string): string {
    const challenge = this.#challenges.find((candidate) => candidate.id === id)
    if (!challenge || this.#age(challenge) > validSeconds) expired()
    // Checked before the code is compared, so after five wrong tries even the right code is
    // refused.
    if (challenge.wrongTries >= tries) {
      fail('OTP_TOO_MANY_ATTEMPTS', 429, 'کد چند بار نادرست وارد شد. کد جدید بگیرید.')
    }
    if (challenge.code !== code) {
      challenge.wrongTries += 1
      fail('OTP_INVALID', 422, 'کد درست نیست.', {
        errors: { code: ['کد درست نیست. کد پیامک‌شده را دوباره وارد کنید.'] },
      })
    }
    // Every challenge of this number goes, not just this one: older codes stop working and the
    // hourly count starts again.
    this.#challenges = this.#challenges.filter((other) => other.mobile !== challenge.mobile)
    return challenge.mobile
  }

  #age(challenge: Challenge): number {
    // The clock counts in milliseconds, the limits above in seconds.
    return (this.clock.now() - challenge.sentAt) / 1000
  }

  #answer(challenge: Challenge, reused: boolean) {
    return {
      challenge: challenge.id,
      mobile_masked: maskMobile(challenge.mobile),
      code_length: codeLength,
      resend_after_seconds: Math.ceil(resendSeconds - this.#age(challenge)),
      expires_in_seconds: Math.ceil(validSeconds - this.#age(challenge)),
      code_reused: reused,
    }
  }
}

/**
 * The upper bound is exclusive, so codes run from 100000 to 999999 and never start with a zero
 * that could get lost.
 */
const newOneTimeCode = () => String(randomInt(10 ** (codeLength - 1), 10 ** codeLength))

function expired(): never {
  fail('OTP_EXPIRED', 422, 'این کد دیگر معتبر نیست. کد جدید بگیرید.')
}

/**
 * Keeps four digits at each end: 09351112233 becomes 0935***2233.
 */
export function maskMobile(mobile: string): string {
  return `${mobile.slice(0, 4)}***${mobile.slice(-4)}`
}
