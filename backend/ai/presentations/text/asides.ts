import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { chanceOfAside } from './aside-chances.ts'

const surely = 0.9

export const isAside = (sentence: string): boolean => chanceOfAside(sentence) > surely

const lettersOf = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '')

export function isAsOneTalks(text: string): boolean {
  const { output } = correctPersian(text)
  return lettersOf(inWrittenPersian(output)) !== lettersOf(output)
}

/** «بابا دوستت دارم», «پیشنهاد می‌کنم بخرید» end many texts. */
const isForAll = /دوست\S* دار|می ?بوس|پیشنهاد می|(?:^| )(?:تو|دلم) |^به نظر من/

const isOfMe = (text: string) => readWords(text).list.some((word) => /[^یا]م$/.test(word.text) && isVerb(word.text))

/** «کلاسم ساعت هشته» beside what is written as in a book, or speaks of nobody: somebody else is spoken to. */
export const isInAnotherVoice = (sentence: string, others: string): boolean =>
  !isForAll.test(sentence) &&
  ((isAsOneTalks(sentence) && !isAsOneTalks(others)) || (isOfMe(sentence) && !isOfMe(others)))
