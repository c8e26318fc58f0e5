import { apiErrorFromStream } from './api-errors.ts'
import { ApiException } from './api-exception.ts'
import type { ApiClient, RequestHeaders } from './client.ts'
import { type AnswerBodies, TransportFailure } from './http/http-transport.ts'
import { decodeJsonMap, type JsonMap } from './json.ts'

interface StreamOptions {
  readonly body: JsonMap
  /** The type of the stream; any other answer is a refusal. */
  readonly type: string
  readonly signal?: AbortSignal
}

/** Posts a job whose answer arrives bit by bit. Where that gets lost it is not sent again: each time may be charged. */
export function openStream(api: ApiClient, path: string, options: StreamOptions): Promise<AnswerBodies['stream']> {
  return api.exchange((headers) => requestStream(api, path, headers, options))
}

async function requestStream(
  { transport }: ApiClient,
  path: string,
  headers: RequestHeaders,
  { body, type, signal }: StreamOptions,
): Promise<AnswerBodies['stream']> {
  const requestId = headers['X-Request-Id']!
  try {
    const answer = await transport.request({
      method: 'POST',
      url: transport.resolveUrl(path),
      headers: { ...headers, Accept: type, 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      answer: 'stream',
      answerTimeout: 45_000,
      pauseTimeout: 600_000,
      signal,
    })
    if (answer.headers.get('Content-Type')?.includes(type)) return answer.body
    throw apiErrorFromStream(decodeJsonMap(await new Response(answer.body).text()), answer.status, requestId)
  } catch (failure) {
    if (!(failure instanceof TransportFailure)) throw failure
    const kind = failure.kind === 'CANCELLED' ? 'CANCELLED' : 'NETWORK'
    throw new ApiException(kind, 'اتصال برقرار نشد. دوباره تلاش کنید.', { requestId })
  }
}
