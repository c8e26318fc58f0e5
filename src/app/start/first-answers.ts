import { appConfigProvider } from '#core/config/providers.ts'
import type { AsyncValue, Container, Provider } from '#core/state/container.ts'
import { homeDataProvider } from '#features/home/providers.ts'

/** How much later than the configuration home's data may come: a cheap phone takes as long to draw a skeleton. */
const patience = 300

/** Whether the application starts there. */
export const isHome = () => location.pathname === '/' || location.pathname === '/home'

/** Sends the first requests. Settles when there is something to show: on home, its data too. */
export async function firstAnswers(container: Container): Promise<void> {
  const config = somethingToShow(container, appConfigProvider)
  const home = isHome() ? somethingToShow(container, homeDataProvider) : undefined
  await config
  if (home) await Promise.race([home, new Promise((resolve) => setTimeout(resolve, patience))])
}

/** The answer, a failure, or the last copy where the answer takes long. */
function somethingToShow<T>(container: Container, target: Provider<AsyncValue<T>>): Promise<void> {
  const hasSome = () => {
    const { loading, value } = container.read(target)
    return !loading || value !== undefined
  }
  return new Promise((resolve) => {
    const look = () => {
      if (!hasSome()) return
      stopListening()
      resolve()
    }
    const stopListening = container.listen(target, look)
    look()
  })
}
