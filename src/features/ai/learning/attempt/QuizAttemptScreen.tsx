import { useEffect } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedOut } from '#features/account/navigation.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { TopBarPage } from '#ui/layout/TopBarPage.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { quizLocation, quizPath } from '../locations.ts'
import { isOpen } from '../records/quiz-attempt.ts'
import { StudyFailure } from '../StudyFailure.tsx'
import { AttemptClock } from './AttemptClock.tsx'
import { AttemptResult } from './AttemptResult.tsx'
import type { BegunAttempt } from './begin-attempt.ts'
import { QuestionPager } from './QuestionPager.tsx'
import { type AttemptStart, QuizAttemptState } from './quiz-attempt-state.ts'

interface QuizAttemptScreenProps extends AttemptStart {
  tool: AiToolDefinition
  onRestart: (begun: BegunAttempt) => void
}

/** A quiz being taken, then its result. */
export function QuizAttemptScreen({ tool, onRestart, ...start }: QuizAttemptScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  const [{ quiz, madeQuiz }, state] = useToolState(tool, (tool) => new QuizAttemptState(container, tool, start))
  const { attempt, failure, until } = useNotifierState(state.document)
  const signIn = { slug: tool.slug, message: copyText('برای ادامهٔ آزمون وارد حساب خود شوید.') }
  // Where a session ends in the middle of an exam, its user shouldn't read that the exam is gone.
  const isOfAccount = useIsSignedOut() && failure?.kind === 'NOT_FOUND'
  const parts = { attempt, state, dir: quiz?.language === 'en' ? ('ltr' as const) : undefined }

  useEffect(() => {
    if (madeQuiz && isOnTop) navigator.replaceTop(quizLocation(madeQuiz.id), { quiz: madeQuiz })
  }, [madeQuiz, isOnTop, navigator])

  const restart = async () => {
    const begun = await state.restart()
    if (begun) onRestart(begun)
  }
  return (
    <TopBarPage title={wrapLtrRuns(quiz?.title || copyText('آزمون'))} actions={until && <AttemptClock until={until} />}>
      {!attempt ? (
        <PageBody>
          {isOfAccount ? (
            <ToolSignInCard {...signIn} />
          ) : failure ? (
            <StudyFailure
              {...signIn}
              error={failure}
              onRetry={() => state.reload()}
              elsewhere={{ label: copyText('آزمون تازه'), location: quizPath }}
            />
          ) : (
            <SkeletonList />
          )}
        </PageBody>
      ) : isOpen(attempt) ? (
        <QuestionPager {...parts} attempt={attempt} slug={tool.slug} />
      ) : (
        <AttemptResult {...parts} attempt={attempt} tool={tool} onRestart={() => void restart()} />
      )}
    </TopBarPage>
  )
}
