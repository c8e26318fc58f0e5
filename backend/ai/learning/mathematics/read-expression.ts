import Fraction from 'fraction.js'
import { type Expression, number, type Sign } from './expression.ts'

/** Reads what `plainSigns` has made of a formula. Nothing for whatever has no single meaning, such as "6/2(1+2)". */
export function readExpression(text: string, unknown?: string): Expression | undefined {
  const tokens = text.match(/\d+(?:\.\d+)?|[a-z]|[-+*/:^()√]|\S/g) ?? []
  try {
    const reader = new Reader(tokens, unknown)
    return reader.readAll()
  } catch (fault) {
    if (fault instanceof Unreadable) return undefined
    throw fault
  }
}

class Unreadable extends Error {}

const mostTokens = 120

class Reader {
  #next = 0
  #depth = 0
  /** The last factor stands below a line or behind a division. */
  #isDivided = false

  constructor(
    private readonly tokens: readonly string[],
    private readonly unknown: string | undefined,
  ) {}

  readAll(): Expression {
    if (this.tokens.length === 0 || this.tokens.length > mostTokens) throw new Unreadable()
    const expression = this.#sum()
    if (this.#next < this.tokens.length) throw new Unreadable()
    return expression
  }

  #sum(): Expression {
    let left = this.#product()
    for (let sign = this.#take('+', '-'); sign; sign = this.#take('+', '-')) {
      left = this.#operation(sign, left, this.#product())
    }
    return left
  }

  #product(): Expression {
    let left = this.#quotient()
    for (;;) {
      const sign = this.#take('*', '/', ':')
      if (sign) {
        left = this.#operation(sign, left, this.#quotient(sign))
      } else if (this.#startsFactor()) {
        // "1/2x" may be half of x, or one by 2x.
        if (this.#isDivided) throw new Unreadable()
        left = this.#operation('*', left, this.#power())
      } else return left
    }
  }

  /** A fraction is one number: "6 : 1/2" is 12. With anything but numbers in it, it would be unclear behind a division. */
  #quotient(before?: Sign): Expression {
    const top = this.#signed()
    this.#isDivided = before === '/' || before === ':'
    if (!this.#take('/')) return top
    const bottom = this.#signed()
    const isPlain = top.kind === 'number' && bottom.kind === 'number'
    if (this.tokens[this.#next] === '/' || (this.#isDivided && !isPlain)) throw new Unreadable()
    this.#isDivided = true
    return this.#operation('/', top, bottom)
  }

  #signed(): Expression {
    if (this.#take('+')) return this.#signed()
    if (!this.#take('-')) return this.#power()
    const of = this.#signed()
    return of.kind === 'number' ? number(of.value.neg()) : { kind: 'negative', of }
  }

  #power(): Expression {
    const base = this.#atom()
    if (!this.#take('^')) return base
    const isNegative = this.#take('-') !== undefined
    const power = this.#power()
    if (power.kind === 'unknown') throw new Unreadable()
    return this.#operation('^', base, isNegative ? { kind: 'negative', of: power } : power)
  }

  #atom(): Expression {
    const token = this.tokens[this.#next++] ?? ''
    if (/^\d/.test(token)) return number(new Fraction(token))
    if (token === this.unknown) return { kind: 'unknown' }
    if (token === '√') return { kind: 'root', of: this.#atom() }
    if (token !== '(') throw new Unreadable()
    this.#depth += 1
    const inside = this.#sum()
    if (!this.#take(')')) throw new Unreadable()
    this.#depth -= 1
    return inside
  }

  /** A factor without a sign before it: "2x", "3(x+1)", but not "2 3" or "(x+1)2". */
  #startsFactor(): boolean {
    const token = this.tokens[this.#next]
    return token === '(' || token === '√' || (token !== undefined && token === this.unknown)
  }

  #operation(sign: Sign, left: Expression, right: Expression): Expression {
    return { kind: 'operation', sign, left, right, depth: this.#depth }
  }

  #take<Token extends string>(...wanted: Token[]): Token | undefined {
    const token = wanted.find((sign) => sign === this.tokens[this.#next])
    if (token) this.#next += 1
    return token
  }
}
