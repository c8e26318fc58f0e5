import { type JsonMap, readBoolField, readStringField } from '#core/api/json.ts'
import { readIntOrNull, requireString } from '#core/api/json-strict.ts'

/** A one-time code that the server has sent. */
export type OtpChallenge = ReturnType<typeof OtpChallenge.fromJson>

export const OtpChallenge = {
  /** `mobile` is the number as it was asked for. */
  fromJson: (json: JsonMap, mobile: string) => ({
    /** The server's id of this sign-in. */
    challenge: requireString(json, 'challenge'),
    maskedMobile: readStringField(json, 'mobile_masked'),
    codeLength: readIntOrNull(json, 'code_length') ?? 6,
    resendAfterSeconds: readIntOrNull(json, 'resend_after_seconds') ?? 60,
    mobile,
    /** No new message came: the code of a moment ago still holds. */
    codeReused: readBoolField(json, 'code_reused'),
  }),
}
