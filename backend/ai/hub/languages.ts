import { isPersian } from '#backend/core/plain-text.ts'
import { optionsOf } from './options.ts'

export type Language = 'fa' | 'en'

export const languages = optionsOf({ fa: 'فارسی', en: 'انگلیسی' })

export const languageOf = (text: string): Language => (isPersian(text) ? 'fa' : 'en')

/** As a model's instructions call it. */
export const languageName = (language = 'fa'): string => (language === 'en' ? 'English' : 'Persian')
