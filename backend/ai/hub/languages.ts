import { isPersian } from '#backend/core/plain-text.ts'
import { optionsOf } from './options.ts'

export type Language = 'fa' | 'en'

export const languages = optionsOf({ fa: 'فارسی', en: 'انگلیسی' })

/** Of a whole text: a Latin name makes a Persian one no English one, nor a Persian word the other way round. */
export function languageOf(text: string): Language {
  const persian = text.match(/\p{Script=Arabic}/gu)?.length ?? 0
  return persian > 0 && persian * 2 >= (text.match(/\p{Script=Latin}/gu)?.length ?? 0) ? 'fa' : 'en'
}

/** Of a line, or one side of a card: whatever has Persian letters is for readers of Persian. */
export const languageOfLine = (text: string): Language => (isPersian(text) ? 'fa' : 'en')

/** As a model's instructions call it. */
export const languageName = (language = 'fa'): string => (language === 'en' ? 'English' : 'Persian')

/** Small models leave some words as they were given. Persian texts may well have Latin names. */
export const untranslatedIn = (text: string, language: string | undefined): string[] =>
  language === 'en' && isPersian(text) ? ['must be English, to the last word'] : []
