import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'

/** Whether one has to wait here for what a language model does: it may think for minutes. */
export function WaitingNote({ actions }: { actions: ToolActions }) {
  const copyText = useCopyText()
  const { run, onCallOff } = useNotifierState(actions)
  if (!run && !onCallOff) return null
  return (
    <Text type="body-3" color="text-secondary" data-testid="waiting-note">
      {copyText(
        run ? 'کمی طول می‌کشد. اگر بیرون بروید، نتیجه همین‌جا می‌ماند.' : 'کمی طول می‌کشد. تا پایان کار، برنامه را نبندید.',
      )}
    </Text>
  )
}
