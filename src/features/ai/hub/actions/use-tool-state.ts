import { useEffect, useRef } from 'react'
import { useNotifier } from '#core/state/react.ts'
import type { NamedTool, ToolState } from './tool-state.ts'

/** `useNotifier` for a tool's screen: its state also learns of each new definition, such as after a guest's sign-in. */
export function useToolState<Tool extends NamedTool, State extends ToolState<unknown, Tool>>(
  tool: Tool,
  create: (tool: Tool) => State,
): [State['state'], State] {
  const [values, state] = useNotifier(() => create(tool))
  const known = useRef(tool)
  useEffect(() => {
    if (known.current === tool) return
    known.current = tool
    state.actions.forgetGuest()
    state.changeTool(tool)
  }, [state, tool])
  return [values, state]
}
