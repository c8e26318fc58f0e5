import { newId } from '#backend/core/ids.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { PriceOffer } from '../price-offers.ts'
import type { SampleOrders } from './orders.ts'

interface SamplePriceOffer extends Pick<PriceOffer, 'status'> {
  offer: string
  hoursAgo: number
  /** Of the price. */
  percent: number
  quantity?: number
  message?: string
  /** Since it was accepted. */
  acceptedHoursAgo?: number
  order?: keyof SampleOrders
}

const samples: SamplePriceOffer[] = [
  { offer: 'elden-ring kelid', status: 'pending', hoursAgo: 0.4, percent: 92, message: 'نقد و همین امروز می‌خرم.' },
  {
    offer: 'steam-50-us kelid',
    status: 'accepted',
    hoursAgo: 1,
    percent: 95,
    quantity: 2,
    message: 'برای دو عدد تخفیف می‌دهید؟',
    acceptedHoursAgo: 0.3,
  },
  { offer: 'office-2024 license', status: 'rejected', hoursAgo: 30, percent: 60 },
  { offer: 'fc-26 kelid', status: 'accepted', hoursAgo: 52, percent: 94, acceptedHoursAgo: 50 },
  { offer: 'amazon-25-us nova', status: 'cancelled', hoursAgo: 80, percent: 90 },
  { offer: 'idm pixel', status: 'pending', hoursAgo: 120, percent: 88 },
  {
    offer: 'apple-10-us sib',
    status: 'accepted',
    hoursAgo: 385,
    percent: 97,
    acceptedHoursAgo: 384.5,
    order: 'atOwnPrice',
  },
]

const thousands = (amount: number) => Math.round(amount / 1000) * 1000

export function addSamplePriceOffers({ accounts, clock, market }: Backend, orders: SampleOrders): void {
  const buyer = accounts.byMobile(sampleMobile)!
  for (const { hoursAgo, percent, acceptedHoursAgo, order, quantity = 1, message, ...sample } of samples) {
    const at = (hours: number) => clock.iso((hours - hoursAgo) * 3600)
    const offer = market.offer(`ofr-${sample.offer.replace(' ', '-')}`)
    market.priceOffers.all.push({
      id: newId('prp'),
      buyer,
      offer,
      quantity,
      unitPrice: order ? orders[order].unitPrice : thousands((offer.price * percent) / 100),
      listPrice: order ? thousands((orders[order].unitPrice * 100) / percent) : offer.price,
      status: sample.status,
      at: at(0),
      expiresAt: at(24),
      ...(message && { message }),
      ...(acceptedHoursAgo && { acceptedUntil: clock.iso((2 - acceptedHoursAgo) * 3600) }),
      isUsed: order !== undefined,
    })
  }
}
