import { useState } from 'react'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { attemptLocation } from '../locations.ts'
import type { BegunAttempt } from './begin-attempt.ts'
import { QuizAttemptScreen } from './QuizAttemptScreen.tsx'
import type { AttemptStart } from './quiz-attempt-state.ts'

/** The attempt of its location; "شروع دوباره" puts the next one in its place. */
export function QuizAttemptPage({ quizId, attemptId, begun }: AttemptStart) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const [restarted, setRestarted] = useState<BegunAttempt>()
  const restart = (next: BegunAttempt) => {
    setRestarted(next)
    navigator.rename(pageId, attemptLocation(quizId, next.attempt.id))
  }
  return (
    <AiToolLoader slug="quiz_generator" title={copyText('آزمون')}>
      {(tool) => (
        <QuizAttemptScreen
          key={attemptId}
          tool={tool}
          quizId={quizId}
          attemptId={attemptId}
          begun={[restarted, begun].find((known) => known?.attempt.id === attemptId && known.isSameUser())}
          onRestart={restart}
        />
      )}
    </AiToolLoader>
  )
}
