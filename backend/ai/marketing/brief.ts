import { z } from 'zod'
import { languageName } from '#backend/ai/hub/languages.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { callStyles, emojiStyles, voices } from './brand-options.ts'
import type { BrandProfile } from './brand-profiles.ts'
import * as options from './options.ts'

/** The choices of the form, as the application sends them. */
export interface Settings {
  objective?: string
  tone?: string
  language?: string
  length?: string
  audience?: string
  instruction?: string
  keywords?: readonly string[]
  cta_style?: string
  custom_cta?: string
  caption_type?: string
  hashtag_strategy?: string
  custom_hashtags?: readonly string[]
  reel_type?: string
  duration?: number
  on_camera_mode?: string
  channel?: string
  offer?: string
  offer_deadline?: string
  must_include?: readonly string[]
  must_avoid?: readonly string[]
}

/** A text as it was, and as its user has made it by hand. */
export interface Edit {
  before: string
  after: string
}

/** An earlier text that another one is made from. */
export interface Source {
  text: string
  said: string
  edits: readonly Edit[]
}

/** All that a post or an ad is made from. */
export interface Brief {
  request: string
  source?: Source
  settings: Settings
  brand?: BrandProfile
  /** What is corrected in one text, such as a price, holds for all that are written later. */
  edits: readonly Edit[]
  /** What they have said and no text may say, once a model has named it. */
  ruledOut?: readonly string[]
}

export const wordsOf = ({ request, source }: Brief): string => request || source?.said || source?.text || ''

/** For samples: thing by thing. */
export const piecesOf = (text: string): string[] => text.split(/\s*(?:[،؛\n]|, )\s*/).filter(Boolean)

const toldOfBrand = (brand: BrandProfile) => ({
  name: brand.name,
  trade: brand.industry,
  description: brand.description,
  audience: brand.target_audience,
  speaks: [options.chosen(voices, brand.brand_voice), brand.tone, brand.voice_notes].filter(Boolean),
  emojis: options.chosen(emojiStyles, brand.emoji_style),
  'customers answer by': options.chosen(callStyles, brand.cta_style),
  'favourite words': brand.preferred_words,
  website: brand.website,
})

export const toldOf = (brief: Brief) => {
  const { request, source, settings, brand, edits } = brief
  return {
    says: request || null,
    'earlier text': source && {
      text: source.text,
      'was written for': source.said,
      'corrected by hand': source.edits,
    },
    'about the task': settings.instruction,
    goal: options.chosen(options.objectives, settings.objective),
    tone: options.chosen(options.tones, settings.tone),
    language: settings.language && languageName(settings.language),
    length: options.chosen(options.lengths, settings.length),
    'is for': settings.audience,
    'words to be found by': settings.keywords,
    'readers answer by': settings.custom_cta ?? options.chosen(options.callTypes, settings.cta_style),
    offer: settings.offer,
    'offer ends': settings.offer_deadline,
    'has to say': settings.must_include,
    brand: brand && toldOfBrand(brand),
    'words to avoid': forbiddenBy(brief),
    'corrected by hand': edits,
  }
}

/** What holds for all that is published in somebody's name; only what is about this brief. */
export const publishing = (brief: Brief): string => {
  const { source, brand, edits } = brief
  return [
    'They publish it: it speaks to their readers, in their name.',
    '- Only what they sell or offer is advertised. All else, such as news, thanks, a job or something lost, is told plainly, whatever "goal" says.',
    '- No text says what nobody can prove, even if they do: that it heals, makes slim or is the best, that rivals cheat.',
    brand &&
      '- It speaks for the "brand", in its manner. Its audience, description and favourite words are only for texts about its trade.',
    forbiddenBy(brief).length > 0 && '- "words to avoid" stand nowhere, also in no hashtag: say it otherwise.',
    source &&
      '- It is about the same as the "earlier text": the same thing for the same people, time and place. "says" changes only what it names.',
    (source?.edits.length || edits.length > 0) &&
      '- What was "corrected by hand" is right everywhere, whatever else is said; the latest last.',
  ]
    .filter(Boolean)
    .join('\n')
}

export const aboutNothing = problem('nothing says what it is about', 'asks for that')
export const title = z.string().describe('what it is about, in at most five words, for their list of texts')

/** Words that no text of theirs has. */
export const forbiddenBy = ({ brand, settings }: Brief): string[] => [
  ...(brand?.forbidden_words ?? []),
  ...(settings.must_avoid ?? []),
]
