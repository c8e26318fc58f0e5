/*
 * Makes placeholder orders, price offers, reviews, conversations and disputes by passing invented
 * JSON through the real readers. `numbered` repeats each sample with its own id, and one fixed
 * time stands in wherever a sample needs one. Fields left out take the readers' defaults, so these
 * samples change along with the records.
 */
import { MarketConversation } from './market-conversation.ts'
import { MarketDispute } from './market-dispute.ts'
import { MarketOrder } from './market-order.ts'
import { MarketReview } from './market-review.ts'
import { PriceOffer } from './price-offer.ts'
import { sampleToman } from './sample-goods.ts'

// Made-up orders and what follows from them, for loading skeletons.

const at = '2026-09-30T10:00:00Z'

/**
 * Passes the index as text, since most ids here are texts: a length of 3 calls `make` with '0',
 * '1' and '2'.
 */
const numbered = <T>(length: number, make: (id: string) => T) => Array.from({ length }, (_, index) => make(`${index}`))

/**
 * The ids run from 'MK-000000' to 'MK-000004'. The `can_…` flags are left out and so come out
 * false, which means that a skeleton order permits no action.
 */
export const skeletonMarketOrders = numbered(5, (id) =>
  MarketOrder.fromJson({
    id: `MK-00000${id}`,
    title: 'گیفت کارت ده دلاری استیم',
    status: { key: 'inspection', label: 'در مهلت بررسی', tone: 'info' },
    fulfillment: 'delivered',
    seller: { slug: 'sample', name: 'فروشگاه نمونه' },
    total: sampleToman('1,650,000'),
    created_at: at,
    paid_at: at,
    items: [
      {
        title: 'گیفت کارت ده دلاری استیم',
        quantity: 1,
        unit_price: sampleToman('1,650,000'),
        total: sampleToman('1,650,000'),
        units: [{ id: 'sample', index: 1, status: 'delivered' }],
      },
    ],
    events: [
      { label: 'سفارش ثبت شد', at },
      { label: 'پرداخت شد', at },
    ],
  }),
)

export const skeletonMarketOrder = skeletonMarketOrders[0]!

/**
 * The readers do not work out totals, so the figures have to agree by hand: 2 units at 1,500,000
 * make 3,000,000, with the proposed price below the list price of 1,650,000.
 */
export const skeletonPriceOffers = numbered(4, (id) =>
  PriceOffer.fromJson({
    id,
    status: { key: 'pending', label: 'در انتظار پاسخ', tone: 'warning' },
    product: { title: 'گیفت کارت ده دلاری استیم' },
    seller: { name: 'فروشگاه نمونه' },
    quantity: 2,
    unit_price: sampleToman('1,500,000'),
    total: sampleToman('3,000,000'),
    list_price: sampleToman('1,650,000'),
  }),
)

/**
 * A review's id is read as an integer, hence the conversion. Without a `status` in the JSON the
 * field becomes null.
 */
export const skeletonReviews = numbered(4, (id) =>
  MarketReview.fromJson({ id: Number(id), positive: true, body: 'کد بلافاصله رسید و بدون مشکل فعال شد.', at }),
)

/**
 * The messages stand oldest first, as the record expects. The second leaves out `mine`, which
 * makes it the other party's.
 */
export const skeletonConversations = numbered(5, (id) =>
  MarketConversation.fromJson({
    id,
    with: { name: 'فروشگاه نمونه' },
    product: { title: 'گیفت کارت ده دلاری استیم' },
    last_message_at: at,
    messages: [
      { id: 1, author: 'buyer', mine: true, body: 'سلام، این کد روی حساب آمریکا کار می‌کند؟', at },
      { id: 2, author: 'seller', body: 'سلام، بله. همین حالا هم آمادهٔ تحویل است.', at },
    ],
  }),
)

/**
 * The `order` is the id of the first sample order above. `party` is left out, and as it is then
 * not "seller", the user counts as the buyer.
 */
export const skeletonDisputes = numbered(3, (id) =>
  MarketDispute.fromJson({
    id: `DSP-00000${id}`,
    order: 'MK-000000',
    reason: { label: 'کد کار نمی‌کند' },
    status: { label: 'در حال بررسی', open: true },
    amount: sampleToman('1,650,000'),
    created_at: at,
    messages: [
      { id: 1, author: 'buyer', mine: true, body: 'کد را وارد کردم و خطا گرفتم.', at },
      { id: 2, author: 'staff', body: 'پرونده در دست بررسی است.', at },
    ],
  }),
)
