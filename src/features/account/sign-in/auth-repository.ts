import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { type JsonMap, readBoolField } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { TokenSet } from '#core/api/session/token-set.ts'
import type { TokenStore } from '#core/api/session/token-store.ts'
import { OtpChallenge } from './otp-challenge.ts'

/** The calls that sign a user in. Signing out is `AuthStateNotifier.signOut`. */
export class AuthRepository {
  #latestVerification = 0

  constructor(
    private readonly api: ApiClient,
    private readonly tokens: TokenStore,
  ) {}

  /** Has a code sent to a number, or sent again for the challenge of an earlier request. */
  async requestCode(mobile: string, challenge?: string): Promise<OtpChallenge> {
    const body = challenge === undefined ? { mobile, policy_acceptance: true } : { challenge }
    const read = (data: JsonMap) => OtpChallenge.fromJson(data, mobile)
    return (await this.api.post('/auth/otp/request', read, { authenticated: false, body })).data
  }

  /** Trades the code for a session and stores its tokens; nobody is told of it yet. */
  async verifyCode(challenge: string, code: string, referralCode: string | null) {
    const body = { challenge, code, ...(referralCode !== null && { referral_code: referralCode }) }
    const verification = ++this.#latestVerification
    const { data } = await this.api.post('/auth/otp/verify', readSignIn, { authenticated: false, body })
    // A late answer would put its account in the place of the one that was signed in since.
    if (verification !== this.#latestVerification) throw new ApiException('CANCELLED', defaultErrorMessage('CANCELLED'))
    await this.tokens.write(data.tokens)
    return { isNewCustomer: data.isNewCustomer }
  }
}

/** Only what signing in needs: the code is used up, whatever else the answer holds. */
const readSignIn = (data: JsonMap) => ({
  tokens: TokenSet.fromJson(requireMap(data, 'tokens')),
  isNewCustomer: readBoolField(data, 'is_new_customer'),
})
