import { useCopyText } from '#core/theme/copy-text.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { useGuestRuns } from './use-guest-runs.ts'

/** How often a guest may still use the tool today. */
export function GuestRuns({ tool, actions }: { tool: AiToolDefinition; actions: ToolActions }) {
  const copyText = useCopyText()
  const { remaining } = useGuestRuns(tool, actions)
  if (remaining === null) return null
  return (
    <Text type="body-3" color="text-muted" data-testid="tool-guest-runs">
      {copyText('بدون ورود: امروز {n} بار دیگر', { n: remaining })}
    </Text>
  )
}
