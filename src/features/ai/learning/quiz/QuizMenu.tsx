import { SquarePen } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { DeleteIcon, HistoryIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { openMyQuizzes } from './MyQuizzes.tsx'
import type { QuizGeneratorState } from './quiz-generator-state.ts'

/** The top bar's buttons: earlier quizzes, and what is seldom needed. */
export function QuizMenu({ state }: { state: QuizGeneratorState }) {
  const copyText = useCopyText()
  const open = useNotifierState(state.document)
  const { action, isRun } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  return (
    <>
      <IconButton
        icon={HistoryIcon}
        size={22}
        label={copyText('آزمونهای من')}
        onPress={isBusy ? undefined : () => void openMyQuizzes(state)}
        data-testid="quiz-history"
      />
      <ActionMenuButton
        label={copyText('گزینهها')}
        disabled={isBusy && !isRun}
        data-testid="quiz-menu"
        actions={[
          {
            label: copyText('آزمون تازه'),
            icon: SquarePen,
            onPress: () => state.startNew(),
            'data-testid': 'quiz-new',
          },
          open !== undefined && {
            label: copyText('حذف آزمون'),
            icon: DeleteIcon,
            danger: true,
            onPress: () => void state.deleteQuiz(open),
            'data-testid': 'quiz-delete',
          },
        ]}
      />
    </>
  )
}
