import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Text } from '#ui/text/Text.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import type { ToolActions } from './tool-actions.ts'

/** How often a guest may still use the tool today. */
export function GuestRuns({ tool, actions }: { tool: AiToolDefinition; actions: ToolActions }) {
  const copyText = useCopyText()
  const { guestRemaining = tool.guestRemaining } = useNotifierState(actions)
  if (tool.guestDailyLimit === null || guestRemaining === null) return null
  return (
    <Text type="body-3" color="text-muted" data-testid="tool-guest-runs">
      {copyText('بدون ورود: امروز {n} بار دیگر', { n: guestRemaining })}
    </Text>
  )
}
