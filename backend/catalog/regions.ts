/*
 * Ties each region to its currency, the word for its unit and the toman price of one unit.
 * CountryCode follows from the keys, so a new country widens the type too.
 */
import type { Region } from './product.ts'

/** Countries with the toman price of their currency. */
export const countries = {
  US: country('US', '🇺🇸', 'آمریکا', 'USD', 'دلار', 165_000),
  GB: country('GB', '🇬🇧', 'انگلستان', 'GBP', 'پوند', 218_500),
  EU: country('EU', '🇪🇺', 'اروپا', 'EUR', 'یورو', 190_500),
  DE: country('DE', '🇩🇪', 'آلمان', 'EUR', 'یورو', 190_500),
  TR: country('TR', '🇹🇷', 'ترکیه', 'TRY', 'لیر', 3_740),
  AE: country('AE', '🇦🇪', 'امارات', 'AED', 'درهم', 45_600),
  CA: country('CA', '🇨🇦', 'کانادا', 'CAD', 'دلار کانادا', 119_500),
  JP: country('JP', '🇯🇵', 'ژاپن', 'JPY', 'ین', 1_080),
  GLOBAL: country('GLOBAL', '🌐', 'جهانی', 'USD', 'دلار', 165_000),
}

export type CountryCode = keyof typeof countries

/**
 * Has to stay a function declaration: countries calls it further up while the module loads, where
 * a const would not be ready yet.
 */
function country(code: string, flag: string, name: string, currency: string, unit: string, toman: number) {
  return { region: { code, flag, name } satisfies Region, currency, unit, toman }
}
