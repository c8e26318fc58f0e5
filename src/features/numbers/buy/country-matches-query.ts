import { holdsWords } from '#core/search-text.ts'
import type { NumberCountry } from '../number-offer.ts'

type Named = Pick<NumberCountry, 'name' | 'nameEn' | 'dialCode' | 'iso2'>

/** What people call them, beside the names that the shop uses. */
const otherNames: Record<string, string> = { GB: 'انگلیس، بریتانیا', US: 'ایالات متحده', KR: 'کره جنوبی', AE: 'دبی' }

/** By a part of its name or dial code, or by its two letters. */
export function countryMatchesQuery({ name, nameEn, dialCode, iso2 }: Named, query: string): boolean {
  return (
    holdsWords([name, nameEn, dialCode, iso2 && otherNames[iso2]], query) ||
    iso2?.toLowerCase() === query.trim().toLowerCase()
  )
}
