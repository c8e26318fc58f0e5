import { useCopyText } from '#core/theme/copy-text.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { useGuestRuns } from './use-guest-runs.ts'

export interface GuestRunsProps {
  tool: AiToolDefinition
  actions: ToolActions
  /** What a run is called here, such as "نامه". */
  word?: string
}

/** How often a guest may still use the tool today. */
export function GuestRuns({ tool, actions, word }: GuestRunsProps) {
  const copyText = useCopyText()
  const { remaining } = useGuestRuns(tool, actions)
  if (remaining === null) return null
  return (
    <Text type="body-3" color="text-muted" onPage data-testid="tool-guest-runs">
      {remaining > 0
        ? copyText('بدون ورود: امروز {n} {x} دیگر', { n: remaining, x: word ?? copyText('بار') })
        : copyText('سهمیهٔ امروز برای استفادهٔ بدون ورود تمام شد.')}
    </Text>
  )
}
