import { usefulWords } from '#backend/ai/chat/useful-words.ts'
import type { QuestionDraft } from './quiz-question.ts'

export const isAboutEnglish = (topic: string): boolean => /انگلیسی|زبان خارج|english|vocabulary/i.test(topic)

const gap = '______'

/** Which word fills the gap, and what a word means. */
export function englishDrafts(): QuestionDraft[] {
  return usefulWords.flatMap(({ word, meaning, example }, index): QuestionDraft[] => {
    const others = [7, 11, 17].map((step) => usefulWords[(index + step) % usefulWords.length]!)
    const common = { about: word, explanation: `${example} (${word}: ${meaning})`, topic: 'Everyday words' }
    const sentence = example.replace(new RegExp(`\\b${word}\\b`, 'i'), gap)
    const choices = [
      ...others.slice(0, index % 4).map((other) => other.word),
      word,
      ...others.slice(index % 4).map((other) => other.word),
    ]
    const meanings = [meaning, ...others.map((other) => other.meaning)]
    return [
      ...(sentence.includes(gap)
        ? [
            {
              type: 'single_select',
              prompt: `Which word fits? ${sentence}`,
              options: choices,
              answer: [index % 4],
              difficulty: 'medium',
              ...common,
            } as const,
            {
              type: 'short_answer',
              prompt: `Fill the gap (${meaning}): ${sentence}`,
              answer: word,
              hint: `It begins with "${word[0]}".`,
              difficulty: 'hard',
              ...common,
            } as const,
          ]
        : []),
      {
        type: 'true_false',
        prompt: `"${word}" means «${meanings[index % 2]}».`,
        answer: index % 2 === 0,
        difficulty: 'easy',
        ...common,
      },
    ]
  })
}
