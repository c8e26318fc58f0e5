import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'

/** What saves itself and isn't stored yet, as functions that try it at once. With the session it would be gone. */
export const unsavedWorkProvider = provider('unsavedWork', (ref) => {
  ref.watch(sessionCounterProvider)
  return new Set<() => Promise<unknown>>()
})

const patience = 3000

/** Tries for a moment to store it. True once nothing is left. */
export async function storeUnsavedWork(container: Container): Promise<boolean> {
  const unsaved = container.read(unsavedWorkProvider)
  if (unsaved.size === 0) return true
  const isOver = new Promise((resolve) => setTimeout(resolve, patience))
  await Promise.race([Promise.all([...unsaved].map((store) => store())), isOver])
  return unsaved.size === 0
}
