import {
  hasLabel,
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseWorkingHours } from '#features/market/records/working-hours.ts'

/** A user's way to a store of their own. */
export type SellerOnboarding = ReturnType<typeof SellerOnboarding.fromJson>

export const SellerOnboarding = {
  fromJson(json: JsonMap) {
    const seller = readMapOrNull(json, 'seller')
    const terms = readMapField(json, 'terms')
    return {
      /** None before the request is started. */
      seller: seller && OnboardingSeller.fromJson(seller),
      /** New sellers may apply. */
      open: readBoolField(json, 'open'),
      /** Which steps are done: "terms", "profile", "identity", "payout", "documents". */
      checklist: new Map(
        Object.entries(readMapField(json, 'checklist')).map(([step, isDone]) => [step, isDone === true]),
      ),
      identity: readStringField(json, 'identity', 'none'),
      /** Those that have been sent. */
      documents: readMapList(json, 'documents').map((document) => ({
        kind: readStringField(document, 'kind'),
        label: readLtrStringField(document, 'label'),
      })),
      documentKinds: readMapList(json, 'document_kinds').map(DocumentKind.fromJson).filter(hasLabel),
      termsAccepted: readBoolField(terms, 'accepted'),
      termsLinks: readMapList(terms, 'links').map(TermsLink.fromJson),
      /** The web address before a store's slug. */
      shopUrlPrefix: readStringField(json, 'shop_url_prefix'),
      /** "kyc_verify_link" when the identity page is to be opened. */
      next: readStringOrNull(json, 'next'),
    }
  },
}

const DocumentKind = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readLtrStringField(json, 'label'),
    required: readBoolField(json, 'required'),
  }),
}

const TermsLink = {
  fromJson: (json: JsonMap) => ({ title: readLtrStringField(json, 'title'), url: readStringField(json, 'url') }),
}

export type OnboardingSeller = ReturnType<typeof OnboardingSeller.fromJson>

export const OnboardingSeller = {
  fromJson(json: JsonMap) {
    const status = readMapField(json, 'status')
    const payout = readMapField(json, 'payout')
    return {
      statusKey: readStringField(status, 'key'),
      statusLabel: readLtrStringField(status, 'label'),
      /** Why it was sent back. */
      statusReason: readLtrStringOrNull(json, 'status_reason'),
      active: readBoolField(json, 'active'),
      editable: readBoolField(json, 'editable'),
      storeName: readStringField(json, 'store_name'),
      slug: readStringOrNull(json, 'slug'),
      tagline: readStringOrNull(json, 'tagline'),
      about: readStringOrNull(json, 'about'),
      /** "individual" or "business". */
      type: readStringField(json, 'type', 'individual'),
      businessName: readStringOrNull(json, 'business_name'),
      businessRegistrationNo: readStringOrNull(json, 'business_registration_no'),
      representativeName: readStringOrNull(json, 'representative_name'),
      representativeRole: readStringOrNull(json, 'representative_role'),
      /** It is on file; the number itself never comes back. */
      hasBusinessNationalId: readBoolField(json, 'has_business_national_id'),
      workingHours: parseWorkingHours(json.working_hours),
      /** The end of the account's number. */
      payoutHint: readStringOrNull(payout, 'hint'),
      payoutHolder: readStringOrNull(payout, 'holder'),
      payoutBank: readLtrStringOrNull(payout, 'bank'),
      payoutVerified: readBoolField(payout, 'verified'),
    }
  },
}
