import { figuresIn } from '#backend/ai/hub/guard/figures.ts'
import { valuesIn } from '#backend/ai/learning/mathematics/options.ts'
import type { Facts } from '#backend/ai/learning/texts/facts.ts'
import type { AnsweredQuestion } from '#backend/ai/learning/texts/lines.ts'
import { aboutPassage, claimsFrom, definitionDrafts, shortAnswer } from './definition-questions.ts'
import { mixed, shuffled } from './mixed.ts'
import type { QuestionDraft } from './quiz-question.ts'

/** How the questions are put, by language. */
const wordings = {
  fa: {
    gap: (text: string) => `کدام گزینه جای خالی را درست پر می‌کند؟ ${text}`,
    byText: (text: string) => `طبق متن، کدام گزینه جای خالی را پر می‌کند؟ ${text}`,
    fill: (text: string) => `جای خالی را پر کنید: ${text}`,
    whichIs: 'کدام درست است؟',
    whichAre: 'کدام‌ها درست‌اند؟',
  },
  en: {
    gap: (text: string) => `What fills the gap? ${text}`,
    byText: (text: string) => `What fills the gap, as the text says? ${text}`,
    fill: (text: string) => `Fill the gap: ${text}`,
    whichIs: 'Which sentence is right?',
    whichAre: 'Which sentences are right?',
  },
}

/** Sentences come without their full stop. */
const closed = (text: string) => (/[\p{L}\p{N}»)]$/u.test(text) ? `${text}.` : text)

/** Everything that a text's facts let one ask. */
export function questionsFromFacts({
  language,
  answered = [],
  definitions,
  gaps = [],
  statements = [],
}: Pick<Facts, 'language' | 'definitions'> & Partial<Facts>): QuestionDraft[] {
  const words = wordings[language]

  const fromGaps = gaps.flatMap(({ text, answer, others, isNumber, isByText, sentence }): QuestionDraft[] => {
    const common = { ...aboutPassage(sentence), explanation: sentence.text }
    const prompt = (isByText ? words.byText : words.gap)(closed(text))
    return [
      { type: 'single_select', prompt, ...mixed([answer], others), difficulty: 'medium', ...common },
      {
        type: 'short_answer',
        prompt: words.fill(closed(text)),
        answer,
        ...(isNumber ? { values: valuesIn(answer) } : { others }),
        difficulty: 'hard',
        ...common,
      },
    ]
  })

  const claims = [...statements, ...claimsFrom(definitions, language)]
  const fromClaims = claims.flatMap((claim): QuestionDraft[] => {
    const { text, opposite, fact, sentence } = claim
    const common = { ...aboutPassage(sentence), explanation: fact }
    const others = shuffled(claims.filter((other) => other !== claim && !other.isTelling)).slice(0, 3)
    const drafts = [true, false].map((isRight): QuestionDraft => {
      const prompt = closed(isRight ? text : opposite)
      return { type: 'true_false', prompt, answer: isRight, difficulty: 'easy', ...common }
    })
    if (others.length < 3) return drafts
    const wrong = others.map((other) => other.opposite)
    return [
      ...drafts,
      {
        type: 'single_select',
        prompt: words.whichIs,
        ...mixed([text], wrong),
        difficulty: 'medium',
        isSpare: true,
        ...common,
      },
      {
        type: 'multi_select',
        prompt: words.whichAre,
        ...mixed([text, others[0]!.text], wrong.slice(1)),
        difficulty: 'hard',
        ...common,
        explanation: `${fact}. ${others[0]!.fact}.`,
      },
    ]
  })
  return [
    ...answered.flatMap((one) => answeredDrafts(one, answered)),
    ...definitions.flatMap((one) => definitionDrafts(one, definitions, language)),
    ...fromGaps,
    ...fromClaims,
  ]
}

const hasNumber = (text: string) => figuresIn(text).length > 0
/** What a question asks for: a place, a person, a time. */
const askedFor = (question: string) =>
  /کجا|چه کسی|چه کسانی|کیست|چه سالی|چه زمانی|چرا|چگونه|where|who|when|why|how|colou?r/i.exec(question)?.[0]

/** The text's own questions as they stand; the other answers are there to choose from. */
function answeredDrafts(one: AnsweredQuestion, all: readonly AnsweredQuestion[]): QuestionDraft[] {
  const { question: prompt, answer, passage } = one
  const common = { prompt, answer, ...aboutPassage(passage), about: prompt, explanation: answer }
  const isAlike = ({ question }: AnsweredQuestion) => askedFor(question) === askedFor(prompt)
  const alike = [...shuffled(all)].sort((a, b) => Number(isAlike(b)) - Number(isAlike(a)))
  const others = [...new Set(alike.map((other) => other.answer))].filter(
    (other) => other !== answer && hasNumber(other) === hasNumber(answer),
  )
  const choice = mixed([answer], others.slice(0, 3))
  return [
    ...(others.length > 1 ? [{ ...common, type: 'single_select', ...choice, difficulty: 'easy' } as const] : []),
    answer.split(' ').length > 4
      ? { ...common, type: 'open_ended', difficulty: 'hard' }
      : {
          ...common,
          type: 'short_answer',
          ...shortAnswer(answer, others),
          difficulty: 'medium',
        },
  ]
}
