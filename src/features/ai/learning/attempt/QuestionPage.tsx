/*
 * Lays out one question: its labels, prompt and figure, then the controls for answering, and in
 * practice also the hint and the feedback. The answer itself is handled by `AnswerControls`; this
 * page only watches which question is being saved and which hints have arrived. An exam shows
 * neither hint nor feedback, even for a revealed question.
 */
import { Lightbulb } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { Text } from '#ui/text/Text.tsx'
import { isExam } from '../records/quiz-attempt.ts'
import { QuizFigureView } from '../text/QuizFigureView.tsx'
import { StudyLine } from '../text/StudyLine.tsx'
import { StudyRichText } from '../text/StudyRichText.tsx'
import { AnswerControls, type QuestionProps } from './AnswerControls.tsx'
import { AnswerFeedbackCard } from './AnswerFeedbackCard.tsx'

/** One question of an open attempt. */
export function QuestionPage(props: QuestionProps) {
  const copyText = useCopyText()
  const { attempt, question, state, dir } = props
  const { saving } = useNotifierState(state.document)
  const { typeLabel, difficultyLabel, topic, prompt, figure, isRevealed } = question
  const isPractice = !isExam(attempt)
  // The box around the progress bar keeps its height of 2 pixels when there is no bar, so nothing
  // below it moves when saving starts or ends. Empty labels are filtered out first, or stray
  // commas would remain.
  return (
    <Column gap={16}>
      <Text type="body-3" color="text-muted">
        {wrapLtrRuns([typeLabel, difficultyLabel, topic].filter(Boolean).join('، '))}
      </Text>
      <StudyRichText text={prompt} dir={dir} type="body-1" lineHeight={1.9} />
      {figure && <QuizFigureView figure={figure} />}
      <AnswerControls {...props} />
      <div style={{ blockSize: 2, marginBlockStart: -8 }}>
        {saving === question.id && <ProgressBar label={copyText('در حال ذخیره…')} height={2} />}
      </div>
      {isPractice && question.hasHint && <Hint {...props} />}
      {isPractice && isRevealed && <AnswerFeedbackCard question={question} dir={dir} />}
    </Column>
  )
}

function Hint({ question, state, dir }: QuestionProps) {
  const copyText = useCopyText()
  const { hints } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { id, isRevealed } = question
  const hint = hints.get(id)
  // Comes before the check for `isRevealed`, so a hint that was fetched stays readable after the
  // answer; only the button to ask for one disappears.
  if (hint) return <StudyLine icon={Lightbulb} tone="accent" text={hint} dir={dir} data-testid={`attempt-hint-${id}`} />
  if (isRevealed) return null
  // Any running action blocks the request, but only this question's own, such as `hint:q7` for
  // `q7`, shows as loading.
  return (
    <Row flush="start">
      <AppButton
        variant="ghost"
        fullWidth={false}
        icon={Lightbulb}
        label={copyText('راهنمایی')}
        loading={action === `hint:${id}`}
        onPress={action === undefined ? () => void state.requestHint(question) : undefined}
        data-testid={`attempt-hint-button-${id}`}
      />
    </Row>
  )
}
