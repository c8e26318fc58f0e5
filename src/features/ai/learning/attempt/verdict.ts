import type { QuizQuestion } from '../records/quiz-question.ts'

interface Verdict {
  readonly tone: 'success' | 'warning' | 'danger' | 'info'
  /** For `copyText`. */
  readonly label: string
}

/** What came of an answer, as far as it is known. */
export function verdictOf({ correct, pointsAwarded, points }: QuizQuestion): Verdict {
  if (correct === null) return { tone: 'info', label: 'در انتظار تصحیح' }
  if (correct) return { tone: 'success', label: 'درست' }
  const isPartial = pointsAwarded !== null && pointsAwarded > 0 && pointsAwarded < points
  return isPartial ? { tone: 'warning', label: 'نمرهٔ جزئی' } : { tone: 'danger', label: 'نادرست' }
}
