/*
 * Offers the next steps for a quiz: start or continue an attempt, open the answer key, fill up
 * missing questions, and export. Each button is shown by a condition on the quiz, the attempts or
 * the tool's config, and its press is handed to the state object or to exportQuiz. The buttons
 * share one action value, so a running step blocks the others as well.
 */
import { KeyRound, ListPlus } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DocumentIcon, PlayIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { exportButtonLabel } from '../../exports/print-options.ts'
import { attemptLocation } from '../../locations.ts'
import type { Quiz } from '../../records/quiz.ts'
import { isOpen } from '../../records/quiz-attempt.ts'
import { exportQuiz } from '../export-quiz.ts'
import type { QuizGeneratorState } from '../quiz-generator-state.ts'

/** What can be done with a finished quiz. */
export function QuizSteps({ quiz, state }: { quiz: Quiz; state: QuizGeneratorState }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config, attempts } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Covers any action, while the spinners compare the action's name: during "add" the start button
  // is blocked, but just the add chip looks busy.
  const isBusy = action !== undefined
  const hasQuestions = quiz.questionCount > 0
  // Offered until the quiz is loaded with its answers; a quiz in study mode never gets this chip.
  const offersKey = !quiz.hasAnswers && quiz.mode !== 'study'
  // With 8 questions of 10 wanted and an "add" action in the config this is true; with 10 of 10 it
  // is false.
  const isShort = quiz.questionCount < quiz.wantedCount && hasAction(config, 'add')

  // Also used to continue: the server's answer decides which attempt is opened, so its id is taken
  // from the result and not from the attempts list.
  const start = async () => {
    const begun = await state.startAttempt()
    // A falsy result means no attempt to show, so the user stays on this page. Otherwise the
    // result travels along with the navigation as its second argument.
    if (begun) void navigator.push(attemptLocation(quiz.id, begun.attempt.id), begun)
  }
  // A busy start or export button gets no press handler at all, so a second tap cannot begin
  // another attempt or export.
  return (
    <>
      {hasQuestions && (
        <AppButton
          haptic
          icon={PlayIcon}
          label={copyText(attempts.some(isOpen) ? 'ادامهٔ آزمون' : 'شروع آزمون')}
          loading={action === 'start'}
          onPress={isBusy ? undefined : () => void start()}
          data-testid="quiz-start"
        />
      )}
      {(offersKey || isShort) && (
        <Row wrap gap={8} data-testid="quiz-actions">
          {offersKey && (
            <ActionChip
              icon={KeyRound}
              label={copyText('کلید جواب و ویرایش')}
              disabled={isBusy}
              busy={action === 'key'}
              onPress={() => void state.showAnswerKey()}
              data-testid="chip-key"
            />
          )}
          {isShort && (
            <ActionChip
              icon={ListPlus}
              label={copyText('ساخت سؤال‌های کم‌شده')}
              disabled={isBusy}
              busy={action === 'add'}
              onPress={() => void state.addMissingQuestions()}
              data-testid="chip-add"
            />
          )}
        </Row>
      )}
      {hasQuestions && config.exports && (
        <AppButton
          variant="secondary"
          icon={DocumentIcon}
          label={exportButtonLabel(config.exports)}
          onPress={isBusy ? undefined : () => void exportQuiz(state, quiz)}
          data-testid="quiz-export"
        />
      )}
    </>
  )
}
