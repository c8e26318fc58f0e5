import {
  type JsonMap,
  readBoolField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
  toIntOrZero,
} from '#core/api/json.ts'
import { requireStringOrNull } from '#core/api/json-strict.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'

/** The signed-in user's account. */
export type AccountSummary = ReturnType<typeof AccountSummary.fromJson>

export const AccountSummary = {
  fromJson(json: JsonMap) {
    const preferences = readMapField(json, 'notification_preferences')
    const customer = readMapField(json, 'customer')
    return {
      customer: CustomerProfile.fromJson(customer),
      serviceUpdates: preferences.service_updates !== false,
      promotional: preferences.promotional !== false,
      /** What the account may not do for now, in words. */
      restrictions: readMapList(json, 'restrictions')
        .map((item) => wrapLtrRuns(readStringOrNull(item, 'message') ?? readStringField(item, 'scope_label')))
        .filter((text) => text !== ''),
      /** Codes sold to the shop so far. */
      salesCount: toIntOrZero(json.sales_count ?? customer.sales_count),
    }
  },
}

const CustomerProfile = {
  fromJson(json: JsonMap) {
    for (const unused of ['first_name', 'member_since']) requireStringOrNull(json, unused)
    return {
      /** What the account goes by, also when the user has given no name. */
      name: readStringField(json, 'name'),
      /** What the user has given. */
      displayName: requireStringOrNull(json, 'display_name'),
      maskedMobile: readStringField(json, 'mobile_masked'),
      avatarUrl: requireStringOrNull(json, 'avatar_url'),
      kyc: KycStatus.fromJson(readMapOrNull(json, 'kyc') ?? {}),
      /** It was checked with the identity and stays as it is. */
      displayNameLocked: readBoolField(json, 'display_name_locked'),
    }
  },
}

/** Where the customer stands with proving who they are. */
export type KycStatus = ReturnType<typeof KycStatus.fromJson>

export const KycStatus = {
  fromJson(json: JsonMap) {
    const status = readStringField(json, 'status', 'not_required')
    return {
      status,
      /** The server's own wording of the status. */
      label: requireStringOrNull(json, 'label'),
      required: readBoolField(json, 'required'),
      /** The next step is the customer's. */
      actionRequired: readBoolField(json, 'action_required'),
      verifyUrl: requireStringOrNull(json, 'verify_url'),
      /** The reviewer's remark. */
      note: requireStringOrNull(json, 'note'),
      isApplicable: status !== 'not_required',
      isVerified: status === 'verified',
      isPendingReview: status === 'submitted' || status === 'under_review',
    }
  },
}
