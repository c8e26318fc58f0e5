/*
 * Keeps each customer's brand profiles in memory and sees to it that one of them is the default.
 * Reading goes through of, which fills in a customer's list on first use. Adding, changing and
 * removing each build a new list and hand it to #store, the one place that decides which brand is
 * the default. Profiles are replaced there rather than altered, so one fetched earlier doesn't
 * show later changes.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'

/** What customers write about a brand. */
interface BrandDetails {
  name: string
  brand_voice?: 'warm' | 'formal' | 'energetic'
  cta_style?: 'direct' | 'comment' | 'link' | 'phone' | 'visit'
  emoji_style?: 'none' | 'few' | 'many'
  hashtag_style?: 'none' | 'few' | 'usual'
  description?: string
  industry?: string
  target_audience?: string
  tone?: string
  voice_notes?: string
  preferred_words?: string[]
  forbidden_words?: string[]
  website?: string | null
}

/**
 * The id and the default flag are kept apart from the details, because this class sets them and
 * customers don't write them.
 */
export interface BrandProfile extends BrandDetails {
  id: string
  is_default: boolean
}

export const maxBrands = 5

/**
 * Shared by the whole module. The list is copied for the sample customer and #store copies each
 * profile, so changes made through this class don't reach these objects.
 */
const samples: BrandProfile[] = [
  {
    id: 'brand0000001',
    name: 'قهوهٔ رستمی',
    brand_voice: 'warm',
    cta_style: 'direct',
    emoji_style: 'few',
    hashtag_style: 'usual',
    description: 'رُستِری کوچکی که هر هفته قهوهٔ تازه رُست می‌کند و به همهٔ شهرها می‌فرستد.',
    industry: 'فروش قهوه',
    target_audience: 'کسانی که در خانه قهوه دم می‌کنند',
    tone: 'ساده و خودمانی',
    voice_notes: 'اصطلاح تخصصی را توضیح بده.',
    preferred_words: ['تازه‌رست', 'دم‌آوری'],
    forbidden_words: ['ارزان', 'لاکچری'],
    website: 'https://rostami-coffee.example',
    is_default: true,
  },
  {
    id: 'brand0000002',
    name: 'استودیو نیلوفر',
    brand_voice: 'formal',
    cta_style: 'phone',
    emoji_style: 'none',
    hashtag_style: 'few',
    description: 'طراحی داخلی خانه و دفتر کار',
    industry: 'طراحی داخلی',
    target_audience: 'خانواده‌ها و شرکت‌های کوچک',
    tone: 'محترمانه و کوتاه',
    preferred_words: ['آرامش', 'نور طبیعی'],
    forbidden_words: ['تخفیف'],
    is_default: false,
  },
]

/** What customers have written about their brands, for the tools that write in their name. One of them is the default. */
export class BrandProfiles {
  /**
   * Keyed by the customer object itself, so another object for the same person would have a list
   * of its own.
   */
  readonly #all = new Map<Customer, BrandProfile[]>()

  of(customer: Customer): BrandProfile[] {
    // Samples appear only while nothing is stored yet. Once the sample customer has removed all
    // brands, the empty list is kept and the samples don't come back.
    const known = this.#all.get(customer) ?? (customer.mobile === sampleMobile ? [...samples] : [])
    this.#all.set(customer, known)
    return known
  }

  find(customer: Customer, id: string): BrandProfile {
    return this.of(customer).find((brand) => brand.id === id) ?? fail('NOT_FOUND', 404, 'این پروفایل برند پیدا نشد.')
  }

  /** The one that a form names; where it names none, the default one, which it shows. */
  chosen(customer: Customer, id: string | undefined): BrandProfile | undefined {
    const all = this.of(customer)
    // Gives undefined for a customer without brands, so callers have to manage without a profile.
    if (id === undefined) return all.find((brand) => brand.is_default)
    return all.find((brand) => brand.id === id) ?? refuse('brand_profile_id', 'این پروفایل برند پیدا نشد.')
  }

  add(customer: Customer, details: BrandDetails, isDefault: boolean): BrandProfile {
    const brands = this.of(customer)
    // Checked before anything is stored: with five brands, the sixth is refused and the list stays
    // as it was.
    if (brands.length >= maxBrands)
      fail('LIMIT_REACHED', 409, `حداکثر ${maxBrands} پروفایل برند می‌توانید داشته باشید؛ اول یکی را حذف کنید.`)
    // The flag is false just for now. #store sets it, and makes a customer's first brand the
    // default even if that wasn't asked for.
    const brand = { ...details, id: newId('brand'), is_default: false }
    this.#store(customer, [...brands, brand], isDefault ? brand.id : undefined)
    // Fetched again because #store has put a copy in the list; the brand made above may carry the
    // wrong flag.
    return this.find(customer, brand.id)
  }

  change(customer: Customer, id: string, details: Partial<BrandDetails>, isDefault?: boolean): BrandProfile {
    const brand = this.find(customer, id)
    const brands = this.of(customer).map((one) => (one === brand ? { ...brand, ...details } : one))
    // Passing false for isDefault doesn't take the flag away. It counts as no wish, and the
    // present default stays until another brand is chosen.
    this.#store(customer, brands, isDefault ? id : undefined)
    return this.find(customer, id)
  }

  /**
   * When the default brand goes, the first one left takes over: of A (default) and B, removing A
   * makes B the default.
   */
  remove(customer: Customer, id: string): void {
    const brand = this.find(customer, id)
    this.#store(
      customer,
      this.of(customer).filter((one) => one !== brand),
    )
  }

  /**
   * Without a wanted id, the brand flagged already stays the default, and failing that the first
   * in the list. Setting all flags from one id keeps a single default as long as ids differ; an
   * empty list has none.
   */
  #store(customer: Customer, brands: BrandProfile[], wanted = brands.find((brand) => brand.is_default)?.id): void {
    const usual = wanted ?? brands[0]?.id
    this.#all.set(
      customer,
      brands.map((brand) => ({ ...brand, is_default: brand.id === usual })),
    )
  }
}
