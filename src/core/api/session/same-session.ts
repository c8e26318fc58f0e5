import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'

/** Tells later on whether the user of now is still there: an answer to anyone before them must show nothing. */
export function sameSession(container: Container): () => boolean {
  const session = container.read(sessionCounterProvider)
  return () => session === container.read(sessionCounterProvider)
}
