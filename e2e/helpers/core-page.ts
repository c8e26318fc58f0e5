import { DeviceDescriptor } from '#core/api/device-descriptor.ts'
import { downloadFile } from '#core/api/download.ts'
import type { StreamedEvent } from '#core/api/event-parser.ts'
import { asIs, type JsonMap } from '#core/api/json.ts'
import {
  apiClientProvider,
  authStateProvider,
  deviceDescriptorProvider,
  environmentConfigProvider,
  imageLoaderProvider,
  jsonCacheProvider,
  preferencesProvider,
  secureStoreProvider,
} from '#core/api/providers.ts'
import { Container } from '#core/state/container.ts'
import { authRepositoryProvider } from '#features/account/providers.ts'
import { AiRunFollower } from '#features/ai/hub/runs/ai-run-follower.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { aiToolsRepositoryProvider } from '#features/ai/hub/runs/ai-tools-repository.ts'
import { uploadReadyDocument } from '#features/ai/hub/runs/upload-ready-document.ts'
import { deviceInfo } from '#platform/device.ts'
import { openSecureStore } from '#platform/open-secure-store.ts'
import { openPreferences } from '#platform/preferences.ts'

const secureStore = openSecureStore()
const container = new Container()
  .override(environmentConfigProvider, {
    stage: 'development',
    apiBaseUrl: `${location.origin}/api/v1`,
    siteUrl: location.origin,
    serviceSettings: {},
    tokenPrefixes: [],
  })
  .override(secureStoreProvider, secureStore)
  .override(preferencesProvider, await openPreferences())
  .override(deviceDescriptorProvider, await DeviceDescriptor.load(secureStore, deviceInfo))
const api = container.read(apiClientProvider)
const auth = container.read(authStateProvider.notifier)

const { signal } = new AbortController()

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
  requestCode: (mobile: string) => container.read(authRepositoryProvider).requestCode(mobile),
  signIn: (challenge: string, code: string) => container.read(authRepositoryProvider).verifyCode(challenge, code, null),
  /** As the application does it after `signIn`. */
  markSignedIn: (mobile: string) => auth.markSignedIn(mobile.slice(-10)),
  uploadDocument: (name: string, text: string) => uploadReadyDocument(container, new File([text], name), { signal }),
  async runAiTool(slug: string, input: JsonMap) {
    const stages: (string | null)[] = []
    const onRun = (run: AiToolRun) => stages.push(run.stageLabel)
    const run = await AiRunFollower.run(container, slug, input, { onRun, signal })
    return { stages, status: run?.status, output: run?.output }
  },
  async streamAiTool(slug: string, input: JsonMap) {
    const events: StreamedEvent[] = []
    const stream = container.read(aiToolsRepositoryProvider).streamAiToolRun(slug, input, { signal })
    for await (const event of stream) events.push(event)
    return events
  },
}

declare global {
  interface Window {
    core: typeof core
  }
}
window.core = core
