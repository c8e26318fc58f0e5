import type { Customer } from '#backend/core/accounts.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { Orders } from '#backend/core/orders.ts'
import { plainCode } from '#backend/core/plain-code.ts'
import type { Push } from '#backend/core/push.ts'
import type { Threads } from '#backend/core/threads.ts'
import type { Sales } from '#backend/sales/sales.ts'
import { Alerts } from './alerts.ts'
import { Conversations } from './conversations.ts'
import { Disputes } from './disputes.ts'
import { Ledger } from './ledger.ts'
import type { OrderUnit } from './market-order.ts'
import { MarketOrders } from './market-orders.ts'
import type { Offer } from './offer.ts'
import { PriceOffers } from './price-offers.ts'
import type { Brand, Category, Product } from './product.ts'
import { Reviews } from './reviews.ts'
import { CodeStock, type StoredCode } from './stock.ts'
import { isOnVacation, type Store } from './store.ts'
import { Wishlists } from './wishlists.ts'

export const soldBefore = 'این کد پیش‌تر برای فروش ثبت شده است.'

interface MarketParts {
  clock: Clock
  orders: Orders
  push: Push
  sales: Sales
  threads: Threads
}

/** The marketplace in which customers buy from each other, and from pretend sellers. */
export class Market {
  readonly categories: Category[] = []
  readonly brands: Brand[] = []
  readonly products: Product[] = []
  readonly stores: Store[] = []
  readonly offers: Offer[] = []
  readonly reviews = new Reviews()
  readonly wishlists = new Wishlists()
  readonly alerts: Alerts
  readonly ledger: Ledger
  readonly orders: MarketOrders
  readonly priceOffers: PriceOffers
  readonly disputes: Disputes
  readonly conversations: Conversations
  readonly #clock: Clock
  readonly #sales: Sales

  constructor({ clock, orders, push, sales, threads }: MarketParts) {
    this.#clock = clock
    this.#sales = sales
    this.ledger = new Ledger(clock)
    this.orders = new MarketOrders(clock, orders, this.ledger, push)
    this.priceOffers = new PriceOffers(clock, push)
    this.disputes = new Disputes(clock, this.orders, threads)
    this.conversations = new Conversations(threads)
    this.alerts = new Alerts({
      clock,
      push,
      offersOf: (product) => this.offersForSale().filter((offer) => offer.product === product),
      canBuy: this.canBuy,
    })
  }

  product(slug: string): Product {
    return this.products.find((product) => product.slug === slug) ?? fail('NOT_FOUND', 404, 'این محصول پیدا نشد.')
  }

  /** A store that everybody can see. */
  store(slug: string): Store {
    const store = this.stores.find((candidate) => candidate.slug === slug && candidate.status === 'active')
    return store ?? fail('NOT_FOUND', 404, 'این فروشگاه پیدا نشد.')
  }

  storeOf(customer: Customer | undefined): Store | undefined {
    return customer && this.stores.find(({ owner }) => owner === customer)
  }

  /** An offer that buyers can see. */
  offer(id: string): Offer {
    const offer = this.offersForSale().find((candidate) => candidate.id === id)
    return offer ?? fail('PRODUCT_UNAVAILABLE', 409, 'این پیشنهاد دیگر در بازار نیست.')
  }

  offersForSale(): Offer[] {
    return this.offers.filter(({ status, store }) => status === 'active' && store.status === 'active')
  }

  canBuy = ({ stock, store }: Offer) => stock.left > 0 && !isOnVacation(store, this.#clock)

  /** Whether a code waits for a buyer, or was sold, from the shelf of an offer. */
  isStored(text: string): boolean {
    return this.#storedCodes(({ status }) => status !== 'void').has(plainCode(text))
  }

  /** Stores codes for an offer. No code may be sold twice, whoever sells it, here or to the shop. */
  addCodes({ stock }: Offer, texts: readonly string[]): void {
    if (!(stock instanceof CodeStock)) fail('ACTION_NOT_ALLOWED', 409, 'این محصول با تحویل دستی فروخته می‌شود.')
    const known = this.#knownCodes()
    const codes = texts.map(plainCode)
    const repeated = codes.filter(
      (code, index) => known.has(code) || codes.indexOf(code) < index || this.#sales.sellerOf(code),
    )
    if (repeated.length > 0) refuse('codes', `${repeated.length} کد تکراری است، پس هیچ کدی افزوده نشد.`)
    stock.add(texts)
  }

  /** Why a customer can't sell a code to the shop. Who bought it here may, but not while they can have their money back. */
  whyTaken(text: string, customer: Customer): string | undefined {
    const code = plainCode(text)
    const isCode = ({ content, status }: OrderUnit) =>
      content !== undefined && status !== 'refunded' && plainCode(content) === code
    const order = this.orders.all.find(({ units }) => units.some(isCode))
    if (order?.buyer !== customer) return this.#knownCodes().has(code) ? soldBefore : undefined
    return order.stage === 'over'
      ? undefined
      : 'این کد را در بازار خریده‌اید؛ پس از پایان مهلت بررسی می‌توانید آن را بفروشید.'
  }

  /** Also those that sellers have delivered by hand. */
  #knownCodes(): ReadonlySet<string> {
    const contents = this.orders.all.flatMap(({ units }) => units.flatMap(({ content }) => content ?? []))
    return new Set([...this.#storedCodes(), ...contents.map(plainCode)])
  }

  #storedCodes(isMeant: (code: StoredCode) => boolean = () => true): ReadonlySet<string> {
    const stocks = this.offers.map(({ stock }) => stock).filter((stock) => stock instanceof CodeStock)
    return new Set(stocks.flatMap(({ codes }) => codes.filter(isMeant).map(({ text }) => plainCode(text))))
  }
}
