/*
 * Draws the buttons that lead back and on, and leaves the moves themselves to the state. Both are
 * out of use during a short action, but not during a run.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import type { IvrGeneratorState } from './ivr-generator-state.ts'

/** To the steps before and after. */
export function StepButtons({ state }: { state: IvrGeneratorState }) {
  const copyText = useCopyText()
  const { step } = useNotifierState(state)
  const { action, isRun } = useNotifierState(state.actions)
  // A run goes on meanwhile.
  const isBusy = action !== undefined && !isRun
  // The first step has no way back and the last none onward, so the single button there gets the
  // full width. Without an `onPress` a button does nothing, which keeps a second tap from starting
  // another move.
  return (
    <EqualColumns columns={() => (step === 'kind' || step === 'output' ? 1 : 2)}>
      {step !== 'kind' && (
        <AppButton
          variant="secondary"
          label={copyText('بازگشت')}
          onPress={isBusy ? undefined : () => state.back()}
          data-testid="ivr-back"
        />
      )}
      {step !== 'output' && (
        <AppButton
          label={copyText('ادامه')}
          loading={action === 'start'}
          onPress={isBusy ? undefined : () => void state.next()}
          data-testid="ivr-next"
        />
      )}
    </EqualColumns>
  )
}
