import type { usefulWords } from '#backend/ai/chat/useful-words.ts'
import { isHeads, mixed, shuffled } from './mixed.ts'
import type { QuestionDraft } from './quiz-question.ts'

const gap = '______'

/** Which word fills the gap, and what a word means. */
export function englishDrafts(words: typeof usefulWords): QuestionDraft[] {
  return shuffled(words).flatMap(({ word, meaning, example }): QuestionDraft[] => {
    const others = shuffled(words.filter((other) => other.word !== word)).slice(0, 3)
    const common = { about: word, explanation: `${example} (${word}: ${meaning})`, topic: 'Everyday words' }
    const sentence = example.replace(new RegExp(`\\b${word}\\b`, 'i'), gap)
    const isRight = isHeads()
    return [
      ...(sentence.includes(gap)
        ? [
            {
              type: 'single_select',
              // More than one would make sense in many a sentence.
              prompt: `Which word means «${meaning}»? ${sentence}`,
              ...mixed(
                [word],
                others.map((other) => other.word),
              ),
              difficulty: 'medium',
              ...common,
            } as const,
            {
              type: 'short_answer',
              prompt: `Fill the gap (${meaning}): ${sentence}`,
              answer: word,
              others: others.map((other) => other.word),
              hint: `It begins with "${word[0]}".`,
              difficulty: 'hard',
              ...common,
            } as const,
          ]
        : []),
      {
        type: 'true_false',
        prompt: `"${word}" means «${isRight ? meaning : others[0]!.meaning}».`,
        answer: isRight,
        difficulty: 'easy',
        ...common,
      },
    ]
  })
}
