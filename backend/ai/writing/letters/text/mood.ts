import { readWords } from '#backend/ai/hub/words/read-words.ts'

/** Which courtesies go with a text: one doesn't wait for an answer to condolences. */
export type Mood = 'request' | 'question' | 'news' | 'warm' | 'sad'

const words: [Mood, readonly string[]][] = [
  [
    'sad',
    ['فوت', 'درگذشت', 'درگذشته', 'ختم', 'تسلیت', 'مرحوم', 'مرحومه', 'خاکسپاری', 'died', 'funeral', 'passed away'],
  ],
  ['warm', ['ممنون', 'ممنونم', 'سپاسگزارم', 'مبارک', 'دلم', 'عذر', 'ببخشید', 'thank', 'thanks', 'sorry', 'apologise']],
  ['request', ['لطفا', 'خواهشمندم', 'خواهشا', 'please', 'i would like']],
]

export function moodOf(text: string): Mood {
  const said = readWords(text)
  const found = words.find(([, signs]) => said.has(...signs))
  return found?.[0] ?? (/[؟?]/.test(text) ? 'question' : 'news')
}
