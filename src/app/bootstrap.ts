import { DeviceDescriptor } from '#core/api/device-descriptor.ts'
import { failureMessage } from '#core/api/failures.ts'
import {
  deviceDescriptorProvider,
  environmentConfigProvider,
  jsonCacheProvider,
  preferencesProvider,
  secureStoreProvider,
  tokenStoreProvider,
} from '#core/api/providers.ts'
import { TokenStore } from '#core/api/session/token-store.ts'
import { readCachedAppearance } from '#core/config/appearance-json.ts'
import { afterFirstScreen } from '#core/load-after-start.ts'
import { Container } from '#core/state/container.ts'
import { setCurrentAppearance } from '#core/theme/appearance.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { fetchLastBanner } from '#features/home/last-banner.ts'
import { appLinks } from '#platform/app-links.ts'
import { deviceInfo } from '#platform/device.ts'
import { openSecureStore } from '#platform/open-secure-store.ts'
import { openPreferences } from '#platform/preferences.ts'
import { systemBars } from '#platform/system-bars.ts'
import { readEnvironment } from './environment.ts'
import { DeepLinkHandler, deepLinkHandlerProvider } from './links/deep-link-handler.ts'

/** Prepares what everything else depends on. No views here: they would only delay the first requests. */
export async function bootstrap(): Promise<Container> {
  const secureStore = openSecureStore()
  const tokens = new TokenStore(secureStore)
  // Every call waits for them; by then they have been read.
  void tokens.read()
  // It may be over before there is anything on the screen.
  tokens.changes.listen(
    (reason) => void afterFirstScreen(async () => toastQueue.add(copyText(failureMessage(reason)), 'danger')),
  )
  // How the phone's bars look is no reason not to start.
  await systemBars.takeWholeScreen().catch(() => {})

  const environment = readEnvironment(import.meta.env, location.origin)
  const preferences = await openPreferences()
  const links = new DeepLinkHandler(appLinks, environment.siteUrl)
  links.start()
  const container = new Container()
    .override(environmentConfigProvider, environment)
    .override(secureStoreProvider, secureStore)
    .override(tokenStoreProvider, tokens)
    .override(preferencesProvider, preferences)
    .override(deepLinkHandlerProvider, links)
  setCurrentAppearance(readCachedAppearance(container.read(jsonCacheProvider).read('config')))
  fetchLastBanner(container)
  container.override(deviceDescriptorProvider, await DeviceDescriptor.load(secureStore, deviceInfo))
  return container
}
