import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newCode } from '#backend/core/ids.ts'
import type { Push } from '#backend/core/push.ts'
import type { Offer } from './offer.ts'
import type { Product } from './product.ts'
import { CodeStock, CountedStock } from './stock.ts'

interface AlertDraft {
  customer: Customer
  product: Product
  type: 'price' | 'stock'
  /** In tomans, for "price": any lower price without one. */
  target?: number
}

export interface Alert extends AlertDraft {
  id: number
  /** What the cheapest cost when it was looked at last; nothing while there was none. */
  lastPrice: number | undefined
}

interface AlertParts {
  clock: Clock
  push: Push
  offersOf: (product: Product) => Offer[]
  canBuy: (offer: Offer) => boolean
}

const lookSeconds = 20
const pretendSeconds = 60
/** Pretend sellers go down to this part of their price. */
const lowestShare = 0.85

/** What customers want to hear of, once each: a lower price, or a product that is there again. */
export class Alerts {
  #all: Alert[] = []
  #lastId = 0
  #isLooking = false

  constructor(private readonly parts: AlertParts) {}

  /** Newest first. */
  of(customer: Customer): Alert[] {
    return this.#all.filter((alert) => alert.customer === customer)
  }

  /** Takes the place of the one before on the same thing. */
  set(draft: AlertDraft): void {
    const { customer, product, type } = draft
    const others = this.#all.filter(
      (other) => other.customer !== customer || other.product !== product || other.type !== type,
    )
    const alert = { ...draft, id: ++this.#lastId, lastPrice: this.#priceOf(product) }
    this.#all = [alert, ...others]
    this.#lookLater()
    this.parts.clock.after(pretendSeconds, () => this.#meet(alert))
  }

  delete(customer: Customer, id: string): void {
    const alert = this.of(customer).find((own) => String(own.id) === id)
    if (!alert) fail('NOT_FOUND', 404, 'این هشدار پیدا نشد.')
    this.#drop(alert)
  }

  #drop(alert: Alert): void {
    this.#all = this.#all.filter((other) => other !== alert)
  }

  #priceOf(product: Product): number | undefined {
    const prices = this.parts.offersOf(product).filter(this.parts.canBuy)
    return prices.length > 0 ? Math.min(...prices.map(({ price }) => price)) : undefined
  }

  #lookLater(): void {
    if (this.#isLooking || this.#all.length === 0) return
    this.#isLooking = true
    this.parts.clock.after(lookSeconds, () => {
      this.#isLooking = false
      for (const alert of this.#all) this.#look(alert)
      this.#lookLater()
    })
  }

  #look(alert: Alert): void {
    const { customer, product, type, target, lastPrice } = alert
    const price = this.#priceOf(product)
    alert.lastPrice = price
    if (price === undefined) return
    const isDue = type === 'stock' ? lastPrice === undefined : price <= (target ?? (lastPrice ?? price) - 1)
    if (!isDue) return
    this.#drop(alert)
    const title = type === 'stock' ? 'محصولی که منتظرش بودید موجود شد' : 'محصولی که منتظرش بودید ارزان شد'
    this.parts.push.send(customer, {
      notification: { title, body: product.title },
      data: { type: 'market.alert', route: `/market/products/${product.slug}` },
    })
  }

  /** A pretend seller does what the customer waits for, within reason. */
  #meet(alert: Alert): void {
    if (!this.#all.includes(alert)) return
    const { product, type, target = 0 } = alert
    const pretended = this.parts.offersOf(product).filter(({ store }) => !store.owner)
    if (type === 'stock') {
      if (this.#priceOf(product) === undefined) for (const offer of pretended) restock(offer)
      return
    }
    const [cheapest] = pretended.filter(this.parts.canBuy).sort((a, b) => a.price - b.price)
    if (cheapest && target < cheapest.price && target >= cheapest.price * lowestShare)
      Object.assign(cheapest, { compareAt: cheapest.price, price: target })
  }
}

function restock({ stock }: Offer): void {
  if (stock instanceof CodeStock) stock.add(Array.from({ length: 5 }, () => newCode()))
  else if (stock instanceof CountedStock) stock.set(stock.total + 5)
}
