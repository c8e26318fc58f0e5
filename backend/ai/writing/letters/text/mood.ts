import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isSad } from '#backend/ai/hub/words/sad-news.ts'

/** Which courtesies go with a text: one doesn't wait for an answer to condolences. */
export type Mood = 'request' | 'question' | 'news' | 'warm' | 'sad'

const words: [Mood, readonly string[]][] = [
  ['warm', ['ممنون', 'ممنونم', 'سپاسگزارم', 'مبارک', 'دلم', 'عذر', 'ببخشید', 'thank', 'thanks', 'sorry', 'apologise']],
  ['request', ['لطفا', 'خواهشمندم', 'خواهشا', 'please', 'i would like']],
]

export function moodOf(text: string): Mood {
  const said = readWords(text)
  if (isSad(said)) return 'sad'
  const found = words.find(([, signs]) => said.has(...signs))
  return found?.[0] ?? (/[؟?]/.test(text) ? 'question' : 'news')
}
