import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'
import { OnceLate } from './OnceLate.tsx'

/** Once what runs has taken long, if it can be called off. */
export function CallOffButton({ actions }: { actions: ToolActions }) {
  const copyText = useCopyText()
  const { run, onCallOff } = useNotifierState(actions)
  if (!run && !onCallOff) return null
  return (
    <OnceLate actions={actions}>
      {/* The line that it comes into grows no higher. */}
      <Row flush="end" style={{ marginBlock: -12 }}>
        <AppButton
          variant="ghost"
          fullWidth={false}
          label={copyText('لغو')}
          onPress={() => void actions.callOff()}
          data-testid="tool-call-off"
        />
      </Row>
    </OnceLate>
  )
}
