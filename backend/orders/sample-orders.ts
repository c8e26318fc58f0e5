/*
 * Gives the sample customer a history of orders, plus two made through the ordinary calls. Past
 * orders are built whole by a helper, with their times, deliveries and refunds already in place,
 * and added under falling ids. The gift card order and the transfer order come after them, and
 * only the transfer is marked as paid. The sample customer's account has to exist before this
 * runs.
 */
import { delivered, type Order } from '#backend/core/orders.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/create-backend.ts'
import { gamePicture } from '#backend/games/game-picture.ts'
import { cataloguePicture } from '#backend/pictures/catalogue-pictures.ts'
import { day, type PastOrder, specialOrders, usualOrders } from './past-orders.ts'
import { sampleDeliveries } from './sample-deliveries.ts'
import { createTransferOrder } from './transfer-order.ts'

export function addSampleOrders(backend: Backend) {
  const customer = backend.accounts.byMobile(sampleMobile)!
  // Repeats the usual orders three times, one every 6 days from 14 days ago. With n usual orders,
  // the second round starts 14 + 6n days ago.
  const older = [0, 1, 2].flatMap((round) =>
    usualOrders.map((order, index) => ({ ...order, hoursAgo: (14 + (round * usualOrders.length + index) * 6) * day })),
  )
  for (const [index, order] of [...specialOrders, ...older].entries()) {
    // Ids fall as the list goes on: the first special order is VL-10240, the next VL-10239, and
    // the older ones follow.
    backend.orders.addPast(pastOrder(backend, `VL-${10_240 - index}`, order))
  }
  backend.orders.create(customer, {
    family: 'gift_card',
    title: 'گیفت کارت ایکس‌باکس 25 دلاری',
    imageUrl: cataloguePicture('xbox')!,
    items: [{ title: 'گیفت کارت ایکس‌باکس', description: '25 دلار، آمریکا', subtotal: 4_125_000 }],
    deliver: () => [delivered(sampleDeliveries.codeWithPin, 'fulxbox25')],
  })
  const to = 'A81F5D3C0E9B7742D6F0183AC25E964B7D10F8E3A5C29B64'
  backend.orders.markPaid(createTransferOrder(backend, customer, { credit: 20, to, price: 3_370_000 }))
}

function pastOrder({ accounts, clock, files }: Backend, id: string, past: PastOrder): Order {
  const { family, title, description, price, quantity = 1, hoursAgo, status = 'completed', goods, refund } = past
  // Minutes count from the moment of the order: it is paid after 2, payable until 30 and refunded
  // at 90.
  const at = (minutesLater: number) => clock.iso(-hoursAgo * 3600 + minutesLater * 60)
  // Refunded orders count as paid too, since only expired and cancelled ones never got that far.
  const wasPaid = status !== 'expired' && status !== 'cancelled'
  const hasArrived = status === 'completed' || status === 'partially_refunded'
  // Kept on the order as a function, and called at once only if the goods have arrived. The second
  // argument drops "VL-" from the id, so VL-10240 gives "ful10240".
  const deliver = () => [
    delivered({ product: title, ...(past.delivery ?? sampleDeliveries.done) }, `ful${id.slice(3)}`),
  ]
  return {
    id,
    customer: accounts.byMobile(sampleMobile)!,
    family,
    title,
    ...(goods && { imageUrl: cataloguePicture(goods) ?? gamePicture(files, { slug: goods }) }),
    items: [{ title, ...(description && { description }), quantity, subtotal: price }],
    total: price,
    status,
    createdAt: at(0),
    payableUntil: at(30),
    paidAt: wasPaid ? at(2) : null,
    deliver,
    deliveries: hasArrived ? deliver() : [],
    isHeld: past.isHeld ?? false,
    refunds: refund ? [{ ...refund, at: at(90) }] : [],
    extra: past.extra?.(id) ?? {},
  }
}
