import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { type Answer, type Grade, gradeAnswer, gradeFor, isAnswered } from './grade-answer.ts'
import { answerJson, pointsOf, type QuizQuestion, questionJson } from './quiz-question.ts'
import type { Quiz } from './quizzes.ts'
import { gradeAnswers } from './written-grades.ts'

export interface Attempt {
  id: string
  owner: Owner
  quiz: Quiz
  /** As they were when it began. */
  questions: readonly QuizQuestion[]
  status: 'in_progress' | 'submitted' | 'expired'
  createdAt: number
  endsAt?: number
  finishedAt?: number
  answers: Map<string, Answer>
  hintsUsed: Set<string>
  /** Of written answers, once they have been read. */
  grades: Map<string, Grade>
}

/** An answer that left the phone in time may still arrive. */
const graceSeconds = 3

/** Everybody's ways through quizzes. */
export class Attempts {
  readonly #all = new OwnedThings<Attempt>('این آزمون پیدا نشد؛ آن را از نو شروع کنید.')

  constructor(private readonly clock: Clock) {}

  /** Goes on with the one that is still open. */
  open(owner: Owner, quiz: Quiz): Attempt {
    const known = this.of(owner, quiz.id).find(({ status }) => status === 'in_progress')
    return known ?? this.start(owner, quiz)
  }

  start(owner: Owner, quiz: Quiz, details: Partial<Attempt> = {}): Attempt {
    const seconds = quiz.durationMinutes && quiz.durationMinutes * 60
    const attempt = this.#all.add({
      id: newId('att'),
      owner,
      quiz,
      questions: quiz.versions.content,
      status: 'in_progress',
      createdAt: this.clock.now(),
      ...(seconds && { endsAt: this.clock.now() + seconds * 1000 }),
      answers: new Map(),
      hintsUsed: new Set(),
      grades: new Map(),
      ...details,
    })
    if (seconds) this.clock.after(seconds + graceSeconds, () => this.#finish(attempt, 'expired'))
    return attempt
  }

  of(owner: Owner, quizId: string): Attempt[] {
    return this.#all.of(owner).filter(({ quiz }) => quiz.id === quizId)
  }

  find(owner: Owner, id: string): Attempt {
    return this.#all.find(owner, id)
  }

  removeOf({ owner, id }: Quiz): void {
    for (const attempt of this.of(owner, id)) this.#all.remove(attempt)
  }

  answer(attempt: Attempt, questionId: string, answer: Answer): QuizQuestion {
    this.#requireOpen(attempt)
    const question = questionOf(attempt, questionId)
    attempt.answers.set(questionId, answer)
    return question
  }

  submit(attempt: Attempt): void {
    this.#requireOpen(attempt)
    this.#finish(attempt, 'submitted')
  }

  json(attempt: Attempt): Json {
    const { id, quiz, questions, status, endsAt } = attempt
    const isOpen = status === 'in_progress'
    return {
      id,
      quiz_id: quiz.id,
      mode: modeOf(quiz),
      status,
      seconds_left: isOpen && endsAt ? Math.max(0, Math.ceil((endsAt - this.clock.now()) / 1000)) : null,
      deadline_at: endsAt ? new Date(endsAt).toISOString() : null,
      server_time: this.clock.iso(),
      result: isOpen ? null : resultJson(attempt),
      questions: questions.map((question, index) => ({
        ...questionJson(question, index + 1, quiz.language),
        answer: attempt.answers.get(question.id) ?? null,
        hint_used: attempt.hintsUsed.has(question.id),
        ...(isRevealed(attempt, question) && { ...answerJson(question), ...verdictJson(attempt, question) }),
      })),
    }
  }

  summaryJson(attempt: Attempt): Json {
    const { id, quiz, status, createdAt } = attempt
    const { score, max_score } = resultJson(attempt)
    return {
      id,
      quiz_id: quiz.id,
      title: quiz.title,
      mode: modeOf(quiz),
      status,
      score: status === 'in_progress' ? null : score,
      max_score,
      created_at: new Date(createdAt).toISOString(),
    }
  }

  #requireOpen({ status }: Attempt): void {
    if (status === 'in_progress') return
    const isExpired = status === 'expired'
    fail('CONFLICT', 409, isExpired ? 'وقت آزمون تمام شده است.' : 'این آزمون پیش‌تر ثبت شده است.', {
      meta: { tool_code: isExpired ? 'expired' : 'submitted' },
    })
  }

  #finish(attempt: Attempt, status: 'submitted' | 'expired'): void {
    if (attempt.status !== 'in_progress') return
    attempt.status = status
    attempt.finishedAt = Math.min(this.clock.now(), attempt.endsAt ?? Number.POSITIVE_INFINITY)
  }
}

/** Questions to study are practised like the others. */
const modeOf = ({ mode }: Quiz) => (mode === 'exam' ? 'exam' : 'practice')

export const questionOf = ({ questions }: Attempt, id: string): QuizQuestion =>
  questions.find((question) => question.id === id) ?? fail('NOT_FOUND', 404, 'این سؤال در آزمون نیست.')

export function gradeOf({ quiz, answers, grades }: Attempt, question: QuizQuestion): Grade {
  const answer = answers.get(question.id)
  if (!isAnswered(answer)) return { correct: false, points: 0 }
  return grades.get(question.id) ?? gradeAnswer(question, answer, quiz.scoring)
}

const isRevealed = ({ status, quiz, answers }: Attempt, { id }: QuizQuestion) =>
  status !== 'in_progress' || (modeOf(quiz) === 'practice' && isAnswered(answers.get(id)))

export function verdictJson(attempt: Attempt, question: QuizQuestion): Json {
  const { correct, points, feedback = null } = gradeOf(attempt, question)
  return { correct, points_awarded: points, feedback }
}

/** The answers that have gone wrong or are missing. */
export const mistakesIn = (attempt: Attempt): QuizQuestion[] =>
  attempt.questions.filter((question) => gradeOf(attempt, question).correct === false)

const isWaiting = ({ correct, feedback }: Grade) => correct === null && feedback === undefined
const isUnjudged = ({ correct, feedback }: Grade) => correct === null && feedback !== undefined

/** Has the written answers read that wait for it, each once, and gives the grades of those that can be judged. */
export async function gradeWaiting(attempt: Attempt, model: LanguageModel): Promise<Grade[]> {
  const waiting = attempt.questions
    .filter((question) => isWaiting(gradeOf(attempt, question)))
    .map((question) => ({ question, answer: attempt.answers.get(question.id)! }))
  if (waiting.length === 0) return []
  const read = await gradeAnswers(model, waiting)
  const grades = waiting.flatMap(({ question }, index) => {
    // Another run may have been quicker.
    if (attempt.grades.has(question.id)) return []
    const { share, feedback } = read[index]!
    const grade = gradeFor(question, share, feedback)
    attempt.grades.set(question.id, grade)
    return grade
  })
  return grades.filter((grade) => !isUnjudged(grade))
}

function resultJson(attempt: Attempt) {
  const { questions, answers, createdAt, finishedAt = createdAt } = attempt
  const graded = questions.map((question) => ({
    question,
    isAnswered: isAnswered(answers.get(question.id)),
    ...gradeOf(attempt, question),
  }))
  const count = (fits: (item: (typeof graded)[number]) => boolean) => graded.filter(fits).length
  const sum = graded.reduce((all, { points }) => all + (points ?? 0), 0)
  const score = Math.max(0, Math.round(sum * 100) / 100)
  // What nobody could judge is neither won nor lost.
  const most = graded.reduce((all, item) => all + (isUnjudged(item) ? 0 : pointsOf(item.question)), 0)
  const topics = [...new Set(questions.map(({ topic }) => topic).filter((topic) => topic !== undefined))]
  return {
    score,
    max_score: most,
    percent: most > 0 ? Math.round((score / most) * 1000) / 10 : 0,
    correct: count((item) => item.correct === true),
    incorrect: count((item) => item.isAnswered && item.correct === false),
    unanswered: count((item) => !item.isAnswered),
    pending: count(isWaiting),
    unjudged: count(isUnjudged),
    duration_seconds: Math.round((finishedAt - createdAt) / 1000),
    topics: topics.map((topic) => {
      const own = graded.filter(({ question }) => question.topic === topic)
      return {
        topic,
        label: topic,
        correct: own.filter((item) => item.correct).length,
        answered: own.filter((item) => item.isAnswered).length,
        total: own.length,
      }
    }),
  }
}
