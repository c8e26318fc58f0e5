import { useEffect, useRef } from 'react'
import { useNotifier } from '#core/state/react.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import type { ToolState } from './tool-state.ts'

/** `useNotifier` for a tool's screen: its state also learns of each new definition, such as after a guest's sign-in. */
export function useToolState<State extends ToolState<unknown>>(
  tool: AiToolDefinition,
  create: (tool: AiToolDefinition) => State,
): [State['state'], State] {
  const [values, state] = useNotifier(() => create(tool))
  const known = useRef(tool)
  useEffect(() => {
    if (known.current === tool) return
    known.current = tool
    state.actions.forgetGuest()
    state.onToolChanged(tool)
  }, [state, tool])
  return [values, state]
}
