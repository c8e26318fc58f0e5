import type { Kind } from './lexicon.ts'
import type { Piece } from './piece.ts'

export interface Job {
  role?: string
  company?: string
  location?: string
  start?: string
  end?: string
  isNow: boolean
  /** «پنج سال» */
  long?: string
  /** «بخش داخلی» */
  notes: string[]
  /** «همون‌جا» */
  isThere: boolean
  /** «قبلش …» */
  isEarlier: boolean
}

export type Told =
  | { kind: 'job'; job: Job }
  | { kind: 'title'; role: string; long?: string; isNow: boolean; isDeed: boolean }
  | { kind: 'experience'; long: string; isLone: boolean }
  | { kind: 'study'; degree: string; field?: string; institution?: string; end?: string }
  | { kind: 'skills'; skills: string[]; languages: { language: string; level: string }[] }
  | { kind: 'paper'; from: number; to: number }
  | { kind: 'person'; name: string }
  | { kind: 'home'; city: string }
  | { kind: 'greeting' }
  /** Understood, yet nothing for a resume: it waits. */
  | { kind: 'aside' }

/** One way to read some pieces, and how much it leaves open. */
export interface Clause {
  from: number
  to: number
  told: Told
  cost: number
}

export const is = (piece: Piece | undefined, ...kinds: Kind[]): boolean =>
  piece !== undefined && kinds.includes(piece.kind)

export const endings: Kind[] = ['was', 'worked', 'became', 'am', 'works', 'have', 'studied', 'know', 'verb']

export const dated: Kind[] = ['range', 'since', 'until', 'year', 'long']

/** «پنج ساله که», «یه سالم» */
export const lengthOf = ({ text }: Piece): string =>
  text
    .replace(/(?<=سال|ماه)(?:ه|یه|م)?(?: (?:که|است که|است|هست|میشه|می‌شود))?(?= |$)/g, '')
    .replace(/^(?:به )?(?:مدت )?/, '')
    .replace(/(?<=نیم)[هم]$/, '')
    .replace(/^یه /, 'یک ')
    .replace(/^شیش /, 'شش ')
    .replace(/^پونزده /, 'پانزده ')
