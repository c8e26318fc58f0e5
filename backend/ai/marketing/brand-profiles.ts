import type { Customer } from '#backend/core/accounts.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'

export interface BrandProfile {
  id: string
  name: string
  brand_voice: string
  industry: string
  is_default: boolean
}

const samples: BrandProfile[] = [
  { id: 'brand0000001', name: 'قهوهٔ رستمی', brand_voice: 'warm', industry: 'فروش قهوه', is_default: true },
  { id: 'brand0000002', name: 'استودیو نیلوفر', brand_voice: 'formal', industry: 'طراحی داخلی', is_default: false },
]

/** What customers have written about their brands, for the tools that write in their name. */
export class BrandProfiles {
  readonly #all = new Map<Customer, BrandProfile[]>()

  of(customer: Customer): BrandProfile[] {
    const known = this.#all.get(customer) ?? (customer.mobile === sampleMobile ? [...samples] : [])
    this.#all.set(customer, known)
    return known
  }
}
