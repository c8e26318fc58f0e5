/*
 * Shows the title of a quiz, a row of pills for mode, question count and duration, and a line on
 * how its questions were checked. The verification is a separate prop, so the caller can pass a
 * newer one than the quiz record holds.
 */
import { ShieldCheck } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirection } from '#ui/text/text-direction.ts'
import { isReady, type Quiz, type QuizVerification, verificationText } from '../../records/quiz.ts'

/** What a quiz is, and how it was checked. */
export function QuizHead({ quiz, verification }: { quiz: Quiz; verification: QuizVerification | null }) {
  const copyText = useCopyText()
  const { modeLabel, questionCount, durationMinutes } = quiz
  // An empty title falls back to the general word just as a missing one does. The text direction
  // is then detected from the title that is really shown.
  const title = quiz.title || copyText('آزمون')
  // A count of 0 is shown for a ready quiz but hidden before that, when it may just not be known
  // yet. The duration is tested against null, so 0 would still get a pill. A single rejected
  // question turns the quality line from success to warning.
  return (
    <AppCard padding={16} data-testid="quiz-head">
      <Column gap={12}>
        <Text as="h2" type="heading-5" dir={detectTextDirection(title)}>
          {wrapLtrRuns(title)}
        </Text>
        <Row wrap gap={4}>
          {modeLabel && <TonePill tone="accent" label={modeLabel} />}
          {(isReady(quiz) || questionCount > 0) && (
            <TonePill tone="info" label={copyText('{n} سؤال', { n: questionCount })} />
          )}
          {durationMinutes !== null && (
            <TonePill tone="warning" label={copyText('{n} دقیقه', { n: durationMinutes })} />
          )}
        </Row>
        {verification && (
          <ToneLine
            icon={ShieldCheck}
            tone={verification.rejected < 1 ? 'success' : 'warning'}
            data-testid="quiz-quality"
          >
            {verificationText(verification)}
          </ToneLine>
        )}
      </Column>
    </AppCard>
  )
}
