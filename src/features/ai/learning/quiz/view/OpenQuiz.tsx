/*
 * Lays out the open quiz from top to bottom: its head, a part that depends on its status, past
 * results, questions and a footer for the run. The quiz comes in as a prop, while attempts,
 * verification and the run are read from the state object, and the action in progress from its
 * nested actions notifier. Child views get the same state object, so whatever they start shows up
 * here through these subscriptions.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiErrorCard } from '#features/ai/hub/access/AiErrorCard.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { HistoryIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { isPending, isReady, type Quiz } from '../../records/quiz.ts'
import { isFinished, type QuizAttemptSummary } from '../../records/quiz-attempt.ts'
import { formatScore } from '../../records/quiz-question.ts'
import { solverFailureText } from '../../records/solved-question.ts'
import type { QuizGeneratorState } from '../quiz-generator-state.ts'
import { QuizHead } from './QuizHead.tsx'
import { QuizQuestions } from './QuizQuestions.tsx'
import { QuizSteps } from './QuizSteps.tsx'

interface OpenQuizProps {
  tool: AiToolDefinition
  quiz: Quiz
  /**
   * Holds two notifiers, the state itself and state.actions. Both are subscribed to below, since
   * the running action lives in the second one.
   */
  state: QuizGeneratorState
}

/** The quiz that is open, with all that can be done with it. */
export function OpenQuiz({ tool, quiz, state }: OpenQuizProps) {
  const copyText = useCopyText()
  // A verification held by the state wins over the one in the quiz record; null or undefined there
  // falls back to quiz.verification.
  const { attempts, verification, run } = useNotifierState(state)
  // An undefined action means that nothing is running. The refresh button loses its handler
  // otherwise, and the footer with its question about usefulness stays hidden until the action
  // ends.
  const { action } = useNotifierState(state.actions)
  // Attempts are filtered before they are cut to five, so unfinished ones take no place: of eight
  // attempts with two unfinished, the first five of the remaining six are shown. Nothing is sorted
  // here, so the order is that of the state's list.
  return (
    <Column gap={16}>
      <QuizHead quiz={quiz} verification={verification ?? quiz.verification} />
      {isPending(quiz) && (
        <Column gap={8}>
          <ProgressCard label={copyText('آزمون در حال ساخت است…')} />
          <AppButton
            variant="ghost"
            icon={RetryIcon}
            label={copyText('تازه کردن')}
            onPress={action === undefined ? () => void state.openQuiz(quiz.id) : undefined}
            data-testid="quiz-refresh"
          />
        </Column>
      )}
      {quiz.status === 'failed' && <AiErrorCard message={copyText(solverFailureText(quiz.failureCode))} />}
      {isReady(quiz) && <QuizSteps quiz={quiz} state={state} />}
      <PastResults attempts={attempts.filter(isFinished).slice(0, 5)} />
      <QuizQuestions quiz={quiz} state={state} />
      {run && action === undefined && <RunFooter tool={tool} run={run} question={copyText('این آزمون مفید بود؟')} />}
    </Column>
  )
}

function PastResults({ attempts }: { attempts: readonly QuizAttemptSummary[] }) {
  const copyText = useCopyText()
  // Comes after the hook, because React needs the same hooks in the same order on each render.
  // Without results the title row is left out too.
  if (attempts.length === 0) return null
  // Each line joins the score and the relative time. An attempt without createdAt shows its score
  // alone, with no trailing separator.
  return (
    <Column gap={8}>
      <IconTitleRow icon={HistoryIcon} title={copyText('نتیجه‌های قبلی')} />
      <AppCard padding={16}>
        <Column gap={12}>
          {attempts.map(({ id, score, maxScore, createdAt }) => (
            <Text key={id} color="text-secondary" data-testid={`past-${id}`}>
              {[
                copyText('{s} از {m}', { s: formatScore(score), m: formatScore(maxScore) }),
                createdAt && relativeTimeText(createdAt),
              ]
                .filter(Boolean)
                .join('، ')}
            </Text>
          ))}
        </Column>
      </AppCard>
    </Column>
  )
}
