import { DeviceDescriptor } from '#core/api/device-descriptor.ts'
import { downloadFile } from '#core/api/download.ts'
import { asIs, type JsonMap, readMapField } from '#core/api/json.ts'
import { JsonCache } from '#core/api/json-cache.ts'
import {
  apiClientProvider,
  authStateProvider,
  deviceDescriptorProvider,
  environmentConfigProvider,
  imageLoaderProvider,
  jsonCacheProvider,
  secureStoreProvider,
  tokenStoreProvider,
} from '#core/api/providers.ts'
import { TokenSet } from '#core/api/token-set.ts'
import { Container } from '#core/state/providers.ts'
import { deviceInfo } from '#platform/device.ts'
import { openPreferences } from '#platform/preferences.ts'
import { BrowserSecureStore } from '#platform/secure-store.ts'

const secureStore = new BrowserSecureStore()
const container = new Container()
  .override(environmentConfigProvider, {
    stage: 'development',
    apiBaseUrl: `${location.origin}/api/v1`,
    siteUrl: location.origin,
    serviceSettings: {},
    tokenPrefixes: [],
  })
  .override(secureStoreProvider, secureStore)
  .override(jsonCacheProvider, new JsonCache(await openPreferences()))
  .override(deviceDescriptorProvider, await DeviceDescriptor.load(secureStore, deviceInfo))
const api = container.read(apiClientProvider)
const auth = container.read(authStateProvider.notifier)

const core = {
  api,
  asIs,
  authState: () => container.read(authStateProvider),
  signOut: () => auth.signOut(),
  storedAccessToken: () => secureStore.read('vl.access'),
  download: (address: string) => downloadFile(api, address),
  pictures: container.read(imageLoaderProvider),
  home: () =>
    container.read(jsonCacheProvider).load('me.home', { fetch: () => api.get('/me', asIs), read: ({ data }) => data }),

  async signIn(challenge: string, code: string) {
    const body = { challenge, code }
    const { data } = await api.post('/auth/otp/verify', asIs, { authenticated: false, body })
    await container.read(tokenStoreProvider).write(TokenSet.fromJson(readMapField(data, 'tokens')))
    await auth.markSignedIn()
  },

  async requestCode(mobile: string): Promise<JsonMap> {
    const body = { mobile, policy_acceptance: true }
    return (await api.post('/auth/otp/request', asIs, { authenticated: false, body })).data
  },
}

declare global {
  interface Window {
    core: typeof core
  }
}
window.core = core
