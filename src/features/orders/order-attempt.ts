import { AttemptKey } from '#core/api/attempt-key.ts'
import { isOver, type OrderDetail } from './order-detail.ts'
import { ordersRepositoryProvider } from './providers.ts'

/** Orders the same thing once, however often the user has to try. */
export class OrderAttempt extends AttemptKey {
  #sentKey: string | undefined

  /** `request` as for `keyFor`; `send` makes the call and answers the order's id. */
  async order(request: string, send: (idempotencyKey: string) => Promise<string>): Promise<string> {
    const key = this.keyFor(request)
    const isAgain = key === this.#sentKey
    this.#sentKey = key
    const orderId = await send(key)
    if (!isAgain || !(await this.#isOver(orderId))) return orderId
    // Its answer was lost, and the user has found and paid it elsewhere: this is another purchase.
    this.succeeded()
    return this.order(request, send)
  }

  /**
   * The same for a sheet, which the user may close after a lost answer and open again: with the attempt of the page below
   * that brings the order of before. Whoever gets it says `succeeded`.
   */
  async orderFromSheet(request: string, send: (idempotencyKey: string) => Promise<OrderDetail>): Promise<OrderDetail> {
    let key = ''
    let order: OrderDetail | undefined
    const sendWith = async (idempotencyKey: string) => {
      key = idempotencyKey
      order = await send(key)
      return order.summary.id
    }
    try {
      await this.order(request, sendWith)
      return order!
    } catch (failure) {
      this.failed(key, failure)
      throw failure
    }
  }

  async #isOver(orderId: string): Promise<boolean> {
    const orders = this.container.read(ordersRepositoryProvider)
    return orders.fetchOrder(orderId).then(isOver, () => false)
  }
}
