import type { NumberService } from './number-offer.ts'

export const numberServicesLocation = '/store/virtual-numbers'

/** How links name a service. */
export const numberServiceKey = ({ slug, id }: Pick<NumberService, 'slug' | 'id'>) => slug || String(id)

/** The countries of a service; with a country its checkout opens by itself. */
export function numberServiceLocation(serviceKey: string, countryId?: number | null): string {
  const query = countryId == null ? '' : `?country=${countryId}`
  return `${numberServicesLocation}/${encodeURIComponent(serviceKey)}${query}`
}
