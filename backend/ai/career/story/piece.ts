import type { Kind } from './lexicon.ts'
import type { Time } from './times.ts'
import type { Word } from './words.ts'

export interface Piece {
  kind: Kind
  /** As a resume shows it. */
  text: string
  /** As it was told. */
  told: string
  /** Where it stands in the story. */
  from: number
  to: number
  mark: Word['mark']
  time?: Time
  /** «پرستارم»: the verb is part of it. */
  isBeing?: boolean
  /** «گچ‌کاری می‌کردم» */
  done?: 'worked' | 'works'
  /** A verb follows that may need its last words: «شرکت شونیز بسته‌بندی می‌کردم». */
  isOpen?: boolean
  /** What follows is surely no part of it: «شرکت گلرنگ استخدام با من بود». */
  isEnded?: boolean
  /** Of a degree. */
  field?: string
  /** «پذیرش», «نصب»: one's skill only where somebody says that they know it. */
  isCraft?: boolean
  /** A trade only by how its word ends: «میاندوز» is a machine, too. */
  isGuess?: boolean
}

export type Found = Omit<Piece, 'told' | 'from' | 'to' | 'mark'> & { length: number }

export type Name = Pick<Found, 'length' | 'text' | 'isBeing' | 'isOpen' | 'isEnded'>
