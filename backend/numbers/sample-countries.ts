/**
 * Lists the countries that numbers can come from, with what each does to the price and what goes
 * wrong there. The catalogue combines them with each service to make offers, and the trouble later
 * steers how an order or its activation ends.
 */
export interface Country {
  /**
   * Also decides, added to a service's id, whether the catalogue has that pair as sold out, so
   * changing it can change what is available.
   */
  id: number
  iso2: string
  name: string
  nameEn: string
  /**
   * With its plus sign, as it is put straight before the digits of a number. Not unique: the
   * United States and Canada share +1.
   */
  dialCode: string
  /** Against the usual price. */
  priceFactor: number
  /** What goes wrong with its numbers: none is issued, no code arrives, or the last one has just been sold. */
  trouble?: 'not_issued' | 'no_code' | 'sold_out'
}

/**
 * Leaves the trouble key out altogether when none is given.
 */
const country = (
  id: number,
  iso2: string,
  name: string,
  nameEn: string,
  dialCode: string,
  priceFactor: number,
  trouble?: Country['trouble'],
): Country => ({ id, iso2, name, nameEn, dialCode, priceFactor, ...(trouble && { trouble }) })

/**
 * The order matters, as services with fewer countries get the first ones: 6 end with the United
 * States, 7 with the United Kingdom. The countries with trouble stand last, so those services
 * never offer them.
 */
export const sampleCountries: readonly Country[] = [
  country(6, 'ID', 'اندونزی', 'Indonesia', '+62', 1),
  country(48, 'NL', 'هلند', 'Netherlands', '+31', 1.27),
  country(34, 'EE', 'استونی', 'Estonia', '+372', 1),
  country(15, 'PL', 'لهستان', 'Poland', '+48', 1),
  country(32, 'RO', 'رومانی', 'Romania', '+40', 1),
  country(187, 'US', 'آمریکا', 'United States', '+1', 1.6),
  country(16, 'GB', 'انگلستان', 'United Kingdom', '+44', 1.3),
  country(36, 'CA', 'کانادا', 'Canada', '+1', 1.45),
  country(43, 'DE', 'آلمان', 'Germany', '+49', 1.26),
  country(78, 'FR', 'فرانسه', 'France', '+33', 2.5),
  country(46, 'SE', 'سوئد', 'Sweden', '+46', 1.7),
  country(163, 'FI', 'فنلاند', 'Finland', '+358', 1.6),
  country(86, 'IT', 'ایتالیا', 'Italy', '+39', 2.1),
  country(50, 'AT', 'اتریش', 'Austria', '+43', 1.9),
  country(44, 'LT', 'لیتوانی', 'Lithuania', '+370', 1.15),
  country(19, 'NG', 'نیجریه', 'Nigeria', '+234', 0.85),
  country(60, 'CO', 'کلمبیا', 'Colombia', '+57', 0.9, 'no_code'),
  country(65, 'PE', 'پرو', 'Peru', '+51', 0.9, 'not_issued'),
  country(8, 'KE', 'کنیا', 'Kenya', '+254', 0.8, 'sold_out'),
]
