import { useNotifierState } from '#core/state/react.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import { AiErrorCard } from './AiErrorCard.tsx'
import { useToolGates } from './use-tool-gates.ts'

/** Why the last action came to nothing, with the ways out; nothing while all is well. */
export function ToolErrorCard({ slug, actions }: { slug: string; actions: ToolActions }) {
  const { error } = useNotifierState(actions)
  const gates = useToolGates(slug, error?.code)
  return error && <AiErrorCard message={error.text} {...gates} />
}
