/*
 * Shows the verdict on one answer as a coloured card with the solution below it. `verdictOf`
 * supplies tone, icon and label, and `isWaiting` makes the exceptions for an answer that still has
 * to be graded.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { QuizQuestion } from '../records/quiz-question.ts'
import { QuestionSolution, RubricLine } from './QuestionSolution.tsx'
import { isWaiting, verdictOf } from './verdict.ts'

/** The verdict on an answer, as practising brings it at once. */
export function AnswerFeedbackCard({ question, dir }: { question: QuizQuestion; dir?: 'ltr' }) {
  const copyText = useCopyText()
  // The tone names the card's edge and, with `-soft` added, its fill. While grading is awaited,
  // another text replaces the label and the rubric follows the solution.
  const { tone, icon, label } = verdictOf(question)
  const { foreground } = toneColors(tone)
  return (
    <AppCard padding={16} fill={`${tone}-soft`} edge={tone} data-testid={`result-${question.id}`}>
      <Column gap={8}>
        <Row gap={8} role="status">
          <Icon icon={icon} size={20} color={foreground} />
          <Text type="heading-6" color={foreground}>
            {copyText(isWaiting(question) ? 'پاسخ ثبت شد؛ در انتظار تصحیح' : label)}
          </Text>
        </Row>
        <QuestionSolution question={question} dir={dir} />
        {isWaiting(question) && <RubricLine rubric={question.rubric} dir={dir} />}
      </Column>
    </AppCard>
  )
}
