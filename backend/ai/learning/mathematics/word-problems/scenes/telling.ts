export interface Told {
  /** With "=" and x, an equation. */
  formula: string
  reason: string
  unit?: string
  /** Things, of which there is no half. */
  isCounted?: boolean
}

/**
 * A situation that everybody tells in an order of their own: it is known by its words, and each amount by what stands
 * beside it. An amount that nobody takes speaks against it.
 */
export interface Scene {
  about: RegExp
  /** What would ask for something else. */
  not?: RegExp
  read: (telling: Telling) => Told | undefined
}

const number = String.raw`(?<![\d./])(\d+(?:\.\d+)?)(?![\d/]|\.\d)`
const patterns = new Map<string, RegExp>()

/** "#" is a number, "~" at most some words without one; a half-space may be typed as a space or left out. */
function compiled(pattern: string): RegExp {
  const known = patterns.get(pattern)
  if (known) return known
  const source = pattern.replaceAll('#', number).replaceAll('~', String.raw`[^\d.;?]{0,30}?`).replaceAll('\u200c', ' ?')
  const made = new RegExp(source, 'u')
  patterns.set(pattern, made)
  return made
}

const measured = 'کیلو|گرم|متر|سانت|لیتر|تا|عدد|دانه|دونه|بسته|نفر|تومان|تومن|ریال|سال|ساعت|دقیقه|بار'
/** «یک دیوار» names a wall, «یک ماه ۳۰ روزه» a month. */
export const article = new RegExp(
  `(?<![\\p{L}\\d.]|ضریب |واحد )(?:1|یه) (?=(?!(?:${measured}|در|با|و|به|از|چند|چقدر|است)(?!\\p{L})|(?:ماه|هفته|روز)(?! \\d))\\p{L}{2})`,
  'gu',
)

/** A text whose amounts are taken one by one. */
export class Telling {
  #rest: string

  constructor(readonly text: string) {
    this.#rest = text.replace(article, '')
  }

  says = (pattern: string): boolean => compiled(pattern).test(this.text)

  /** The amounts of the first place that fits. */
  take(pattern: string): string[] | undefined {
    const match = compiled(pattern).exec(this.#rest)
    if (!match) return undefined
    const end = match.index + match[0].length
    this.#rest = `${this.#rest.slice(0, match.index)}${match[0].replace(/\d+(?:\.\d+)?/g, '…')}${this.#rest.slice(end)}`
    return match.slice(1)
  }

  takeAll(pattern: string): string[][] {
    const all: string[][] = []
    for (let before = ''; before !== this.#rest; ) {
      before = this.#rest
      const found = this.take(pattern)
      if (found && before !== this.#rest) all.push(found)
    }
    return all
  }

  /** The only one of its kind. */
  one = (pattern: string): string | undefined => this.take(pattern)?.[0]

  /** What its money is counted in; nothing where it doesn't say so. */
  get coin(): string {
    // «قیمت دلار» is told in another one.
    const [coin = ''] = /(?<=\d ?)(?:تومان|تومن|ریال|دلار|یورو)/.exec(this.text) ?? []
    return coin.replace('تومن', 'تومان')
  }

  get isDone(): boolean {
    return !/\d/.test(this.#rest)
  }
}
