type TextDirection = 'rtl' | 'ltr'

/** Their Latin letters would pull a Persian sentence to the left. The look back keeps endless words quick. */
const linkOrEmailPattern = /(?:https?:\/\/|www\.)\S+|(?<![\w.%+-])[\w.%+-]+@[\w.-]+\.[A-Za-z]{2,}/gi
const bidiControlPattern = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g

/** Hebrew, Arabic and Latin letters; digits, punctuation and all other scripts have no direction here. */
const rtlLetters =
  '\u0590-\u060b\u060d-\u061a\u061c-\u061e\u0620-\u065f\u066a\u066d-\u06ef\u06fa-\u06ff\u0750-\u077f\u08a0-\u08ff\ufb1d-\ufdff\ufe70-\ufeff'
const ltrLetters = 'A-Za-z\u00c0-\u00d6\u00d8-\u00f6\u00f8-\u024f\u1e00-\u1eff'
const rtlLetter = new RegExp(`[${rtlLetters}]`)
const anyLetter = new RegExp(`[${rtlLetters}${ltrLetters}]`)
const everyRtlLetter = new RegExp(rtlLetter, 'g')
const everyLetter = new RegExp(anyLetter, 'g')

/** The direction of the first letter: for text that is being typed, and single values. */
export function detectTextDirection(text: string): TextDirection {
  const letter = anyLetter.exec(text.replace(linkOrEmailPattern, ' '))?.[0]
  return !letter || rtlLetter.test(letter) ? 'rtl' : 'ltr'
}

/** The direction of most letters: for whole messages and titles. */
export function detectTextDirectionByMajority(text: string): TextDirection {
  const cleaned = text.replace(bidiControlPattern, '')
  const scanned = cleaned.replace(linkOrEmailPattern, ' ')
  const letters = scanned.match(everyLetter)?.length ?? 0
  if (letters === 0) return scanned === cleaned ? 'rtl' : 'ltr'
  const rtl = scanned.match(everyRtlLetter)?.length ?? 0
  if (rtl * 2 === letters) return detectTextDirection(scanned)
  return rtl * 2 > letters ? 'rtl' : 'ltr'
}

/**
 * The direction in which a text is read: a Persian one that is full of Latin names still begins at the right. While the
 * text grows, its first Persian letter settles it.
 */
export function readingDirection(text: string): TextDirection {
  const isPersian = rtlLetter.test(text) && detectTextDirection(text) === 'rtl'
  return isPersian ? 'rtl' : detectTextDirectionByMajority(text)
}

/** The direction of a text whose language is known by its code. */
export const directionOfLanguage = (language: string): TextDirection => (language === 'en' ? 'ltr' : 'rtl')
