import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { DeviceDescriptor } from '#core/api/device-descriptor.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { JsonCache } from '#core/api/json-cache.ts'
import {
  analyticsProvider,
  appEventBusProvider,
  crashReporterProvider,
  deviceDescriptorProvider,
  environmentConfigProvider,
  preferencesProvider,
  secureStoreProvider,
  tokenStoreProvider,
} from '#core/api/providers.ts'
import { TokenStore } from '#core/api/session/token-store.ts'
import { installErrorHooks } from '#core/api/telemetry/error-hooks.ts'
import { Container } from '#core/state/container.ts'
import { ContainerContext } from '#core/state/react.ts'
import { appLinks } from '#platform/app-links.ts'
import { cleanCopiedText } from '#platform/clipboard.ts'
import { deviceInfo } from '#platform/device.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { openPreferences } from '#platform/preferences.ts'
import { systemBars } from '#platform/system-bars.ts'
import { readCachedAppearance } from './config/appearance-json.ts'
import { appConfigProvider } from './config/providers.ts'
import { readEnvironment } from './environment.ts'
import { preloadHome } from './home/preload-home.ts'
import { DeepLinkHandler, deepLinkHandlerProvider } from './links/deep-link-handler.ts'
import { pushServiceProvider } from './push/push-service.ts'
import { RootView } from './RootView.tsx'
import { appRouterProvider } from './router/router.ts'
import { secureStore } from './secure-store.ts'
import { setCurrentAppearance } from './theme/appearance.ts'

/** Prepares what everything else depends on and shows the application. */
export async function bootstrap(startedAt: number) {
  // How the phone's bars look is no reason not to start.
  await systemBars.takeWholeScreen().catch(() => {})
  const container = await buildContainer()
  const reactRoot = createRoot(
    document.getElementById('root')!,
    installErrorHooks(container.read(crashReporterProvider)),
  )
  if (container.read(appRouterProvider).current.path === '/home') preloadHome(container)
  void container.read(pushServiceProvider).start()
  followLifecycle(container)
  cleanCopiedText()

  flushSync(() =>
    reactRoot.render(
      <ContainerContext value={container}>
        <RootView />
      </ContainerContext>,
    ),
  )
  afterNextFrame(() => reportAppOpen(container, startedAt))
}

async function buildContainer(): Promise<Container> {
  const environment = readEnvironment(import.meta.env, location.origin)
  const cache = new JsonCache(await openPreferences())
  setCurrentAppearance(readCachedAppearance(cache.read('config')))
  const tokens = new TokenStore(secureStore)
  // Every call waits for them; by then they have been read.
  void tokens.read()
  const device = await DeviceDescriptor.load(secureStore, deviceInfo)
  const links = new DeepLinkHandler(appLinks, environment.siteUrl)
  links.start()
  return new Container()
    .override(environmentConfigProvider, environment)
    .override(secureStoreProvider, secureStore)
    .override(tokenStoreProvider, tokens)
    .override(preferencesProvider, cache)
    .override(deviceDescriptorProvider, device)
    .override(deepLinkHandlerProvider, links)
}

function followLifecycle(container: Container) {
  appLifecycle.listen((state) => {
    if (state === 'paused') {
      void container.read(analyticsProvider).flush({ isLeaving: true })
    } else {
      container.read(appEventBusProvider).emit(new ChangeEvent('all'))
      void container.read(appConfigProvider.notifier).refreshIfStale()
    }
  })
}

function reportAppOpen(container: Container, startedAt: number) {
  const outcome = `${Date.now() - startedAt}ms`
  container.read(analyticsProvider).track('app_open', { source: 'cold_start', outcome })
}

function afterNextFrame(task: () => void) {
  requestAnimationFrame(() => setTimeout(task))
}
