import {
  type JsonMap,
  looseIntOrNull,
  readDouble,
  readIntField,
  readLtrStringField,
  readStringField,
} from '#core/api/json.ts'
import { readNumberOrNull, readRecordOrNull } from './read-values.ts'
import { VideoModel } from './video-model.ts'

/** What a video will cost, for exactly the settings it was asked for. */
export type VideoQuote = ReturnType<typeof VideoQuote.fromJson>

export const VideoQuote = {
  fromJson: (json: JsonMap) => ({
    credits: readStringField(json, 'credits', '0'),
    toman: looseIntOrNull(json.toman),
    rialsPerCredit: readNumberOrNull(json, 'irr_per_credit'),
    /** Only when the user has too few credits. */
    shortfall: readRecordOrNull(json, 'shortfall', CreditShortfall.fromJson),
    /** The one that was priced: for "auto" the server's choice. */
    model: readRecordOrNull(json, 'model', VideoModel.fromJson),
    summary: readLtrStringField(json, 'summary'),
    /** Goes back with the job. */
    token: readStringField(json, 'token'),
    /** Credits by the key of the model. */
    modelCosts: readModelCosts(json.model_costs),
  }),
}

const readModelCosts = (json: unknown): ReadonlyMap<string, string> =>
  new Map(Object.entries(json ?? {}).flatMap(([key, credits]) => (credits === null ? [] : [[key, String(credits)]])))

export type CreditShortfall = ReturnType<typeof CreditShortfall.fromJson>

const CreditShortfall = {
  fromJson: (json: JsonMap) => ({
    credits: readIntField(json, 'credits'),
    /** The price of buying them. */
    toman: readIntField(json, 'toman'),
  }),
}

/** About what credits are worth; nothing where the server names no rate. */
export function tomanForCredits(
  { rialsPerCredit }: Pick<VideoQuote, 'rialsPerCredit'>,
  credits: string,
): number | null {
  const amount = readDouble(credits)
  return rialsPerCredit !== null && rialsPerCredit > 0 && amount !== null
    ? Math.round((amount * rialsPerCredit) / 10)
    : null
}
