import { optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import { Versions } from '#backend/core/versions.ts'
import type { ScoringPolicy } from './grade-answer.ts'
import { answerJson, type QuizQuestion, questionJson } from './quiz-question.ts'
import type { QuizSource } from './written-questions.ts'

export type QuizMode = 'practice' | 'exam' | 'study'

interface QuizQuality {
  requested: number
  malformed: number
  duplicates: number
}

export interface Quiz {
  id: string
  owner: Owner
  title: string
  language: string
  mode: QuizMode
  durationMinutes?: number
  /** How many questions were asked for. */
  count: number
  types?: readonly string[]
  difficulty?: string
  subject?: string
  level?: string
  sourceType: string
  scoring: ScoringPolicy
  versions: Versions<QuizQuestion[]>
  /** For further questions. */
  source: QuizSource
  quality: QuizQuality
  updatedAt: string
  status: 'generating' | 'ready' | 'failed'
  failure?: string
  run?: Run
}

export const modes = optionsOf<QuizMode>({ practice: 'تمرین', exam: 'امتحان', study: 'مطالعه' })

type QuizDetails = Pick<Quiz, 'owner' | 'title' | 'sourceType'> & Partial<Quiz>

/** The quizzes that were made here. */
export class Quizzes {
  readonly #all = new OwnedThings<Quiz>('این آزمون پیدا نشد؛ شاید حذف شده باشد.')

  constructor(private readonly clock: Clock) {}

  add(details: QuizDetails, questions: QuizQuestion[] = []): Quiz {
    return this.#all.add({
      id: newId('quz'),
      language: 'fa',
      mode: 'practice',
      count: questions.length,
      scoring: 'plain',
      versions: new Versions(this.clock, questions),
      source: {},
      quality: { requested: questions.length, malformed: 0, duplicates: 0 },
      updatedAt: this.clock.iso(),
      status: 'ready',
      ...details,
    })
  }

  of(owner: Owner): Quiz[] {
    return this.#all.of(owner)
  }

  find(owner: Owner, id: string): Quiz {
    return this.#all.find(owner, id)
  }

  /** For changes and attempts: refuses one that has no questions yet. */
  findReady(owner: Owner, id: string): Quiz {
    const quiz = this.find(owner, id)
    if (statusOf(quiz) === 'ready') return quiz
    fail('CONFLICT', 409, 'این آزمون هنوز آماده نیست؛ کمی بعد دوباره ببینید.', { meta: { tool_code: 'busy' } })
  }

  remove(quiz: Quiz): void {
    this.#all.remove(quiz)
  }

  /** A run has brought other questions. */
  write(quiz: Quiz, questions: QuizQuestion[], label: string): void {
    quiz.versions.add(questions, { label })
    quiz.status = 'ready'
    quiz.updatedAt = this.clock.iso()
  }

  removeQuestion(quiz: Quiz, base: number, id: string): void {
    quiz.versions.edit(base, { label: 'حذف سؤال' }, (draft) => {
      const index = draft.findIndex((question) => question.id === id)
      if (index < 0) fail('NOT_FOUND', 404, 'این سؤال در آزمون نیست.')
      draft.splice(index, 1)
    })
    quiz.updatedAt = this.clock.iso()
  }
}

function statusOf({ run, status }: Quiz): Quiz['status'] {
  if (run?.work) return 'generating'
  return status === 'generating' && run ? 'failed' : status
}

/** `withAnswers`: also what only the answer key tells. Lists come without questions. */
export function quizJson(quiz: Quiz, { withAnswers = false, inList = false } = {}): Json {
  const { versions, mode, language } = quiz
  const questions = versions.content
  const status = statusOf(quiz)
  const hasAnswers = withAnswers || mode === 'study'
  return {
    id: quiz.id,
    title: quiz.title,
    language,
    mode,
    mode_label: modes.find(({ key }) => key === mode)!.label,
    status,
    failure_code: status === 'failed' ? (quiz.failure ?? quiz.run?.members.failure_code ?? null) : null,
    duration_minutes: quiz.durationMinutes ?? null,
    question_count: questions.length,
    version: versions.number,
    blueprint: { count: quiz.count },
    quality: status === 'ready' ? qualityJson(quiz) : null,
    subject: quiz.subject ?? null,
    stage: quiz.run?.work?.stage?.key ?? null,
    source_type: quiz.sourceType,
    scoring_policy: quiz.scoring,
    updated_at: quiz.updatedAt,
    answers_included: hasAnswers && !inList,
    questions: inList
      ? []
      : questions.map((question, index) => ({
          ...questionJson(question, index + 1, language),
          ...(hasAnswers && answerJson(question)),
        })),
  }
}

/** Only calculated answers have been verified. */
export function qualityJson({ versions, quality }: Quiz): Json {
  const questions = versions.content
  const isVerified = questions.length > 0 && questions.every((question) => question.isVerified)
  return {
    ...quality,
    kept: questions.length,
    verification: isVerified ? { verified: questions.length, rejected: 0, unverified: 0 } : null,
  }
}
