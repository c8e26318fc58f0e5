import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import { type Attempt, mistakesIn } from '#backend/ai/learning/quizzes/attempts.ts'
import { exercisesOf, findExercises, promptFor } from '#backend/ai/learning/quizzes/exercises.ts'
import { inTurn, shuffled } from '#backend/ai/learning/quizzes/mixed.ts'
import { answerText } from '#backend/ai/learning/quizzes/quiz-question.ts'
import type { Question } from '#backend/ai/learning/solver/questions.ts'
import { findTopics, titleOf } from '#backend/ai/learning/texts/courses.ts'
import { englishWords } from '#backend/ai/learning/texts/english-words.ts'
import { type Facts, factsOf, factsOfLesson, type Statement, surestFirst } from '#backend/ai/learning/texts/facts.ts'
import { openGap } from '#backend/ai/learning/texts/gaps.ts'
import { findLesson } from '#backend/ai/learning/texts/lessons.ts'
import type { Passage } from '#backend/ai/learning/texts/lines.ts'
import { type CardDraft, languageOf } from './cards.ts'

/** What a deck can be made of. */
export interface CardMaterial {
  title: string
  language: string
  frontLanguage?: string
  backLanguage?: string
  drafts: CardDraft[]
  sentences: string[]
  rejected: number
}

export const cardsFromText = (pages: readonly string[], title?: string): CardMaterial => cardsOf(factsOf(pages), title)

function cardsOf(facts: Facts, title?: string): CardMaterial {
  const isEnglish = facts.language === 'en'
  const sourceOf = ({ text: quote, page, topic }: Passage) => ({ quote, page, topic })
  const answered = facts.answered.map(({ question, answer, passage }): CardDraft => {
    return { type: 'basic', front: question, back: answer, ...sourceOf(passage), difficulty: 'easy' }
  })
  const definitions = facts.definitions.map(({ term, meaning, relation, sentence }): CardDraft => {
    const front = relation === 'opposite' ? `مخالف «${term}»` : term
    return { type: 'basic', front, back: meaning, ...sourceOf(sentence), difficulty: 'easy' }
  })
  // Nothing else may come between the two.
  const placeOf = (step: Passage) => facts.sentences.findIndex(({ text }) => text.includes(step.text))
  const steps = facts.steps.slice(1).flatMap((step, index): CardDraft[] => {
    const { text } = facts.steps[index]!
    const place = placeOf(facts.steps[index]!)
    if (placeOf(step) !== place + 1 || !facts.sentences[place]!.text.endsWith(text)) return []
    const front = isEnglish ? `What comes after "${text}"?` : `بعد از «${text}» چه کاری انجام می‌شود؟`
    return [{ type: 'basic', front, back: step.text, ...sourceOf(step), difficulty: 'medium' }]
  })
  const gaps = facts.gaps.filter(({ others }) => others.length > 1)
  const isDefined = ({ text }: Passage) => facts.definitions.some(({ sentence }) => sentence.text === text)
  // One card for each sentence, or they would answer each other.
  const told = facts.statements.filter(({ sentence }) => !isDefined(sentence))
  const gapIn = ({ sentence }: Statement) =>
    gaps.find((one) => one.sentence === sentence) ?? openGap(sentence, facts.sentences)
  const [withGap, rest] = [told.filter(gapIn), told.filter((one) => !gapIn(one))]
  // Told wrong are those where that is surest.
  const canBeWrong = surestFirst(rest.filter((one) => one.wrong))
  const wrong = canBeWrong.slice(0, Math.ceil(rest.length / 2))
  const right: Statement[] = rest
    .filter((one) => !wrong.includes(one))
    .map(({ text, sentence }) => ({ text, sentence }))
  // Cards that ask whether something is right can't all say yes: some of the others tell it wrong.
  const missing = right.length === 0 ? 0 : Math.max(1, right.length - mostMoreRight) - wrong.length
  const turned = withGap.filter((one) => one.wrong).slice(0, Math.max(0, missing))
  const allWrong = [...wrong, ...turned]
  const fromGaps = withGap
    .filter((one) => !turned.includes(one))
    .map((one): CardDraft => {
      const { text, answer } = gapIn(one)!
      return {
        type: 'gap',
        front: text,
        back: answer,
        explanation: one.text,
        ...sourceOf(one.sentence),
        difficulty: 'medium',
      }
    })
  const [question, yes, no] = isEnglish
    ? ['Right or wrong?', 'Right', 'Wrong. ']
    : ['درست یا نادرست؟', 'درست', 'نادرست؛ ']
  const claims = allWrong.length > 0 ? [...allWrong, ...right.slice(0, allWrong.length + mostMoreRight)] : []
  const fromClaims = shuffled(claims).map(({ text, wrong: claim, sentence }): CardDraft => {
    const back = claim ? `${no}${text}` : yes!
    return {
      type: 'true_false',
      front: `${question} ${claim ?? text}`,
      back,
      ...sourceOf(sentence),
      difficulty: 'hard',
    }
  })
  const [first] = definitions
  const sides = first && { front: languageOf(first.front), back: languageOf(first.back) }
  return {
    title: title ?? facts.title ?? (isEnglish ? 'Cards on your text' : 'کارت‌های متن شما'),
    language: facts.language,
    ...(sides && sides.front !== sides.back && { frontLanguage: sides.front, backLanguage: sides.back }),
    drafts: [...answered, ...definitions, ...steps, ...fromGaps, ...fromClaims],
    sentences: facts.sentences.map(({ text }) => text),
    rejected: facts.unclear,
  }
}

/** How many more cards may say "right" than "wrong". */
const mostMoreRight = 3

const withoutText = { language: 'fa', sentences: [], rejected: 0 }

const exerciseCard = (solved: Solved): CardDraft => ({
  type: 'exercise',
  front: promptFor(solved),
  back: solved.answer,
  explanation: solved.steps.map(({ title, text }) => `${title}: ${text}`).join('\n'),
  difficulty: 'medium',
})

/** Of several things at once, cards in turn. */
export function cardsFromTopic(topic: string): CardMaterial | undefined {
  const { title, found } = findTopics(topic, cardsOn)
  const [first, ...others] = title ? shuffled(found) : found
  if (!first || others.length === 0) return first
  const alike = [first, ...others.filter(({ frontLanguage }) => frontLanguage === first.frontLanguage)]
  return {
    ...first,
    title: title ?? titleOf(alike),
    drafts: inTurn(alike.map(({ drafts }) => drafts)),
    sentences: alike.flatMap(({ sentences }) => sentences),
    rejected: alike.reduce((sum, { rejected }) => sum + rejected, 0),
  }
}

function cardsOn(topic: string): CardMaterial | undefined {
  const english = englishWords(topic)
  if (english) {
    const drafts = english.words.map(({ word, meaning, example }): CardDraft => {
      return { type: 'basic', front: word, back: meaning, explanation: example, difficulty: 'easy' }
    })
    return { ...withoutText, title: english.title, frontLanguage: 'en', backLanguage: 'fa', drafts }
  }
  const lesson = findLesson(topic)
  if (lesson) return cardsOf(factsOfLesson(lesson.source), lesson.title)
  const exercises = findExercises(topic)
  if (!exercises) return undefined
  const drafts = exercisesOf(exercises).map(({ solved }) => exerciseCard(solved))
  return { ...withoutText, title: exercises.title, drafts }
}

export const cardsFromQuestions = (questions: readonly Question[]): CardMaterial => ({
  ...withoutText,
  title: 'کارت‌های سؤال‌های حل‌شده',
  drafts: questions.flatMap(({ text, solution }) => {
    const similar = similarProblem(text)
    return [...(solution ? [solution.solved] : []), ...(similar ? [similar] : [])].map(exerciseCard)
  }),
})

export const cardsFromMistakes = (attempt: Attempt): CardMaterial => ({
  ...withoutText,
  title: `اشتباه‌های من: ${attempt.quiz.title}`,
  language: attempt.quiz.language,
  drafts: mistakesIn(attempt).map((question): CardDraft => {
    const { prompt, options = [], explanation, source, topic, difficulty } = question
    const type = question.type === 'true_false' ? 'true_false' : 'basic'
    // "Which of these is right?" asks nothing without them.
    const front = [prompt, ...options.map((option) => `• ${option}`)].join('\n')
    return { type, front, back: answerText(question), explanation, quote: source, topic, difficulty }
  }),
})
