import { MessageSquareText, NotebookPen } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { InfoIcon, SuccessIcon } from '#ui/icons.tsx'
import type { QuizQuestion } from '../records/quiz-question.ts'
import { StudyLine } from '../text/StudyLine.tsx'

interface QuestionSolutionProps {
  question: QuizQuestion
  dir?: 'ltr'
}

/** What would have been right, and why. */
export function QuestionSolution({ question, dir }: QuestionSolutionProps) {
  const copyText = useCopyText()
  const { type, correct, answerText, explanation, feedback } = question
  const label = copyText(type === 'open_ended' ? 'پاسخ نمونه' : 'جواب درست')
  return (
    <>
      {correct !== true && <StudyLine icon={SuccessIcon} tone="success" label={label} text={answerText} dir={dir} />}
      <StudyLine icon={MessageSquareText} tone="info" text={feedback} />
      <StudyLine icon={InfoIcon} tone="neutral" text={explanation} dir={dir} />
    </>
  )
}

/** What a written answer is graded by. */
export function RubricLine({ rubric, dir }: { rubric: readonly string[]; dir?: 'ltr' }) {
  const copyText = useCopyText()
  return (
    <StudyLine
      icon={NotebookPen}
      tone="neutral"
      label={copyText('معیارهای تصحیح')}
      text={rubric.join('، ')}
      dir={dir}
    />
  )
}
