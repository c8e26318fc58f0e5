import { type AsyncValue, Container, type Provider } from '#core/state/container.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { MemorySecureStore } from '#platform/secure-store.ts'
import { DeviceDescriptor } from './device-descriptor.ts'
import { BrowserTransport } from './http/browser-transport.ts'
import type { AnswerBodies, HttpAnswer, HttpRequest } from './http/http-transport.ts'
import { decodeJsonMap, type JsonMap } from './json.ts'
import {
  deviceDescriptorProvider,
  environmentConfigProvider,
  httpTransportProvider,
  preferencesProvider,
  secureStoreProvider,
} from './providers.ts'

// For tests: a server in the same process, and a container whose calls reach it.

interface ReceivedRequest {
  /** Method and path, such as "GET /me". */
  readonly call: string
  readonly url: URL
  readonly headers: Readonly<Record<string, string>>
  readonly body: JsonMap
  readonly sent: HttpRequest<keyof AnswerBodies>
}

export interface FakeAnswer {
  readonly status: number
  readonly body: JsonMap | string | Blob
  readonly headers?: Readonly<Record<string, string>>
}

/** One text of each form that was sent. */
export const formTexts = (requests: readonly ReceivedRequest[], name: string) =>
  Promise.all(
    requests.map(async ({ headers, sent }) => (await new Response(sent.body, { headers }).formData()).get(name)),
  )

type Answer = FakeAnswer | ((request: ReceivedRequest) => FakeAnswer | Promise<FakeAnswer>)

export function answerWith(data: JsonMap, meta: JsonMap = {}): FakeAnswer {
  return { status: 200, body: { success: true, data, meta } }
}

export function refuseWith(code: string, status = 400, rest: JsonMap = {}): FakeAnswer {
  return { status, body: { success: false, code, ...rest } }
}

/** Answers the calls it was told of; all others are not found, unless it has an answer for them too. */
export class FakeServer extends BrowserTransport {
  readonly requests: ReceivedRequest[] = []
  readonly #answers = new Map<string, Answer>()

  constructor(private readonly otherwise: Answer = refuseWith('NOT_FOUND', 404)) {
    super('https://api.test/api/v1')
  }

  /** The answer to a call such as "GET /me" from now on. */
  on(call: string, answer: Answer): this {
    this.#answers.set(call, answer)
    return this
  }

  /** The requests of one call so far. */
  received(call: string): ReceivedRequest[] {
    return this.requests.filter((request) => request.call === call)
  }

  override async request<Kind extends keyof AnswerBodies>(sent: HttpRequest<Kind>) {
    const url = new URL(sent.url)
    const call = `${sent.method} ${url.pathname.replace('/api/v1', '')}`
    const request = { call, url, headers: sent.headers, body: decodeJsonMap(sent.body), sent }
    this.requests.push(request)
    const answer = this.#answers.get(call) ?? this.otherwise
    const { status, body, headers } = typeof answer === 'function' ? await answer(request) : answer
    const text = typeof body === 'string' || body instanceof Blob ? body : JSON.stringify(body)
    const bytes = new Blob([text])
    const content = sent.answer === 'text' ? text : sent.answer === 'bytes' ? bytes : bytes.stream()
    return { status, headers: new Headers(headers), body: content } as HttpAnswer<AnswerBodies[Kind]>
  }
}

/** Everything that start-up supplies, in memory. */
export function testContainer(
  server = new FakeServer(),
  { secureStore = new MemorySecureStore(), preferences = new MemoryPreferences(), serviceSettings = {} } = {},
): Container {
  return new Container()
    .override(environmentConfigProvider, {
      stage: 'development',
      apiBaseUrl: server.resolveUrl('/'),
      siteUrl: 'https://varnelo.test',
      serviceSettings,
      tokenPrefixes: ['vla_', 'vlr_'],
    })
    .override(httpTransportProvider, server)
    .override(secureStoreProvider, secureStore)
    .override(preferencesProvider, preferences)
    .override(deviceDescriptorProvider, new DeviceDescriptor('0'.repeat(32), '1.0.0', '1', 'Phone', 'Android 14'))
}

/** Loads a provider's data from a server that says "success" to everything and nothing else. */
export const loadFromEmptyAnswers = <T>(provider: Provider<AsyncValue<T>>): Promise<T> =>
  testContainer(new FakeServer(answerWith({}))).load(provider)
