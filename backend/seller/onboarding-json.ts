import type { Customer } from '#backend/core/accounts.ts'
import type { Json } from '#backend/core/answers.ts'
import { ibanBanks } from '#backend/core/banks.ts'
import type { Store } from '#backend/market/store.ts'
import { storeStatusLabels } from './hub-json.ts'
import { documentKinds, ibanHint, type SellerRecord } from './seller-records.ts'

export const isEditable = ({ status }: Store) => status === 'draft' || status === 'rejected'

/** Which steps are done. Nobody asks a person for papers; a company may send its own later, and is sent back for them. */
export const checklistOf = (customer: Customer, store: Store, record: SellerRecord) => ({
  terms: record.termsAccepted,
  profile: store.name !== '' && store.slug !== '',
  identity: customer.kyc.status === 'verified',
  payout: record.payout !== undefined,
  ...(store.isBusiness && record.documents.length > 0 && { documents: true }),
})

/** The account has a word of its own for an identity check that was sent back, and one for a customer who needs none. */
const identityStatuses: Partial<Record<string, string>> = {
  not_required: 'none',
  resubmission_required: 'resubmission',
}

/** The whole application, as each of its calls answers it. */
export function onboardingJson(customer: Customer, application?: { store: Store; record: SellerRecord }): Json {
  const { status } = customer.kyc
  const record = application?.record
  return {
    seller: application ? sellerJson(application.store, application.record) : null,
    open: true,
    checklist: application ? checklistOf(customer, application.store, application.record) : {},
    identity: identityStatuses[status] ?? status,
    documents: record?.documents.map((kind) => ({ kind, label: documentKinds[kind].label })) ?? [],
    document_kinds: Object.entries(documentKinds).map(([key, kind]) => ({ key, ...kind })),
    terms: {
      accepted: record?.termsAccepted ?? false,
      links: [
        { title: 'قوانین بازار وارنلو', url: '/backend/legal/market-rules' },
        { title: 'تعهدنامهٔ فروشندگان', url: '/backend/legal/seller-terms' },
      ],
    },
    shop_url_prefix: 'varnelo.com/market/sellers/',
  }
}

function sellerJson(store: Store, { reason, company, payout }: SellerRecord): Json {
  return {
    status: { key: store.status, label: storeStatusLabels[store.status] },
    status_reason: reason ?? null,
    active: store.status === 'active',
    editable: isEditable(store),
    store_name: store.name,
    slug: store.slug || null,
    tagline: store.tagline ?? null,
    about: store.about ?? null,
    type: store.isBusiness ? 'business' : 'individual',
    business_name: company.name ?? null,
    business_registration_no: company.registrationNo ?? null,
    representative_name: company.representative ?? null,
    representative_role: company.role ?? null,
    has_business_national_id: company.nationalId !== undefined,
    working_hours: store.workingHours,
    payout: payout && {
      hint: ibanHint(payout),
      holder: payout.holder,
      bank: (ibanBanks as Partial<Record<string, string>>)[payout.iban.slice(4, 7)] ?? null,
      verified: payout.isVerified,
    },
  }
}
