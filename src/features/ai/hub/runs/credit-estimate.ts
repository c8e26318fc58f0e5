import { type JsonMap, readBoolField, readStringOrNull } from '#core/api/json.ts'

/** What a request will cost, as far as the server knows beforehand. */
export type CreditEstimate = ReturnType<typeof CreditEstimate.fromJson>

export const CreditEstimate = {
  fromJson: (json: JsonMap) => ({
    free: readBoolField(json, 'free'),
    estimatedCredits: readStringOrNull(json, 'estimated_credits'),
    maximumCredits: readStringOrNull(json, 'maximum_credits'),
  }),
}
