import { isSame, type Noun, stemOf, times } from './nouns.ts'
import type { Amount, Asked, Clause, Story } from './story.ts'
import { isCoin } from './story-parts.ts'
import { type Token, tokensOf } from './story-words.ts'

const mostWords = 3
const none: Noun = { words: [] }

/** Reads a story clause by clause. Nothing where a word has no place in it. */
export function readStory(text: string): Story | undefined {
  const tokens = tokensOf(text)
  if (tokens.some(({ kind }) => kind === 'blocked')) return undefined
  if (tokens.filter(({ kind }) => kind === 'ask').length !== 1) return undefined
  return new Reader(tokens).read()
}

class Reader {
  #at = 0
  readonly #clauses: Clause[] = []
  readonly #amounts: Amount[] = []
  #asked: Asked | undefined
  #clause = newClause()
  #isUsed = false
  /** Words before this place belong to an amount. */
  #nounEnd = 0
  /** «هر بسته», «کیلویی»: waits for its amount. */
  #per: { value: string; noun: Noun } | undefined

  constructor(private readonly tokens: readonly Token[]) {}

  read(): Story | undefined {
    while (this.#at < this.tokens.length) if (!this.#next()) return undefined
    if (!this.#close() || !this.#asked) return undefined
    return { clauses: this.#clauses, amounts: this.#amounts, asked: this.#asked }
  }

  get #token(): Token | undefined {
    return this.tokens[this.#at]
  }

  #take(...kinds: Token['kind'][]): Token | undefined {
    const token = this.#token
    if (!token || !kinds.includes(token.kind)) return undefined
    this.#at += 1
    return token
  }

  #next(): boolean {
    const token = this.#token!
    const isFirst = !this.#isUsed
    if (token.kind !== 'pause' && token.kind !== 'and') this.#isUsed = true
    switch (token.kind) {
      case 'number':
        return this.#readAmount()
      case 'ask':
        return this.#readAsked()
      case 'each':
        return this.#readEach()
      case 'unit':
      case 'per':
        return this.#readPer()
      case 'preposition':
        return this.#readPlace()
      case 'piece':
        // «تهران تا قم»
        if (token.text === 'تا') return this.#readPlace()
    }
    this.#at += 1
    const clause = this.#clause
    switch (token.kind) {
      case 'verb':
        // «خرید کرد»
        if (clause.role && clause.role !== 'has' && token.value !== 'has') return false
        if (!clause.role || clause.role === 'has') Object.assign(clause, { role: token.value, verb: token.text })
        return this.#token?.kind === 'verb' || this.#close()
      case 'pause':
        return isFirst || this.#close()
      case 'word':
        if (this.#isRate(token.text)) return true
        clause.names.push(token.text)
        clause.late.push(token.text)
        if (clause.isRest) clause.rest = [...(clause.rest ?? []), token.text]
        return clause.names.length <= 6
      case 'more':
      case 'less':
      case 'times':
        if (clause.comparison) return false
        clause.comparison = token.kind
        return true
      case 'together':
        clause.isTogether = true
        return true
      case 'extra':
        // «چقدر دیگر» asks for what is missing, «۷ تا دیگر» only counts on.
        clause.isExtra ||= this.#asked?.clause === this.#clauses.length || token.text.startsWith('کم')
        return true
      case 'denied':
        clause.isDenied = true
        Object.assign(clause, { role: 'has', verb: token.text })
        return this.#close()
      case 'all':
        clause.isAll = true
        return true
      case 'rest':
        clause.isRest = true
        return true
      case 'pronoun':
        clause.hasPronoun = true
        clause.isOwn ??= clause.names.length === 0
        return true
      case 'and':
      case 'object':
      case 'filler':
        return true
      default:
        return false
    }
  }

  #close(): boolean {
    if (this.#per) {
      // «۴۵ هزار تومان کیلویی»
      const last = this.#amounts.at(-1)
      const isBehind = last && !last.per && last.clause === this.#clauses.length
      if (isBehind) last.per = this.#per
      else if (this.#asked?.clause === this.#clauses.length && !this.#asked.per) this.#asked.per = this.#per.noun
      else return false
      this.#per = undefined
    }
    if (this.#isUsed) this.#clauses.push(this.#clause)
    this.#clause = newClause()
    this.#isUsed = false
    return true
  }

  #readNoun(): Noun & { isKind?: boolean } {
    const piece = this.#take('piece')
    // «۳ ماهی» are fish.
    const isFish = this.#token?.text === 'ماهی'
    const unit = isFish ? undefined : this.#take('unit')
    const words = isFish ? [this.#take('unit')!.text] : []
    const isGroup = !unit && /^نفر[هی]$/.test(this.#token?.text ?? '')
    // «گروه‌های ۴ نفری»
    if (isGroup && this.#take('per')) words.push('نفر')
    // «۵۰ هزار تومان پرتقال کیلویی ۴۰»: the price of the next thing follows.
    const isNextPriced = () => {
      const next = this.tokens[this.#at + 1]
      return isCoin({ unit: unit?.value, words }) && (next?.kind === 'per' || (next?.kind === 'unit' && next.isKind))
    }
    while (words.length < mostWords && this.#token?.kind === 'word' && !isNextPriced())
      words.push(this.#take('word')!.text)
    this.#nounEnd = this.#at
    return {
      ...(unit && { unit: unit.value, isKind: unit.isKind }),
      words,
      ...((piece?.text === 'تایی' || isGroup) && { isKind: true }),
    }
  }

  /** «تکه‌های ۷۵ سانتی‌متری» */
  #nameBehind(): string | undefined {
    let at = this.#at - 1
    while (['ها', 'های', 'ی', 'من'].includes(this.tokens[at]?.text ?? '')) at -= 1
    return at >= this.#nounEnd && this.tokens[at]?.kind === 'word' ? this.tokens[at]!.text : undefined
  }

  #readAmount(): boolean {
    const before = this.tokens[this.#at - 1]
    const preposition = before?.kind === 'preposition' ? before.text : undefined
    const behind = this.#nameBehind()
    const { value } = this.#take('number')!
    const isPercent = this.#take('percent') !== undefined
    const clause = this.#clauses.length
    this.#clause.late = []
    if (this.#token?.kind === 'times') {
      this.#amounts.push({ value, noun: none, clause })
      return true
    }
    const isMeasured = this.#token?.kind === 'unit' || this.#token?.kind === 'piece'
    if (isPercent || (value.includes('/') && !isMeasured)) {
      const share = isPercent ? `${value.includes('/') ? `(${value})` : value}/100` : value
      this.#amounts.push({ value: share, noun: none, isShare: true, behind, preposition, clause })
      return true
    }
    const { isKind, ...noun } = this.#readNoun()
    const asked = this.#asked?.clause === clause && this.#asked.noun.words.length > 0 ? this.#asked : undefined
    // «چند نان ۲ هزار تومانی»
    const last = this.#amounts.at(-1)
    // «۳ تا دفتر ۱۲ هزار تومنی», «۴ بستهٔ ۶ تایی»
    const isPrice =
      isKind && !behind && last && !last.per && last.clause === clause && !last.isShare && !isSame(last.noun, noun)
    const priced = isPrice ? last.noun : isKind ? asked?.noun : undefined
    const per = priced ? { value: '1', noun: priced } : this.#per
    this.#amounts.push({ value, noun, clause, ...(per && { per }), isKind, behind, preposition })
    if (!priced) this.#per = undefined
    // «۹۰ کیلومتر بر ساعت»
    const isSpeed = this.#token?.text === 'بر' || (this.#token?.text === 'در' && behind === 'سرعت')
    if (isSpeed && this.tokens[this.#at + 1]?.kind === 'unit') {
      this.#at += 1
      this.#amounts.at(-1)!.per = { value: '1', noun: { unit: this.#take('unit')!.value, words: [] } }
    }
    return true
  }

  #readAsked(): boolean {
    const ask = this.#take('ask')!
    const clause = this.#clauses.length
    if (ask.value === 'fraction') this.#asked = { noun: none, part: 'fraction', clause }
    else if (this.#take('percent')) this.#asked = { noun: none, part: 'percent', clause }
    else {
      const isCounted = ask.value === 'count' || this.#token?.kind === 'piece'
      const { isKind, ...noun } = this.#readNoun()
      // «چند ماشین جریمه می‌کند»: the last word belongs to the verb.
      if (noun.words.length > 1 && /^(?:می ?)?(?:کن|کرد)/.test(this.#token?.text ?? ''))
        noun.words = noun.words.slice(0, -1)
      this.#asked = { noun, isCounted, clause }
      // «هر ۱۰۰ کیلومتر چند لیتر»
      if (this.#per?.value === '1') this.#asked.per = this.#per.noun
      else if (this.#per) this.#amounts.push({ ...this.#per, clause })
      this.#per = undefined
    }
    return true
  }

  /** «هر بسته», «هر ۱۰۰ کیلومتر» */
  #readEach(): boolean {
    this.#take('each')
    const value = this.#take('number')?.value ?? '1'
    const noun = this.#readNoun()
    if (!noun.unit && noun.words.length === 0) {
      // «وزن هر دو چقدر است؟»; who is asked to like both belongs to two groups.
      this.#clause.isTogether = value !== '1' && this.#asked === undefined
      return this.#clause.isTogether
    }
    return this.#setPer({ value, noun: { unit: noun.unit, words: noun.words } })
  }

  /** «بسته‌ای ۳۲ هزار تومان»: what was counted before, with an ending. */
  #isRate(word: string): boolean {
    const counted = this.#amounts.find(({ noun }) => !noun.unit && noun.words[0] && word.startsWith(noun.words[0]))
    const [own = ''] = counted?.noun.words ?? []
    const isApart = word === own && ['ای', 'ی'].includes(this.#token?.text ?? '')
    const next = this.tokens[this.#at + (isApart ? 1 : 0)]
    if (!counted || (!isApart && !/^(?:ی|ای)$/.test(word.slice(own.length))) || next?.kind !== 'number') return false
    if (isApart) this.#at += 1
    return this.#setPer({ value: '1', noun: { words: [own] } })
  }

  /** «کیلویی ۴۵ هزار تومان», «در ساعت ۸۰ کیلومتر» */
  #readPer(): boolean {
    const behind = this.#nameBehind()
    // «خودکار دانه‌ای ۱۰ هزار تومان», also where notebooks were counted last.
    const isCounted = this.tokens.filter(({ text }) => behind && stemOf(text) === stemOf(behind)).length > 1
    const thing = behind && isCounted ? [behind] : []
    const token = this.#take('unit', 'per')!
    const isPer = token.kind === 'per' || token.isKind || this.tokens[this.#at - 2]?.kind === 'preposition'
    const noun =
      token.kind === 'unit'
        ? { unit: token.value, words: times.includes(token.value) ? [] : thing }
        : { words: token.value ? [token.value] : thing }
    return isPer && this.#setPer({ value: '1', noun })
  }

  #setPer(per: { value: string; noun: Noun }): boolean {
    if (this.#per) return false
    const last = this.#amounts.at(-1)
    // «۲۴۰۰ کالری در روز»
    const isBehind =
      last && !last.per && last.clause === this.#clauses.length && this.tokens[this.#at - 2]?.text === 'در'
    if (isBehind && !['number', 'ask'].includes(this.#token?.kind ?? '')) {
      last.per = per
      return true
    }
    this.#per = per
    return true
  }

  #readPlace(): boolean {
    const preposition = this.#take('preposition', 'piece')!.text
    const words: string[] = []
    while (this.#token?.kind === 'word' || (this.#token?.text === 'های' && words.length > 0)) {
      const word = this.#take('word')
      if (word) words.push(word.text)
      else this.#at += 1
    }
    if (
      preposition === 'از' &&
      this.#token?.kind === 'number' &&
      this.#amounts.at(-1)?.clause === this.#clauses.length
    ) {
      const part = this.#amounts.at(-1)!
      if (!this.#readAmount()) return false
      const whole = this.#amounts.at(-1)!
      if (whole === part) return false
      whole.isWhole = true
      this.#clause.names.push(...words)
      return true
    }
    if (words.length > 0) this.#clause.others.push({ preposition, words })
    return words.length <= 4
  }
}

const newClause = (): Clause => ({
  names: [],
  others: [],
  late: [],
  isTogether: false,
  isExtra: false,
  hasPronoun: false,
})
