import { sanitizeHeaderValue } from '#core/api/device-descriptor.ts'
import { sendWithFetch } from './fetch-request.ts'
import {
  type AnswerBodies,
  type HttpAnswer,
  type HttpRequest,
  type HttpTransport,
  type Query,
  queryEntries,
} from './http-transport.ts'
import { sendWithXhr } from './xhr-request.ts'

export class BrowserTransport implements HttpTransport {
  readonly #baseUrl: string

  constructor(baseUrl: string) {
    this.#baseUrl = baseUrl.replace(/\/+$/, '')
  }

  async request<Kind extends keyof AnswerBodies>(request: HttpRequest<Kind>) {
    const headers = sendableHeaders(request.headers)
    // Only XMLHttpRequest tells how an upload goes on; only `fetch` gives a stream, outlives the page or leaves the
    // browser's cache out. From there the next user would get this one's files, and a second call to the same address
    // would wait until the first is answered.
    const isUncachedRead = request.method === 'GET' && (request.answer === 'text' || 'Authorization' in headers)
    const answer =
      isUncachedRead || request.answer === 'stream' || request.keepalive
        ? sendWithFetch({ ...request, headers })
        : sendWithXhr({ ...request, headers })
    return answer as Promise<HttpAnswer<AnswerBodies[Kind]>>
  }

  resolveUrl(path: string, query: Query = {}): string {
    const values = queryEntries(query)
    const search = values.length > 0 ? `?${new URLSearchParams(values)}` : ''
    return `${this.#baseUrl}${path.startsWith('/') ? '' : '/'}${path}${search}`
  }
}

/** The browser names itself: no page can, and an odd character would make the request fail. */
function sendableHeaders(headers: Readonly<Record<string, string>>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(headers).flatMap(([name, value]) =>
      name === 'User-Agent' ? [] : [[name, sanitizeHeaderValue(value)]],
    ),
  )
}
