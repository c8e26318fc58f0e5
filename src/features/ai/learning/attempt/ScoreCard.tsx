import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { QuizAttemptResult } from '../records/quiz-attempt.ts'
import { formatScore } from '../records/quiz-question.ts'

export function ScoreCard({ result }: { result: QuizAttemptResult }) {
  const copyText = useCopyText()
  const { score, maxScore, percent, correct, incorrect, unanswered, pending, unjudged } = result
  const percentText = copyText('{p} درصد', { p: formatScore(percent) })
  const counts = [
    copyText('{n} درست', { n: correct }),
    copyText('{n} نادرست', { n: incorrect }),
    copyText('{n} بی‌جواب', { n: unanswered }),
    pending > 0 && copyText('{n} تشریحی در انتظار تصحیح', { n: pending }),
  ]
  return (
    <AppCard padding={16} fill="accent-soft" edge="accent" data-testid="attempt-score">
      <Column gap={12}>
        <Text type="heading-2" align="center">
          {copyText('{s} از {m}', { s: formatScore(score), m: formatScore(maxScore) })}
        </Text>
        {/* A share of what could be judged would look like one of the whole. */}
        {unjudged === 0 && (
          <>
            <Text type="heading-6" color="readable-accent" align="center">
              {percentText}
            </Text>
            <ProgressBar label={percentText} share={percent / 100} height={8} />
          </>
        )}
        <Text color="text-secondary" align="center">
          {counts.filter(Boolean).join('، ')}
        </Text>
        {unjudged > 0 && (
          <Text color="text-secondary" align="center">
            {copyText('{n} پاسخ در این نمره حساب نشده است؛ خودتان با پاسخ نمونه مقایسه کنید.', { n: unjudged })}
          </Text>
        )}
      </Column>
    </AppCard>
  )
}
