import { Drafts } from '#core/drafts/drafts.ts'
import { notifierProvider } from '#core/state/notifier.ts'
import { provider, suppliedProvider } from '#core/state/providers.ts'
import { connectivity } from '#platform/connectivity.ts'
import type { Preferences } from '#platform/preferences.ts'
import type { SecureStore } from '#platform/secure-store.ts'
import { ApiClient } from './client.ts'
import type { DeviceDescriptor } from './device-descriptor.ts'
import type { EnvironmentConfig } from './environment.ts'
import { AppEventBus } from './event-bus.ts'
import { BrowserTransport } from './http/browser-transport.ts'
import type { HttpTransport } from './http/http-transport.ts'
import { asIs } from './json.ts'
import { JsonCache } from './json-cache.ts'
import { AppImageLoader } from './pictures/image-loader.ts'
import { PictureStore } from './pictures/picture-store.ts'
import { AuthStateNotifier, ownerOf, SessionCounter } from './session/auth-state.ts'
import { TokenStore } from './session/token-store.ts'
import { AnalyticsQueue } from './telemetry/analytics.ts'
import { CrashReporter } from './telemetry/crash-reporter.ts'

export const environmentConfigProvider = suppliedProvider<EnvironmentConfig>('environmentConfig')
export const secureStoreProvider = suppliedProvider<SecureStore>('secureStore')
export const deviceDescriptorProvider = suppliedProvider<DeviceDescriptor>('deviceDescriptor')
export const preferencesProvider = suppliedProvider<Preferences>('preferences')

export const jsonCacheProvider = provider('jsonCache', (ref) => new JsonCache(ref.watch(preferencesProvider)))

export const tokenStoreProvider = provider('tokenStore', (ref) => new TokenStore(ref.watch(secureStoreProvider)))

export const httpTransportProvider = provider<HttpTransport>(
  'httpTransport',
  (ref) => new BrowserTransport(ref.watch(environmentConfigProvider).apiBaseUrl),
)

export const apiClientProvider = provider(
  'apiClient',
  (ref) =>
    new ApiClient(ref.watch(httpTransportProvider), ref.watch(deviceDescriptorProvider), ref.watch(tokenStoreProvider)),
)

export const draftsProvider = provider(
  'drafts',
  (ref) => new Drafts(ref.watch(preferencesProvider), ownerOf(ref.watch(jsonCacheProvider))),
)

export const sessionCounterProvider = notifierProvider('sessionCounter', () => new SessionCounter())

export const authStateProvider = notifierProvider('authState', (ref) => {
  const api = ref.watch(apiClientProvider)
  return new AuthStateNotifier(
    ref.watch(tokenStoreProvider),
    ref.watch(jsonCacheProvider),
    ref.watch(draftsProvider),
    ref.watch(sessionCounterProvider.notifier),
    ({ allDevices }) => api.post(allDevices ? '/auth/logout-all' : '/auth/logout', asIs),
  )
})

/** For telling of changes; `changeEventsProvider` is for hearing of them. */
export const appEventBusProvider = provider('appEventBus', () => new AppEventBus())
export const changeEventsProvider = provider<Pick<AppEventBus, 'listen' | 'follow'>>('changeEvents', (ref) =>
  ref.watch(appEventBusProvider),
)

/** Online until the phone says otherwise. */
export const connectivityProvider = provider<boolean>('connectivity', (ref, own) => {
  let hasChanged = false
  ref.onDispose(
    connectivity.listen((isOnline) => {
      hasChanged = true
      own.set(isOnline)
    }),
  )
  void connectivity.isOnline().then((isOnline) => {
    if (!hasChanged) own.set(isOnline)
  })
  return true
})

export const analyticsProvider = provider('analytics', (ref) => new AnalyticsQueue(ref.watch(apiClientProvider)))

export const crashReporterProvider = provider(
  'crashReporter',
  (ref) => new CrashReporter(ref.watch(apiClientProvider), ref.watch(environmentConfigProvider).tokenPrefixes),
)

export const imageLoaderProvider = provider(
  'imageLoader',
  (ref) =>
    new AppImageLoader(ref.watch(httpTransportProvider), new PictureStore(), (message) =>
      ref.read(crashReporterProvider).report(message, { stack: '' }),
    ),
)
