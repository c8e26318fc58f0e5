import type { Customer } from '#backend/core/accounts.ts'
import type { Product } from './product.ts'

/** The products that each customer keeps. */
export class Wishlists {
  readonly #products = new Map<Customer, Set<Product>>()

  /** Latest first. */
  of(customer: Customer): Product[] {
    return [...(this.#products.get(customer) ?? [])].reverse()
  }

  has(customer: Customer | undefined, product: Product): boolean {
    return customer !== undefined && (this.#products.get(customer)?.has(product) ?? false)
  }

  /** True when the product is there now. */
  toggle(customer: Customer, product: Product): boolean {
    const products = this.#products.get(customer) ?? new Set()
    this.#products.set(customer, products)
    if (products.delete(product)) return false
    products.add(product)
    return true
  }
}
