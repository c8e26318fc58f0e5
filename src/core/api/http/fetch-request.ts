/*
 * Sends a request with fetch and gives its answer as text, a blob or a running stream. All three
 * are read through watchStream, so silence or cancelling ends a text download just as it ends a
 * stream. The watch's signal aborts the fetch, and its reason comes back as the failure.
 */
import { type HttpAnswer, type HttpRequest, TransportFailure } from './http-transport.ts'
import { defaultAnswerTimeout, RequestWatch } from './request-watch.ts'

type Bytes = Uint8Array<ArrayBuffer>

export async function sendWithFetch({
  method,
  url,
  headers,
  body,
  answer,
  answerTimeout = defaultAnswerTimeout,
  pauseTimeout = answerTimeout,
  signal,
  keepalive,
}: HttpRequest<'text' | 'bytes' | 'stream'>): Promise<HttpAnswer<string | Blob | ReadableStream<Bytes>>> {
  const watch = new RequestWatch(signal)
  try {
    watch.expectWithin(answerTimeout)
    const response = await fetch(url, { method, headers, body, signal: watch.signal, keepalive, cache: 'no-store' })
    const stream = watchStream(response.body, watch, pauseTimeout)
    // The headers go along so that the blob gets its type from Content-Type.
    const read = new Response(stream, { headers: response.headers })
    return {
      status: response.status,
      headers: response.headers,
      body: answer === 'stream' ? stream : answer === 'bytes' ? await read.blob() : await read.text(),
    }
  } catch (failure) {
    watch.end()
    throw failure instanceof TransportFailure ? failure : new TransportFailure('NETWORK', String(failure))
  }
}

/** The same bytes; each one received allows for another silence. */
function watchStream(source: ReadableStream<Bytes> | null, watch: RequestWatch, silence: number) {
  // An answer without a body, such as a 204, reads as an empty stream.
  const reader = (source ?? new Blob().stream()).getReader()
  return new ReadableStream<Bytes>({
    async pull(controller) {
      watch.expectWithin(silence)
      try {
        const { done, value } = await reader.read()
        // Returning here skips the end of the watch, which must last until the body closes or
        // fails.
        if (!done) return controller.enqueue(value)
        controller.close()
      } catch (failure) {
        controller.error(failure)
      }
      watch.end()
    },
    cancel(reason) {
      watch.end()
      return reader.cancel(reason)
    },
  })
}
