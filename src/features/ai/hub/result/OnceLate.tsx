import { type ReactNode, useEffect, useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import type { ToolActions } from '../actions/tool-actions.ts'

/** Longer than a run usually takes. */
const patience = 20_000

interface OnceLateProps {
  actions: ToolActions
  children: ReactNode
}

/** For whoever has waited long for the present action, so at once for those who come back to a run. */
export function OnceLate(props: OnceLateProps) {
  const { action, run } = useNotifierState(props.actions)
  return <Late key={run?.runId ?? action} {...props} />
}

function Late({ actions, children }: OnceLateProps) {
  const { isResumed = false } = useNotifierState(actions)
  const [isLate, setLate] = useState(isResumed)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), actions.begunAt + patience - Date.now())
    return () => clearTimeout(timer)
  }, [actions])
  return isLate && children
}
