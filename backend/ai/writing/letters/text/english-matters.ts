import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import type { Matter } from '#backend/ai/hub/words/orders.ts'
import { translate } from '#backend/ai/voice/translator/translate.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import type { Point } from './read-request.ts'

/** Only what the translator has understood altogether. */
export function sentenceInEnglish(text: string): string | undefined {
  if (!isPersian(text)) return text
  // «این کتاب را نمی‌خواهم، لغو کنید»: each for itself, or the first verb takes the second.
  const clauses = text.split(/، /)
  const sentences = clauses.length > 1 && clauses.every(isSaid) ? clauses.map(sentenceInEnglish) : []
  if (sentences.length > 0 && sentences.every(Boolean)) {
    return sentences.map((sentence) => sentence!.replace(/(?<![.!?])$/, '.')).join(' ')
  }
  const { text: said, notUnderstood } = translate(text, { to: 'en', manner: 'formal', terms: [] })
  return notUnderstood.length > 0 || isPersian(said) ? undefined : said
}

// Only within a sentence does a noun get its article.
const seen = (noun: string) =>
  /^I (?:have seen|saw) ((?!.*\d’s).+?)\.?$/.exec(sentenceInEnglish(`${noun} را دیدم`) ?? '')?.[1]
const wanted = (noun: string) =>
  /^I (?:would like|want) (.+?)\.?$/.exec(sentenceInEnglish(`${noun} می‌خواهم`) ?? '')?.[1]

const sentences: Partial<Record<Matter, (noun: string) => string>> = {
  request: (noun) => `I would like to request ${noun}.`,
  complaint: (noun) => `I would like to complain about ${noun}. Please look into it.`,
  reminder: (noun) => `This is a reminder about ${noun}.`,
  thanks: (noun) => `Thank you for ${noun}.`,
  apology: (noun) => `I apologise for ${noun}.`,
  congratulation: (noun) => `Congratulations on ${noun}.`,
  invitation: (noun) => `I would like to invite you to ${noun}.`,
  inquiry: (noun) => `I am writing to ask about ${noun}.`,
  question: (noun) => `I have a question about ${noun}.`,
  refusal: (noun) => `Thank you, but unfortunately I cannot accept ${noun}.`,
}

const alone: Partial<Record<Matter, string>> = {
  thanks: 'Thank you very much.',
  apology: 'I am very sorry.',
  congratulation: 'Congratulations!',
}

const beforeNoun =
  /^(?:(?:درخواست|تقاضای?)(?: برای)?|از|به|با|برای|بابت|به خاطر|بخاطر|به مناسبت|دربارهٔ?|در مورد|راجع به) /u

/** What a noun is written for, in a sentence of ours; nothing where a word of it isn't surely known. */
export function matterInEnglish({ matter, text, reason }: Point & { matter: Matter }): string | undefined {
  if (matter === 'condolence') return 'Please accept my deepest condolences.'
  if (matter === 'congratulation' && /^تولد/.test(text)) return 'Happy birthday!'
  if (matter === 'congratulation' && /تولد (?:فرزند|نوزاد|بچه)/.test(text)) return 'Congratulations on the new baby!'
  const noun = text.replace(beforeNoun, '').replaceAll('سر و صدا', 'سروصدا')
  const known = matter === 'request' ? wanted(noun) : seen(noun)
  const said = noun ? known && sentences[matter]?.(known) : alone[matter]
  const because = reason && sentenceInEnglish(`${reason}.`)
  return reason ? said && because && `${said} ${because}` : said
}
