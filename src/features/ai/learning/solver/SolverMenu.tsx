/*
 * Offers the earlier questions, a fresh start and the deletion of the open question. The work is
 * done by `openMyQuestions` and by the state's own methods, and both buttons also get
 * `state.actions`, which knows what is running.
 */
import { SquarePen } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import { openMyQuestions } from './MyQuestions.tsx'
import type { QuestionSolverState } from './question-solver-state.ts'

/** The top bar's buttons: earlier questions, and what is seldom needed. */
export function SolverMenu({ state }: { state: QuestionSolverState }) {
  const copyText = useCopyText()
  // Subscribing lets the entry for deletion come and go with the open question; with none open,
  // `remove` is false.
  const { question } = useNotifierState(state)
  return (
    <>
      <HistoryButton
        actions={state.actions}
        label={copyText('سؤال‌های من')}
        onPress={() => void openMyQuestions(state)}
        data-testid="solver-history"
      />
      <ToolMenu
        actions={state.actions}
        name="solver"
        fresh={{ label: copyText('سؤال تازه'), icon: SquarePen, onPress: () => state.startNew() }}
        remove={
          question !== undefined && { label: copyText('حذف'), onPress: () => void state.deleteQuestion(question) }
        }
      />
    </>
  )
}
