/*
 * Draws two controls over the shared generator state: a button for the list of earlier quizzes,
 * and a menu that starts a fresh quiz or deletes the open one.
 */
import { SquarePen } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import { openMyQuizzes } from './MyQuizzes.tsx'
import type { QuizGeneratorState } from './quiz-generator-state.ts'

/** The top bar's buttons: earlier quizzes, and what is seldom needed. */
export function QuizMenu({ state }: { state: QuizGeneratorState }) {
  const copyText = useCopyText()
  // Subscribing to the document makes the delete entry follow the open quiz: with none open,
  // `remove` is false instead of an entry.
  const open = useNotifierState(state.document)
  return (
    <>
      <HistoryButton
        actions={state.actions}
        label={copyText('آزمون‌های من')}
        onPress={() => void openMyQuizzes(state)}
        data-testid="quiz-history"
      />
      <ToolMenu
        actions={state.actions}
        name="quiz"
        fresh={{ label: copyText('آزمون تازه'), icon: SquarePen, onPress: () => state.startNew() }}
        remove={open !== undefined && { label: copyText('حذف آزمون'), onPress: () => void state.deleteQuiz(open) }}
      />
    </>
  )
}
