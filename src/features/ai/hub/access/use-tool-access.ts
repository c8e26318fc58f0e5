import { authStateProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { useWatch } from '#core/state/react.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'

/** "changing" while the session or the tool's definition for it is still on its way: who asks then gets neither's part. */
export type ToolAccess = 'guest' | 'customer' | 'changing'

type GuestLimits = Pick<AiToolDefinition, 'guestDailyLimit'>

/** As whom the user works with a tool just now. */
export const toolAccess = (container: Container, tool: GuestLimits): ToolAccess =>
  accessOf(container.read(authStateProvider), tool)

export const useToolAccess = (tool: GuestLimits): ToolAccess =>
  useWatch(authStateProvider, (state) => accessOf(state, tool))

function accessOf(state: string, { guestDailyLimit }: GuestLimits): ToolAccess {
  if (state === 'signedOut') return 'guest'
  return state === 'signedIn' && guestDailyLimit === null ? 'customer' : 'changing'
}
