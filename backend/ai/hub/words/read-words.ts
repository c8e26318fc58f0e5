import { plainText } from '#backend/core/plain-text.ts'
import { predicatesIn } from './predicates.ts'
import { isDenial, isVerb, joined } from './verbs.ts'

export interface Word {
  /** As plainText() writes it, with its half-spaces. */
  text: string
  /** Other ways in which the same word may be asked for: «گل‌ها» and «گلها» are also «گل». */
  forms: readonly string[]
  /** Counts the parts of the text that have a verb of their own. */
  clause: number
}

interface Place {
  /** Among the text's words. */
  index: number
  length: number
  /** The plain words beside it, in its own clause. */
  before: string | undefined
  after: string | undefined
  /** «مرخصی نمی‌خواهم», «بدون مرخصی» */
  isDenied: boolean
}

const plural = /(?:ها|های|هایی|هایم|هایت|هایش|هام|هات|هاش|هامون|هاتون|هاشون|هایمان|هایتان|هایشان)$/
/** Behind a half-space these are endings; any other word there makes another one of both («گل‌فروش»). */
const ending = /\u200c(?:ها\S*|ی|ای|م|ت|ش|ام|ات|اش|مان|تان|شان|مون|تون|شون|تر|ترین|اند|ایم)$/

/** «ساعت نه», «نه ماه»: no denial. */
const nine =
  /(?<=(?<!\p{L})ساعت )نه(?![\p{L}\u200c])|(?<![\p{L}\u200c])نه(?= (?:ماه|سال|روز|هفته|ساعت|نفر|تا|عدد|درصد|هزار|میلیون|صبح|شب)(?!\p{L}))/gu

/** «یو اس بی» is without nothing. */
const usb = /(?<!\p{L})یو[ \u200c]اس[ \u200c]بی(?!\p{L})/gu

/** «نمی دهد» */
const apartFromVerb = /(?<![\p{L}\u200c])(ن?می) (?=\p{L}{2})/gu

/** Denies only the word behind it. */
const without = new Set(['بدون', 'بی', 'نه', 'غیر', 'without', 'no'])
const clauseEnds = new Set(['ولی', 'اما', 'چون', 'که', 'تا', 'اگر', 'اگه', 'زیرا', 'but', 'because', 'if', 'while'])

/** Tables ask for the same thousands of phrases each time. */
const compacted = new Map<string, string>()

function compact(phrase: string): string {
  const known = compacted.get(phrase)
  if (known !== undefined) return known
  const text = joined(plainText(phrase)).replace(/\s+/g, '')
  if (compacted.size > 50_000) compacted.clear()
  compacted.set(phrase, text)
  return text
}

/** A text's words, to ask for whole ones: a piece of a word, or a word that is denied, says nothing about a text. */
export class Words {
  readonly list: readonly Word[]

  constructor(text: string) {
    const list: Word[] = []
    let clause = 0
    for (const [piece] of plainText(text)
      .replace(apartFromVerb, '$1\u200c')
      .replace(nine, '9')
      .replace(usb, 'یواسبی')
      .matchAll(/[\p{L}\p{N}\u200c]+|[.،؛؟!?;,:\n()«»]/gu)) {
      const word = piece.replace(/^\u200c+|\u200c+$/g, '')
      const last = list.at(-1)
      if (!/[\p{L}\p{N}]/u.test(word)) clause += 1
      else {
        if (clauseEnds.has(word) || (word === 'و' && last?.clause === clause && isVerb(last.text))) clause += 1
        list.push({ text: word, forms: formsOf(word), clause })
      }
    }
    this.list = list
  }

  /** Each place where a word or phrase stands, as whole words, with or without half-spaces between them. */
  find(phrase: string): Place[] {
    const wanted = compact(phrase)
    return this.list.flatMap((_, index) => {
      const length = this.#lengthAt(index, wanted)
      return length > 0 ? [this.#placeAt(index, length)] : []
    })
  }

  has(...phrases: string[]): boolean {
    return phrases.some((phrase) => this.find(phrase).length > 0)
  }

  /** Has one of them, and means it. */
  says(...phrases: string[]): boolean {
    return phrases.some((phrase) => this.find(phrase).some(({ isDenied }) => !isDenied))
  }

  /** Whether nothing is left once all these words and phrases are taken away: only then is a text understood. */
  isAllOf(phrases: Iterable<string>): boolean {
    const known = [...phrases].map(compact)
    let index = 0
    while (index < this.list.length) {
      const length = Math.max(0, ...known.map((wanted) => this.#lengthAt(index, wanted)))
      if (length === 0) return false
      index += length
    }
    return index > 0
  }

  /** Whether a verb stands anywhere, as people speak too: «فردا تعطیلیم», and not «بهترین کیفیت». */
  hasVerb(): boolean {
    return predicatesIn(this.list).length > 0
  }

  /** How many words the phrase takes up here; none where it doesn't stand. */
  #lengthAt(index: number, wanted: string): number {
    let before = ''
    for (let last = index; last < this.list.length; last++) {
      const { forms } = this.list[last]!
      if (forms.some((form) => before + form === wanted)) return last - index + 1
      before += forms[0]!
      if (!wanted.startsWith(before)) return 0
    }
    return 0
  }

  #placeAt(index: number, length: number): Place {
    const { clause } = this.list[index]!
    const inClause = (word: Word | undefined) => (word?.clause === clause ? word.text : undefined)
    const before = inClause(this.list[index - 1])
    const others = this.list.filter(
      (word, other) => word.clause === clause && (other < index || other >= index + length),
    )
    return {
      index,
      length,
      before,
      after: inClause(this.list[index + length]),
      isDenied:
        (before !== undefined && without.has(before)) ||
        others.some(({ text }) => !without.has(text) && isDenial(text)),
    }
  }
}

export const readWords = (text: string): Words => new Words(text)

function formsOf(word: string): string[] {
  const whole = joined(word)
  const stem = joined(word.replace(ending, ''))
  const single = whole.replace(plural, '').replace(/(?<=^[a-z]{3,})s$/, '')
  return [...new Set([whole, stem, ...(single.length > 1 ? [single] : [])])]
}
