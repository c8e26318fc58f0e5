import { appConfigProvider } from '#app/config/providers.ts'
import type { Container } from '#core/state/container.ts'
import { homeDataProvider } from './providers.ts'

/** Has home's data travel together with the configuration, which the whole screen waits for. */
export function preloadHome(container: Container) {
  const release = container.listen(homeDataProvider, () => {})
  void container
    .load(appConfigProvider)
    .catch(() => {})
    .then(release)
}
