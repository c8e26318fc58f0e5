import { CircleX, Contrast } from 'lucide-react'
import { ClockIcon, type IconDrawing, InfoIcon, SuccessIcon } from '#ui/icons.tsx'
import type { QuizQuestion } from '../records/quiz-question.ts'

interface Verdict {
  readonly tone: 'success' | 'warning' | 'danger' | 'info'
  readonly icon: IconDrawing
  /** For `copyText`. */
  readonly label: string
}

/** Whoever has read it says something, also of an answer that can't be graded. */
export const isWaiting = ({ correct, feedback }: QuizQuestion): boolean => correct === null && !feedback

/** What came of an answer, as far as it is known. */
export function verdictOf(question: QuizQuestion): Verdict {
  const { correct, pointsAwarded, points } = question
  if (isWaiting(question)) return { tone: 'info', icon: ClockIcon, label: 'در انتظار تصحیح' }
  if (correct === null) return { tone: 'info', icon: InfoIcon, label: 'بدون نمره' }
  if (correct) return { tone: 'success', icon: SuccessIcon, label: 'درست' }
  const isPartial = pointsAwarded !== null && pointsAwarded > 0 && pointsAwarded < points
  return isPartial
    ? { tone: 'warning', icon: Contrast, label: 'نمرهٔ جزئی' }
    : { tone: 'danger', icon: CircleX, label: 'نادرست' }
}
