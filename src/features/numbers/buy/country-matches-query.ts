import type { NumberCountry } from '../number-offer.ts'

type Named = Pick<NumberCountry, 'name' | 'nameEn' | 'dialCode' | 'iso2'>

/** By a part of its name or dial code, or by its two letters. */
export function countryMatchesQuery({ name, nameEn, dialCode, iso2 }: Named, query: string): boolean {
  const text = query.trim().toLowerCase()
  return [name, nameEn, dialCode].some((part) => part?.toLowerCase().includes(text)) || iso2?.toLowerCase() === text
}
