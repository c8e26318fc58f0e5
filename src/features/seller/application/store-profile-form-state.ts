/*
 * Holds the store profile fields, checks them and sends them without undoing changes made
 * elsewhere. The fields the form began with are kept; on submit the record is fetched again and
 * only the user's edits are laid over it. The result is then translated to the server's names and
 * posted as a whole. The draft stores the same edits rather than the full form.
 */
import { changesOf } from '#core/drafts/draft-json.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { encodeWorkingHours, type WorkingHours } from '#features/market/records/working-hours.ts'
import { errorsIn, type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import { onboardingRepositoryProvider } from './onboarding-repository.ts'
import type { OnboardingSeller } from './seller-onboarding.ts'
import { takeStep } from './take-step.ts'

interface StoreProfileFields {
  readonly storeName: string
  readonly slug: string
  readonly tagline: string
  readonly about: string
  readonly type: 'individual' | 'business'
  readonly businessName: string
  /** Empty while the one on file stays. */
  readonly businessNationalId: string
  readonly businessRegistrationNo: string
  readonly representativeName: string
  readonly representativeRole: string
  readonly workingHours: WorkingHours
}

export class StoreProfileFormState extends SellerFormState<StoreProfileFields> {
  /** What the form began with. */
  readonly #before: StoreProfileFields

  constructor(
    container: Container,
    seller: OnboardingSeller,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, fieldsOf(seller))
    // Taken after super, which fills the state, and before keepDraft, whose callback compares the
    // fields with it.
    this.#before = this.state.fields
    this.keepDraft('seller/profile', ({ fields }) => ({ fields: changesOf(this.#before, fields) }))
  }

  submit() {
    const { fields } = this.state
    const errors = check(fields)
    if (errors.size > 0) return this.refuse(errors)
    return this.save(
      () => this.#store(fields),
      ({ message }) => this.closeSheet(message ?? ''),
    )
  }

  async #store(fields: StoreProfileFields) {
    // All is sent, and another phone may have changed the rest since.
    const { seller } = await this.container.read(onboardingRepositoryProvider).fetchOnboarding()
    // If the form began with name A, the user typed B and about became x elsewhere, then now holds
    // A and x, the changes hold B, and the request carries B and x. A field edited in both places
    // takes the user's value.
    const now = seller ? fieldsOf(seller) : this.#before
    return takeStep(this.container, '/profile', bodyOf({ ...now, ...changesOf(this.#before, fields) }))
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.size > 0 ? copyText('چند مورد را اصلاح کنید.') : message
  }
}

/**
 * The national id starts empty because the record only tells whether one is on file. Any type
 * other than "business" is read as an individual.
 */
const fieldsOf = (seller: OnboardingSeller): StoreProfileFields => ({
  storeName: seller.storeName,
  slug: seller.slug ?? '',
  tagline: seller.tagline ?? '',
  about: seller.about ?? '',
  type: seller.type === 'business' ? 'business' : 'individual',
  businessName: seller.businessName ?? '',
  businessNationalId: '',
  businessRegistrationNo: seller.businessRegistrationNo ?? '',
  representativeName: seller.representativeName ?? '',
  representativeRole: seller.representativeRole ?? '',
  workingHours: seller.workingHours,
})

/**
 * The keys are the server's field names, which the form also uses to look up its errors. For a
 * business the national id may be empty or exactly 11 digits, so 10 digits are refused; for an
 * individual it isn't checked, as it isn't sent.
 */
const check = ({ storeName, slug, type, businessNationalId }: StoreProfileFields) =>
  errorsIn({
    store_name: !storeName.trim() && copyText('نام فروشگاه را بنویسید.'),
    slug: !slug.trim() && copyText('آدرس فروشگاه را بنویسید.'),
    business_national_id:
      type === 'business' && !/^(\d{11})?$/.test(businessNationalId) && copyText('شناسهٔ ملی شرکت 11 رقم است.'),
  })

/**
 * For an individual the spread of false adds nothing, so company details typed before switching
 * the type stay out of the request. An empty national id is left out instead of being sent as an
 * empty text.
 */
function bodyOf(fields: StoreProfileFields) {
  const { type, businessNationalId } = fields
  return {
    store_name: fields.storeName.trim(),
    slug: fields.slug.trim(),
    tagline: fields.tagline.trim(),
    about: fields.about.trim(),
    type,
    working_hours: encodeWorkingHours(fields.workingHours),
    ...(type === 'business' && {
      business_name: fields.businessName.trim(),
      business_registration_no: fields.businessRegistrationNo.trim(),
      representative_name: fields.representativeName.trim(),
      representative_role: fields.representativeRole.trim(),
      ...(businessNationalId && { business_national_id: businessNationalId }),
    }),
  }
}
