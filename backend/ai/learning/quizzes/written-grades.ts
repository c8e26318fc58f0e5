import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { numbered } from '#backend/ai/model/shapes.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import type { Answer } from './grade-answer.ts'
import { answerText, type QuestionDraft } from './quiz-question.ts'

const shares = { right: 1, 'mostly right': 0.75, 'half right': 0.5, 'a little right': 0.25, wrong: 0, unclear: null }

const grade = z.object({
  feedback: z.string().describe('what is right, and how the rest would be right; one or two short sentences'),
  verdict: z
    .enum(Object.keys(shares) as (keyof typeof shares)[])
    .describe('wrong: also «نمی‌دانم» and answers to something else; unclear: only where one can’t tell what it means'),
})

/** Reads written answers. What nobody could judge has no share. */
export const gradeAnswers = async (
  model: LanguageModel,
  given: readonly { question: QuestionDraft; answer: Answer }[],
): Promise<{ share: number | null; feedback: string }[]> => {
  const grades = await model.write({
    instructions: `Grade the pupil's answers as a fair teacher does: an answer is right if it says what the model answer says, in any words, order and spelling. More than that is no fault, nor is what the question doesn't ask for and the answer leaves out.
Speak to the pupil in Persian, with «شما».`,
    given: numbered('answer', given, ({ question, answer }) => ({
      question: question.prompt,
      'model answer': [answerText(question), ...(question.accepted ?? [])].join(' / '),
      "pupil's answer": answer,
    })),
    answer: z.object(numbered('answer', given, () => grade)),
    sample: () =>
      numbered('answer', given, ({ question, answer }) => ({
        feedback: 'بدون مدل زبانی فقط جوابی نمره می‌گیرد که کلمه‌به‌کلمه درست باشد.',
        verdict:
          lettersOf(String(answer)) === lettersOf(answerText(question)) ? ('right' as const) : ('unclear' as const),
      })),
  })
  return given.map((_, index) => {
    const { verdict, feedback } = grades[`answer_${index + 1}`]!
    return { share: shares[verdict], feedback }
  })
}
