/*
 * Gives the sample customer a history: the past orders first, then an Xbox card that is created
 * but not marked paid, then a transfer that is marked paid at once.
 */
import { delivered } from '#backend/core/orders.ts'
import { addPastOrders } from '#backend/core/past-orders.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { cataloguePicture } from '#backend/pictures/catalogue-pictures.ts'
import { pastCatalogOrders } from './past-orders.ts'
import { sampleDeliveries } from './sample-deliveries.ts'
import { createTransferOrder } from './transfer-order.ts'

/** What the sample customer has bought in the catalogue, with one order to pay and one under way. */
export function addSampleOrders(backend: Backend, transferPicture: string) {
  // The account has to exist before this runs; the `!` only silences the compiler.
  const customer = backend.accounts.byMobile(sampleMobile)!
  addPastOrders(backend, pastCatalogOrders)
  backend.orders.create(customer, {
    family: 'gift_card',
    title: 'گیفت کارت ایکس‌باکس 25 دلاری',
    imageUrl: cataloguePicture('xbox')!,
    items: [{ title: 'گیفت کارت ایکس‌باکس', description: '25 دلار، آمریکا', subtotal: 4_125_000 }],
    deliver: () => [delivered(sampleDeliveries.codeWithPin, 'fulxbox25')],
  })
  const to = 'A81F5D3C0E9B7742D6F0183AC25E964B7D10F8E3A5C29B64'
  // The price is written out, not computed: 20 units at 165,000 tomans plus 3,500 of service each
  // make 3,370,000. A new rate has to be carried over by hand.
  backend.orders.markPaid(
    createTransferOrder(backend, customer, { credit: 20, to, price: 3_370_000, imageUrl: transferPicture }),
  )
}
