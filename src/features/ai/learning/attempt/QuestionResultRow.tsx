import { SquarePen } from 'lucide-react'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { Icon, toneIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { formatScore, isAnswered, isChoice, type QuizQuestion } from '../records/quiz-question.ts'
import { QuizFigureView } from '../text/QuizFigureView.tsx'
import { StudyLine } from '../text/StudyLine.tsx'
import { StudyRichText } from '../text/StudyRichText.tsx'
import { QuestionSolution } from './QuestionSolution.tsx'
import { verdictOf } from './verdict.ts'

const unanswered = { tone: 'muted', icon: toneIcon('muted'), label: 'بی‌جواب' }

/** A question of a finished attempt: what was answered, and what would have been right. */
export function QuestionResultRow({ question, dir }: { question: QuizQuestion; dir?: 'ltr' }) {
  const copyText = useCopyText()
  const { id, number, prompt, figure, points, pointsAwarded, correct } = question
  const { tone, icon, label } = isAnswered(question) ? verdictOf(question) : unanswered
  const hasPoints = pointsAwarded !== null && (!isAnswered(question) || correct !== null)
  return (
    <AppCard padding={16} data-testid={`review-${id}`}>
      <Column gap={12}>
        <Row gap={8}>
          <Icon icon={icon} size={20} color={tone === 'muted' ? 'text-muted' : (tone as 'success')} />
          <Text type="heading-6" style={{ flex: 1 }}>
            {copyText('سؤال {n}', { n: number })}
          </Text>
          <Text type="label-2" color={tone === 'muted' ? 'text-muted' : (tone as 'success')}>
            {copyText(label)}
          </Text>
          {hasPoints && (
            <Text type="body-3" color="text-secondary">
              {copyText('{s} از {m}', { s: formatScore(pointsAwarded), m: formatScore(points) })}
            </Text>
          )}
        </Row>
        <StudyRichText text={prompt} dir={dir} lineHeight={1.85} />
        {figure && <QuizFigureView figure={figure} />}
        <StudyLine icon={SquarePen} tone="neutral" label={copyText('جواب شما')} text={givenText(question, copyText)} />
        <QuestionSolution question={question} dir={dir} />
      </Column>
    </AppCard>
  )
}

function givenText(question: QuizQuestion, copyText: CopyText): string {
  const { answer, options } = question
  if (answer === null) return ''
  if (typeof answer === 'boolean') return copyText(answer ? 'صحیح' : 'غلط')
  if (!isChoice(question)) return String(answer)
  const chosen = Array.isArray(answer) ? answer : [answer]
  const textOf = (key: string) => {
    const option = options.find((option) => option.key === key)
    return option ? `${option.label}) ${option.text}` : key
  }
  return chosen.map(textOf).join('، ')
}
