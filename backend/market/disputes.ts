/*
 * Opens disputes over units of an order and settles them on a timer, by replacement or refund. A
 * dispute opened by a buyer blocks the order's disputed units, gets a staff message after 20
 * seconds and a decision after 60, which also lifts the block. Disputes brought in through take
 * have no timers and stay as they are. Each dispute is reachable from the shared list and from its
 * order, and its messages run through a thread.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { NamedFile } from '#backend/core/files.ts'
import { newNumber } from '#backend/core/ids.ts'
import type { Threads } from '#backend/core/threads.ts'
import { coverContacts } from './cover-contacts.ts'
import { type Dispute, disputeReasons, type MarketOrder, soldUnits } from './market-order.ts'
import type { MarketOrders } from './market-orders.ts'

interface Report {
  reason: Dispute['reason']['key']
  description: string
  /** Those with the problem: all when none is named. */
  unitIds: readonly string[]
  files: readonly NamedFile[]
}

const staffAnswerSeconds = 20
/**
 * Both delays count from the opening, so the decision follows the first staff message by 40
 * seconds.
 */
const decisionSeconds = 60
/**
 * Gives the deadline shown in the dispute, a day after its start; the decision does not wait for
 * it.
 */
const sellerSeconds = 24 * 3600

export class Disputes {
  /** Newest first. */
  readonly all: Dispute[] = []

  constructor(
    private readonly clock: Clock,
    private readonly orders: MarketOrders,
    private readonly threads: Threads,
  ) {}

  /** The disputes in which a customer is the buyer or the seller. */
  of(customer: Customer): Dispute[] {
    // A store without an owner matches no customer, so its disputes are listed for the buyer
    // alone.
    return this.all.filter(({ order }) => order.buyer === customer || order.offer.store.owner === customer)
  }

  find(customer: Customer, id: string): Dispute {
    return this.of(customer).find((dispute) => dispute.id === id) ?? fail('NOT_FOUND', 404, 'این پرونده پیدا نشد.')
  }

  /** Staff looks into it and decides. */
  open(order: MarketOrder, { description, files, reason, unitIds }: Report): Dispute {
    // What was paid back before is settled, and must not be paid back again.
    const openIds = soldUnits(order).map(({ id }) => id)
    // An empty list passes this check and stands for all open units in the next step.
    if (!unitIds.every((id) => openIds.includes(id)))
      fail('ACTION_NOT_ALLOWED', 409, 'مبلغ یکی از این موارد پیش‌تر برگشته است.')
    // Open ids are passed on by name because take reads an empty list as all units: with one of
    // three units paid back, the dispute covers the other two.
    const dispute = this.take(order, { reason, unitIds: unitIds.length > 0 ? unitIds : openIds })
    this.orders.block(order, dispute.units)
    dispute.thread.write({ author: 'buyer', from: order.buyer, body: coverContacts(description), files })
    this.clock.after(staffAnswerSeconds, () =>
      this.#say(
        dispute,
        'گزارش خریدار را دیدیم و از فروشنده توضیح خواستیم. تا روشن شدن نتیجه، سهم فروشنده مسدود می‌ماند.',
      ),
    )
    this.clock.after(decisionSeconds, () => this.#decide(dispute))
    return dispute
  }

  /** Takes up a dispute as it stands: nobody answers by themselves. */
  take(
    order: MarketOrder,
    { reason, unitIds }: Pick<Report, 'reason' | 'unitIds'>,
    createdAt = this.clock.iso(),
  ): Dispute {
    // Made first, as the push route below needs it.
    const id = newNumber('DSP')
    const push = () => ({
      notification: { title: 'پیام تازه در پروندهٔ اختلاف', body: order.offer.product.title },
      data: { type: 'market.dispute', route: `/market/disputes/${id}` },
    })
    const { owner } = order.offer.store
    const dispute: Dispute = {
      id,
      order,
      reason: disputeReasons.find(({ key }) => key === reason)!,
      units: unitIds.length > 0 ? order.units.filter((unit) => unitIds.includes(unit.id)) : order.units,
      status: 'open',
      createdAt,
      sellerDeadline: new Date(Date.parse(createdAt) + sellerSeconds * 1000).toISOString(),
      thread: this.threads.open({ readers: owner ? [order.buyer, owner] : [order.buyer], push }),
    }
    // A dispute can be taken up with an earlier createdAt, so it may belong further down; sorting
    // restores the order.
    this.all.push(dispute)
    this.all.sort((a, b) => b.createdAt.localeCompare(a.createdAt))
    // An order points to its latest dispute only; earlier ones remain in the list.
    order.dispute = dispute
    return dispute
  }

  #decide(dispute: Dispute): void {
    const { order, units, reason } = dispute
    // A replacement is tried only for a used code. If replace reports false, the refund below
    // takes over, as it does for every other reason.
    if (reason.key === 'used_code' && this.orders.replace(order, units)) {
      dispute.status = 'replaced'
      this.#say(dispute, 'کد تازه‌ای جایگزین شد و در صفحهٔ سفارش خریدار است.')
    } else {
      this.orders.refund(order, units, 'پرونده به نفع خریدار بسته شد و مبلغ برگشت')
      dispute.status = 'refunded'
      this.#say(dispute, 'حق با خریدار بود. مبلغ به کیف پول خریدار برگشت.')
    }
    // Checked after the replacement or refund, so it goes by the stage these leave behind.
    if (order.stage === 'disputed') this.orders.unblock(order)
  }

  /** To both sides. */
  #say(dispute: Dispute, body: string): void {
    dispute.thread.write({ author: 'staff', body })
  }
}
