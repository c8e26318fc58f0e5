import type { Noun } from './nouns.ts'
import type { Role } from './story-words.ts'

export interface Amount {
  value: string
  noun: Noun
  /** «کیلویی ۴۵ هزار تومان», «هر ۱۰۰ کیلومتر ۸ لیتر» */
  per?: { value: string; noun: Noun }
  /** Part of a whole: «یک سوم», «۲۰ درصد». */
  isShare?: boolean
  /** «۵ تا از ۱۲ سیب»: the part comes before its whole. */
  isWhole?: boolean
  /** The name before it: «دلار ۶۰ هزار تومان». */
  behind?: string
  /** «۷۵ سانتی‌متری»: it tells what something is like. */
  isKind?: boolean
  /** «با ۱۰ درصد مالیات», «از ۴۰ سؤال» */
  preposition?: string
  clause: number
}

export interface Clause {
  /** Who or what it is about. */
  names: string[]
  /** Those with a preposition before them. */
  others: { preposition: string; words: string[] }[]
  /** Names behind its last amount: in a question they say what is asked. */
  late: string[]
  role?: Role
  verb?: string
  comparison?: 'more' | 'less' | 'times'
  isTogether: boolean
  /** «دیگر»: what is still missing. */
  isExtra: boolean
  hasPronoun: boolean
  /** «من چند برابر او …»: the pronoun comes before any name. */
  isOwn?: boolean
  /** «بقیه پسرند»: with what the rest is. */
  isRest?: boolean
  rest?: string[]
  /** «کل حقوقم» */
  isAll?: boolean
  /** «نیستند» */
  isDenied?: boolean
}

export interface Asked {
  /** Nothing for «چقدر». */
  noun: Noun
  /** «چند تا» */
  isCounted?: boolean
  per?: Noun
  /** «چند درصد», «چه کسری» */
  part?: 'percent' | 'fraction'
  clause: number
}

export interface Story {
  clauses: Clause[]
  amounts: Amount[]
  asked: Asked
}
