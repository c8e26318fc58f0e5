/** How a brand wants to sound. */
export interface Voice {
  name: string
  industry?: string
  /** What it says of itself; longer captions end with it. */
  description?: string
  emoji: 'none' | 'few' | 'many'
  preferredWords: readonly string[]
  forbiddenWords: readonly string[]
  /** How its customers usually order. */
  call?: CallType
}

export type Tone = 'friendly' | 'formal' | 'energetic'
type Language = 'fa' | 'en'
type Objective = 'sales' | 'awareness' | 'engagement' | 'visit'
export type CallType = 'direct' | 'comment' | 'link' | 'phone' | 'visit' | 'save' | 'share'
type Length = 'short' | 'medium' | 'long'

/** All that a post or an ad is made from. */
export interface Brief {
  /** What the user wants said. */
  request: string
  audience?: string
  objective: Objective
  tone: Tone
  language: Language
  length: Length
  /** None: whatever fits. */
  call?: CallType
  customCall?: string
  voice?: Voice
  /** Whoever advertises something has it to offer, also where nobody knows the thing. */
  isAd?: boolean
  /** Each new attempt takes other words. */
  attempt: number
}

export const turn = <Item>(items: readonly Item[], attempt: number): Item => items[attempt % items.length]!

/** Between things that are said side by side. */
export const separatorOf = ({ language }: Pick<Brief, 'language'>) => (language === 'en' ? ' · ' : '؛ ')
