import { e, type Node, names, number, power, product, sum, x } from './function-of-x.ts'

class Unreadable extends Error {}

/** Reads "x^2 e^x", "sin(2x)/x", "√(x^2+1)". */
class Reader {
  #at = 0
  readonly #tokens: readonly string[]

  constructor(text: string) {
    this.#tokens = text.match(/\d+(?:\.\d+)?|sin|cos|tan|cot|ln|[a-z]|\S/g) ?? []
  }

  read(): Node {
    const all = this.#sum()
    if (this.#at < this.#tokens.length) throw new Unreadable()
    return all
  }

  #take(...wanted: string[]): string | undefined {
    const token = this.#tokens[this.#at]
    if (token === undefined || !wanted.includes(token)) return undefined
    this.#at += 1
    return token
  }

  #sum(): Node {
    const parts = [this.#product()]
    for (let sign = this.#take('+', '-'); sign; sign = this.#take('+', '-'))
      parts.push(product([number(sign === '-' ? -1 : 1), this.#product()]))
    return sum(parts)
  }

  #product(): Node {
    const parts = [this.#signed()]
    for (;;) {
      const sign = this.#take('*', '/', ':')
      const next = this.#tokens[this.#at] ?? ''
      if (sign) parts.push(power(this.#signed(), number(sign === '*' ? 1 : -1)))
      // "1/2x" has two meanings.
      else if (/^(?:[a-z]+|\(|√)$/.test(next) && this.#tokens[this.#at - 2] !== '/') parts.push(this.#power())
      else return product(parts)
    }
  }

  #signed = (): Node => (this.#take('-') ? product([number(-1), this.#signed()]) : this.#power())

  #power(): Node {
    const base = this.#atom()
    return this.#take('^') ? power(base, this.#signed()) : base
  }

  #atom(): Node {
    const token = this.#tokens[this.#at++] ?? ''
    if (/^\d/.test(token)) return number(token)
    if (token === 'x') return x
    if (token === 'e') return e
    if (token === '√') return power(this.#atom(), number('1/2'))
    if (token === '(') {
      const inside = this.#sum()
      if (!this.#take(')')) throw new Unreadable()
      return inside
    }
    const name = names.find((one) => one === token)
    if (!name) throw new Unreadable()
    const exponent = this.#take('^') ? this.#atom() : number(1)
    // "sin 2x"
    const factor = /^\d/.test(this.#tokens[this.#at] ?? '') ? this.#atom() : number(1)
    return power({ kind: 'function', name, of: product([factor, this.#atom()]) }, exponent)
  }
}

/** Nothing for whatever has no single meaning. */
export function readFunction(text: string): Node | undefined {
  try {
    return new Reader(text).read()
  } catch (fault) {
    if (fault instanceof Unreadable) return undefined
    throw fault
  }
}
