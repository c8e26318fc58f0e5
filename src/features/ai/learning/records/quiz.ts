import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { QuizAttempt } from './quiz-attempt.ts'
import { QuizQuestion } from './quiz-question.ts'

/** A quiz that was made from a topic, a text or a file. */
export type Quiz = ReturnType<typeof Quiz.fromJson>

export const Quiz = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    title: readStringOrNull(json, 'title'),
    language: readStringField(json, 'language', 'fa'),
    /** "practice", "exam" or "study", which comes with its answers. */
    mode: readStringField(json, 'mode', 'practice'),
    modeLabel: readStringField(json, 'mode_label'),
    /** "generating", "draft", "ready" or "failed". */
    status: readStringField(json, 'status', 'ready'),
    failureCode: readStringOrNull(json, 'failure_code'),
    durationMinutes: looseIntOrNull(json.duration_minutes),
    questionCount: readIntField(json, 'question_count'),
    version: readIntField(json, 'version'),
    /** How many questions were asked for. */
    wantedCount: readIntField(readMapField(json, 'blueprint'), 'count'),
    verification: readVerification(json),
    updatedAt: readStringOrNull(json, 'updated_at'),
    hasAnswers: readBoolField(json, 'answers_included'),
    questions: readMapList(json, 'questions').map(QuizQuestion.fromJson),
  }),
}

/** The server still builds it. */
export const isPending = ({ status }: Pick<Quiz, 'status'>): boolean => status === 'generating' || status === 'draft'
export const isReady = ({ status }: Pick<Quiz, 'status'>): boolean => status === 'ready'

/** How many questions the server has verified, and how many it has left out. */
export interface QuizVerification {
  readonly verified: number
  readonly rejected: number
}

/** From the "quality" of a quiz or of a run. */
function readVerification(json: JsonMap): QuizVerification | null {
  const counts = readMapOrNull(readMapField(json, 'quality'), 'verification')
  return counts && { verified: readIntField(counts, 'verified'), rejected: readIntField(counts, 'rejected') }
}

export function verificationText({ verified, rejected }: QuizVerification): string {
  const first = copyText('{n} سؤال بررسی و تأیید شد', { n: verified })
  return rejected < 1 ? first : `${first}؛ ${copyText('{m} سؤال کنار گذاشته شد', { m: rejected })}`
}

/** What a run of the quiz generator has brought. */
export const QuizRunResult = {
  fromRun({ result, output }: Pick<AiToolRun, 'result' | 'output'>) {
    const [quiz, attempt] = [readMapOrNull(result, 'quiz'), readMapOrNull(result, 'attempt')]
    return {
      /** "failed" brought nothing; `output` then says why. */
      action: readStringField(result, 'action', 'generate'),
      output,
      quiz: quiz && Quiz.fromJson(quiz),
      verification: readVerification(result),
      attempt: attempt && QuizAttempt.fromJson(attempt),
    }
  },
}
