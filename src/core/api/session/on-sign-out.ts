import { authStateProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'

/** For what whoever uses the phone next must not find. Gives the function that ends it. */
export function onSignOut(container: Container, forget: () => void): () => void {
  let last = container.read(authStateProvider)
  return container.listen(authStateProvider, (state) => {
    if (last === 'signedIn') forget()
    last = state
  })
}
