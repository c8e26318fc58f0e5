import { useEffect, useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'

/** Longer than a run usually takes. */
const patience = 20_000

/** Once what runs has taken long, if it can be called off. */
export function CallOffButton({ actions }: { actions: ToolActions }) {
  const { action, run, onCallOff } = useNotifierState(actions)
  return (run || onCallOff) && <LateButton key={run?.runId ?? action} actions={actions} />
}

/** For whoever doesn't want to wait any longer, so at once for those who come back to a run. */
function LateButton({ actions }: { actions: ToolActions }) {
  const copyText = useCopyText()
  const { isResumed = false } = useNotifierState(actions)
  const [isLate, setLate] = useState(isResumed)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), actions.begunAt + patience - Date.now())
    return () => clearTimeout(timer)
  }, [actions])
  if (!isLate) return null
  return (
    // The line that it comes into grows no higher.
    <Row flush="end" style={{ marginBlock: -12 }}>
      <AppButton
        variant="ghost"
        fullWidth={false}
        label={copyText('لغو')}
        onPress={() => void actions.callOff()}
        data-testid="tool-call-off"
      />
    </Row>
  )
}
