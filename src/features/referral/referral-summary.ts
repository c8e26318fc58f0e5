import {
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

/** The user's own invitation, and what came of it so far. */
export type ReferralSummary = ReturnType<typeof ReferralSummary.fromJson>

export const ReferralSummary = {
  fromJson: (json: JsonMap) => ({
    /** False while the programme is paused. */
    enabled: readBoolField(json, 'enabled'),
    code: readStringField(json, 'code'),
    link: readStringField(json, 'link'),
    /** The invitation through the Telegram bot. */
    telegramLink: readStringOrNull(json, 'telegram_link'),
    /** Goes along with the link. */
    shareText: readStringField(json, 'share_text'),
    rules: ReferralRules.fromJson(readMapField(json, 'rules')),
    stats: ReferralStats.fromJson(readMapField(json, 'stats')),
  }),
}

export type ReferralRules = ReturnType<typeof ReferralRules.fromJson>

export const ReferralRules = {
  fromJson: (json: JsonMap) => ({
    /** The commission in percent, without the sign. */
    rateLabel: readStringField(json, 'rate_label'),
    holdDays: readIntField(json, 'hold_days'),
    minOrderToman: readIntField(json, 'min_order_toman'),
  }),
}

export type ReferralStats = ReturnType<typeof ReferralStats.fromJson>

export const ReferralStats = {
  fromJson: (json: JsonMap) => ({
    invited: readIntField(json, 'invited'),
    /** Those who bought something. */
    converted: readIntField(json, 'converted'),
    earned: parseMoneyOrNull(json.earned),
    pending: parseMoneyOrNull(json.pending),
    thisMonth: parseMoneyOrNull(json.this_month),
  }),
}
