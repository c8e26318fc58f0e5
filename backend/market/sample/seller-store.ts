/*
 * Fills one store with past orders, a dispute, reviews, a conversation, price offers and stock in
 * differing states. The owner and the buyers are settled first, because the later steps refer to
 * them; sales, messages and offer details are then written into the same market. Sales, buyers and
 * opinions are matched by their positions, so reordering one of these lists changes who bought or
 * said what. Times are counted back from the backend's clock.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Offer, OfferStatus } from '../offer.ts'
import { CodeStock } from '../stock.ts'
import { type Store, solarDate } from '../store.ts'
import { delivered, over, pastOrder, type SampleOrder } from './orders.ts'

/** Gives the sample seller a store with something in every state. */
export function addSellerStore(backend: Backend, store: Store): void {
  // The assertion checks nothing at run time: without an account for this mobile the owner would
  // be undefined, which in a Store means a pretend seller.
  store.owner = backend.accounts.byMobile(sampleSellerMobile)!
  const buyers = pretendBuyers(backend)
  addSales(backend, buyers)
  addMessages(backend, store, buyers)
  describeOffers(backend, store)
}

const names = ['مهسا کریمی', 'امیر صادقی', 'نگار رضایی', 'سینا مرادی']

/** Customers who buy from the sample seller. */
export const pretendBuyers = ({ accounts }: Backend): Customer[] =>
  names.map((displayName, index) => {
    // The index is the last digit, so the number keeps its length for up to ten names. An account
    // that already has the number is reused rather than created again.
    const mobile = `0910000000${index}`
    return accounts.byMobile(mobile) ?? accounts.create(mobile, { displayName })
  })

/**
 * Product slug and store slug, parted by a space.
 */
const codes = 'google-play-25-us setareh'
const byHand = 'discord-nitro-1 setareh'

/**
 * The events of an order that was paid for but not handed over: the awaited and the refunded sale
 * below start with these.
 */
const waiting: SampleOrder['events'] = delivered.slice(0, 2)

/**
 * The second entry must stay second, as addSales takes its offer for the order about to be paid.
 * In the generated tail, indexes 1, 4, 7 and 10 are delivered by hand and the other eight use
 * stored codes.
 */
const sales: SampleOrder[] = [
  { offer: byHand, hoursAgo: 0.6, stage: 'awaiting_delivery', quantity: 3, events: waiting },
  { offer: codes, hoursAgo: 5.1, stage: 'inspection', events: delivered },
  {
    offer: codes,
    hoursAgo: 21.1,
    stage: 'disputed',
    quantity: 2,
    events: [...delivered, [70, 'گزارش مشکل ثبت شد']],
  },
  {
    offer: byHand,
    hoursAgo: 190.1,
    stage: 'refunded',
    refunded: 1,
    events: [...waiting, [92, 'فروشنده به‌موقع تحویل نداد و مبلغ برگشت']],
  },
  ...[52, 101, 166, 240, 333, 421, 560, 702, 890, 1044, 1210, 1390].map((hours, index) => ({
    offer: index % 3 === 1 ? byHand : codes,
    hoursAgo: hours + 0.1,
    stage: 'over' as const,
    events: over,
  })),
]

/**
 * Matched by index with the newest finished sales, so the first opinion belongs to the sale of
 * 52.1 hours ago and the second to a sale by hand.
 */
const opinions: [isPositive: boolean, body?: string, reply?: string][] = [
  [true, 'شب جمعه خریدم، دو دقیقه بعد کد دستم بود.'],
  [false, 'کد را دیر فرستاد، ولی بالاخره رسید.'],
  [true, 'قیمت خوب و برخورد محترمانه.', 'ممنون از اعتمادتان؛ باز هم سر بزنید.'],
  [true],
  [true, 'نمی‌دانستم کدام کارت به حسابم می‌خورد؛ با حوصله راهنمایی کرد.'],
  [false, 'یکی از کدها فعال نشد، البته همان روز جایگزینش را داد.', 'بابت معطلی عذر می‌خواهم.'],
]

function addSales(backend: Backend, buyers: readonly Customer[]): void {
  const { clock, market } = backend
  // Buyers take turns: with four of them, the fifth sale is the first buyer's again. The last
  // argument falls by 211 with each sale, from 318420 to 318209 and so on, so no two sales share
  // one.
  const orders = sales.map((sale, index) =>
    pastOrder(backend, { buyer: buyers[index % buyers.length]!, ...sale }, 318_420 - index * 211),
  )
  // Somebody is just about to pay.
  const { offer } = orders[1]!
  market.orders.place(buyers[3]!, { offer, quantity: 1, unitPrice: offer.price })
  // The sale was 21.1 hours ago and the report comes 19 hours ago, about two hours later. Only the
  // first of its two units is reported, which is what the message below says.
  const disputed = orders.find(({ stage }) => stage === 'disputed')!
  const report = { reason: 'invalid_code', unitIds: [disputed.units[0]!.id] } as const
  const dispute = market.disputes.take(disputed, report, clock.iso(-19 * 3600))
  for (const unit of dispute.units) unit.status = 'disputed'
  const body = 'یکی از دو کد خطای نامعتبر می‌دهد.'
  dispute.thread.add({ author: 'buyer', from: disputed.buyer, body, at: clock.iso(-19 * 3600) })

  // Cutting the list to the number of opinions is what makes the lookup by index below sound; the
  // remaining finished sales stay without a review.
  const reviewed = orders.filter(({ stage }) => stage === 'over').slice(0, opinions.length)
  for (const [index, order] of reviewed.entries()) {
    const [isPositive, text, reply] = opinions[index]!
    // The link goes both ways: the review holds the order's id and the order holds the review. It
    // is dated by the order's last event, so the list of events must not be empty.
    order.review = market.reviews.add({
      store: order.offer.store,
      order: order.id,
      isPositive,
      at: order.events.at(-1)!.at,
      ...(text && { body: text }),
      ...(reply && { reply }),
    })
  }
}

function addMessages({ clock, market }: Backend, store: Store, buyers: readonly Customer[]): void {
  const offer = market.offer('ofr-google-play-25-us-setareh')
  const { thread } = market.conversations.start(buyers[1]!, store, { product: offer.product })
  const question = 'سلام، این کارت روی حسابی که در ترکیه ساخته شده هم کار می‌کند؟'
  thread.add({ author: 'buyer', from: buyers[1]!, body: question, at: clock.iso(-1500) })

  // The proposal is made as usual, then its times are overwritten to place it in the past with 24
  // hours to live. Object.assign returns the same object, so deciding on the result changes the
  // stored proposal. Prices are rounded to whole thousands: 96 percent of 1,234,000 is 1,184,640
  // and becomes 1,185,000.
  const propose = (buyer: Customer, percent: number, hoursAgo: number, message?: string) =>
    Object.assign(
      market.priceOffers.propose({
        buyer,
        offer,
        quantity: 2,
        unitPrice: Math.round((offer.price * percent) / 100_000) * 1000,
        ...(message && { message }),
      }),
      { at: clock.iso(-hoursAgo * 3600), expiresAt: clock.iso((24 - hoursAgo) * 3600) },
    )
  // Made 90 hours ago, so its time ran out 66 hours ago. The others are at most 20 hours old and
  // still within their 24.
  propose(buyers[3]!, 80, 90)
  market.priceOffers.decide(propose(buyers[2]!, 70, 20), 'reject')
  market.priceOffers.decide(propose(buyers[0]!, 96, 3), 'accept')
  propose(buyers[3]!, 95, 2, 'دو تا با هم می‌خواهم؛ کمی تخفیف می‌دهید؟')
  propose(buyers[1]!, 92, 0.5)
}

/**
 * By product slug. The store's offers that are not listed here become active.
 */
const states: Partial<Record<string, OfferStatus>> = {
  minecraft: 'paused',
  'youtube-premium-1': 'pending_review',
  'midjourney-1': 'rejected',
  'apple-500-tr': 'archived',
}

function describeOffers({ clock, market }: Backend, store: Store): void {
  const own = market.offers.filter((offer) => offer.store === store)
  for (const offer of own) offer.status = states[offer.product.slug] ?? 'active'
  // A slug that this store does not offer gives undefined despite the type, and the writes below
  // would then throw.
  const find = (slug: string): Offer => own.find(({ product }) => product.slug === slug)!
  find('midjourney-1').moderationNote =
    'در توضیحات بنویسید اشتراک روی حساب خریدار فعال می‌شود یا حساب آماده تحویل می‌دهید.'
  const cards = find('google-play-25-us')
  Object.assign(cards, {
    description: 'کارت 25 دلاری Google Play آمریکا؛ مستقیم از پخش‌کننده.\n\nکدها متنی‌اند، نه عکس.',
    attributes: { source: 'پخش‌کنندهٔ رسمی (Blackhawk)', form: 'text', refillable: true },
    productExpiresOn: solarDate(clock, 200),
  })
  const { stock } = cards
  if (!(stock instanceof CodeStock)) return
  // The newest come first; each was stored or sold at a time of its own.
  for (const [index, code] of stock.codes.entries()) code.at = clock.iso(-(index * 5.3 + 1) * 3600)
  // At least three codes must still be available here. The statuses are set directly because
  // CodeStock.void would also stamp the present time over the times given just above.
  const [first, second, third] = stock.codes.filter(({ status }) => status === 'available')
  first!.status = 'quarantined'
  second!.status = 'void'
  third!.status = 'quarantined'
}
