import { useEffect, useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'

/** Longer than a run usually takes. */
const patience = 20_000

/** For whoever doesn't want to wait any longer, so at once for those who come back to a run. */
export function CallOffButton({ actions }: { actions: ToolActions }) {
  const copyText = useCopyText()
  const { isResumed = false } = useNotifierState(actions)
  const [isLate, setLate] = useState(isResumed)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience)
    return () => clearTimeout(timer)
  }, [])
  if (!isLate) return null
  return (
    <AppButton
      variant="ghost"
      fullWidth={false}
      label={copyText('لغو')}
      onPress={() => void actions.callOff()}
      data-testid="tool-call-off"
    />
  )
}
