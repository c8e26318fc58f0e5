import { useNotifierState } from '#core/state/react.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'

/** How often whoever isn't signed in may still use the tool today. */
export function useGuestRuns(tool: AiToolDefinition, actions: ToolActions) {
  const { guestRemaining = tool.guestRemaining } = useNotifierState(actions)
  const isGuest = tool.guestDailyLimit !== null
  return {
    /** Nothing where it is not known, and for customers. */
    remaining: isGuest ? guestRemaining : null,
    isUsedUp: isGuest && guestRemaining !== null && guestRemaining < 1,
  }
}
