import { type JsonMap, readIntField, readLtrStringOrNull, readStringOrNull } from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

/** A friend who joined with the user's code. */
export type ReferralInvitee = ReturnType<typeof ReferralInvitee.fromJson>

export const ReferralInvitee = {
  fromJson: (json: JsonMap) => ({
    name: readLtrStringOrNull(json, 'name'),
    joinedAt: readStringOrNull(json, 'joined_at'),
    purchases: readIntField(json, 'purchases'),
    /** The commission that this friend has brought. */
    generated: parseMoneyOrNull(json.generated),
    status: readStringOrNull(json, 'status'),
    statusLabel: readLtrStringOrNull(json, 'status_label'),
  }),
}

/** What the user earned from one purchase of a friend. */
export type ReferralCommission = ReturnType<typeof ReferralCommission.fromJson>

export const ReferralCommission = {
  fromJson: (json: JsonMap) => ({
    amount: parseMoneyOrNull(json.amount),
    status: readStringOrNull(json, 'status'),
    statusLabel: readLtrStringOrNull(json, 'status_label'),
    /** How the friend's order number ends; the rest is the friend's own business. */
    orderTail: readStringOrNull(json, 'order_tail'),
    createdAt: readStringOrNull(json, 'created_at'),
  }),
}

const inviteeTones = new Map([
  ['active', 'success'],
  ['suspended', 'danger'],
  ['expired', 'neutral'],
])

export const inviteeStatusTone = ({ status }: ReferralInvitee) => inviteeTones.get(status ?? '') ?? 'info'

const commissionTones = new Map([
  ['released', 'success'],
  ['approved', 'accent'],
  ['pending', 'warning'],
  ['under_review', 'warning'],
  ['cancelled', 'danger'],
  ['reversed', 'danger'],
])

export const commissionStatusTone = ({ status }: ReferralCommission) => commissionTones.get(status ?? '') ?? 'neutral'
