import type { Region } from './product.ts'

/** Countries with the toman price of their currency. */
export const countries = {
  US: country('US', '🇺🇸', 'آمریکا', 'USD', 'دلار', 111_200),
  GB: country('GB', '🇬🇧', 'انگلستان', 'GBP', 'پوند', 146_500),
  EU: country('EU', '🇪🇺', 'اروپا', 'EUR', 'یورو', 127_800),
  DE: country('DE', '🇩🇪', 'آلمان', 'EUR', 'یورو', 127_800),
  TR: country('TR', '🇹🇷', 'ترکیه', 'TRY', 'لیر', 2_870),
  AE: country('AE', '🇦🇪', 'امارات', 'AED', 'درهم', 30_900),
  CA: country('CA', '🇨🇦', 'کانادا', 'CAD', 'دلار کانادا', 80_400),
  JP: country('JP', '🇯🇵', 'ژاپن', 'JPY', 'ین', 752),
  GLOBAL: country('GLOBAL', '🌐', 'جهانی', 'USD', 'دلار', 111_200),
}

export type CountryCode = keyof typeof countries

function country(code: string, flag: string, name: string, currency: string, unit: string, toman: number) {
  return { region: { code, flag, name } satisfies Region, currency, unit, toman }
}
