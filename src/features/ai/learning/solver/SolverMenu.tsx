import { SquarePen } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { DeleteIcon, HistoryIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { openMyQuestions } from './MyQuestions.tsx'
import type { QuestionSolverState } from './question-solver-state.ts'

/** The top bar's buttons: earlier questions, and what is seldom needed. */
export function SolverMenu({ state }: { state: QuestionSolverState }) {
  const copyText = useCopyText()
  const { question } = useNotifierState(state)
  const { action, isRun } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  return (
    <>
      <IconButton
        icon={HistoryIcon}
        size={22}
        label={copyText('سؤالهای من')}
        onPress={isBusy ? undefined : () => void openMyQuestions(state)}
        data-testid="solver-history"
      />
      <ActionMenuButton
        label={copyText('گزینهها')}
        disabled={isBusy && !isRun}
        data-testid="solver-menu"
        actions={[
          {
            label: copyText('سؤال تازه'),
            icon: SquarePen,
            onPress: () => state.startNew(),
            'data-testid': 'solver-new',
          },
          question !== undefined && {
            label: copyText('حذف'),
            icon: DeleteIcon,
            danger: true,
            onPress: () => void state.deleteQuestion(question),
            'data-testid': 'solver-delete',
          },
        ]}
      />
    </>
  )
}
