import type { JsonMap } from '#core/api/json.ts'
import { sampleMoney } from '#ui/format/money.ts'
import { NumberActivation } from './number-activation.ts'
import { NumberOffer, NumberService } from './number-offer.ts'
import { ServiceCountries } from './service-countries.ts'

// Made-up services, countries and numbers that loading skeletons draw.

const price = sampleMoney('48,922')
const serviceNames = ['تلگرام', 'واتساپ', 'اینستاگرام', 'گوگل', 'توییتر', 'تیک‌تاک']
const countryNames = ['آمریکا', 'کانادا', 'آلمان', 'هلند', 'فرانسه', 'اندونزی', 'انگلستان', 'ترکیه']

const serviceJson: JsonMap = { id: 1, slug: 'telegram', name: 'تلگرام', price_from: price }

const countryJson = (name: string, index: number): JsonMap => ({
  id: index + 1,
  name,
  iso2: 'US',
  dial_code: '+1',
  available: true,
  price,
})

export const skeletonNumberServices = (count = 8) =>
  Array.from({ length: count }, (_, index) =>
    NumberService.fromJson({
      id: index + 1,
      slug: `service-${index}`,
      name: serviceNames[index % serviceNames.length],
      name_en: 'Service',
      description: 'دریافت کد تأیید پیامکی',
      price_from: price,
    }),
  )

export const skeletonNumberOffers = countryNames
  .slice(0, 6)
  .map((name, index) => NumberOffer.fromJson({ service: serviceJson, country: countryJson(name, index), price }))

export const skeletonServiceCountries = ServiceCountries.fromJson({
  service: serviceJson,
  countries: countryNames.map(countryJson),
  notice: 'قیمت پیش از پرداخت دوباره بررسی می‌شود. اگر شماره تحویل نشود، مبلغ خودکار بازگردانده می‌شود.',
})

/** With a quarter of an hour left from now. */
export const activationSkeleton = () =>
  NumberActivation.fromJson({
    id: 'vn_placeholder',
    activation: {
      status: 'waiting_sms',
      status_label: 'در انتظار پیامک',
      service: 'تلگرام',
      country: 'انگلستان',
      dial_code: '+44',
      phone_number: '+447700900123',
      expires_at: '2026-09-29T10:15:00+00:00',
      server_time: '2026-09-29T10:00:00+00:00',
      amount: '41,200',
      order_id: 'VL-PLACEHOLDER',
    },
    capabilities: { can_cancel: true },
  })
