import { appConfigProvider } from '#core/config/providers.ts'
import type { Container } from '#core/state/container.ts'
import { homeDataProvider } from '#features/home/providers.ts'

/** How much later than the configuration home's data may come: a cheap phone takes as long to draw a skeleton. */
const patience = 300

/** Sends the first requests. Settles when there is something to show: on home, its data too. */
export async function firstAnswers(container: Container): Promise<void> {
  const config = container.load(appConfigProvider).catch(() => {})
  const isHome = location.pathname === '/' || location.pathname === '/home'
  const home = isHome ? container.load(homeDataProvider).catch(() => {}) : undefined
  await config
  if (home) await Promise.race([home, new Promise((resolve) => setTimeout(resolve, patience))])
}
