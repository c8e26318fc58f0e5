import type { Matter } from '#backend/ai/hub/words/orders.ts'
import type { Mood } from './mood.ts'

/** What a text says, in one manner and language. */
export interface Wording {
  subject: string
  /** Other subjects: a short one, and one that says more. */
  short: string
  clear: string
  /** In any length. */
  core: string[]
  /** What stands before and behind it where the text needn't be short. */
  opening?: string
  more?: string[]
  mood: Mood
}

export type Language = 'fa' | 'en'

export type Manner = 'formal' | 'friendly'

interface PurposeOf {
  matter: Matter
  /** What the user's words are about, where they don't say so. */
  noun: string
  /** What the reader is asked for where the user only says why. */
  wish?: Record<Language, string>
}

export type Purpose = 'leave' | 'reminder' | 'complaint' | 'refusal' | 'message'

/** What users may choose a text to be for. */
export const purposes: Record<Purpose, PurposeOf> = {
  leave: {
    matter: 'request',
    noun: 'مرخصی',
    wish: { fa: 'خواهشمندم با مرخصی من موافقت فرمایید.', en: 'Please approve my leave.' },
  },
  reminder: { matter: 'reminder', noun: 'پرداخت' },
  complaint: {
    matter: 'complaint',
    noun: '',
    wish: { fa: 'خواهشمندم به این موضوع رسیدگی کنید.', en: 'Please look into this.' },
  },
  refusal: { matter: 'refusal', noun: '' },
  message: { matter: 'notice', noun: '' },
}

/** How an e-mail is answered. */
export type Decision = 'acceptance' | 'refusal' | 'delay' | 'question'
