/*
 * Sends a request with XMLHttpRequest, which reports how much of the body has gone out. The
 * watch's timer moves through three stages: sending, waiting for the answer, and pauses within it.
 * Success, failure and abort each end the watch before they settle the promise.
 */
import { type HttpAnswer, type HttpRequest, TransportFailure } from './http-transport.ts'
import { defaultAnswerTimeout, RequestWatch, sendTimeout } from './request-watch.ts'

export function sendWithXhr({
  method,
  url,
  headers,
  body,
  answer,
  answerTimeout = defaultAnswerTimeout,
  pauseTimeout = answerTimeout,
  onSendProgress,
  signal,
}: HttpRequest<'text' | 'bytes' | 'stream'>): Promise<HttpAnswer<string | Blob>> {
  return new Promise((resolve, reject) => {
    const watch = new RequestWatch(signal)
    const fail = (failure: unknown) => {
      watch.end()
      reject(failure)
    }
    // A signal that is already aborted fires no further event, so the listener below would never
    // run.
    if (watch.signal.aborted) return fail(watch.signal.reason)

    const request = new XMLHttpRequest()
    request.open(method, url)
    request.responseType = answer === 'bytes' ? 'blob' : 'text'
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)

    if (body !== undefined) {
      request.upload.onprogress = ({ loaded, total }) => {
        watch.expectWithin(sendTimeout)
        onSendProgress?.(loaded, total)
      }
      // With the body out, the allowance changes from sendTimeout to answerTimeout.
      request.upload.onload = () => watch.expectWithin(answerTimeout)
    }
    request.onprogress = () => watch.expectWithin(pauseTimeout)
    // Any status resolves, a 500 too; only a missing answer rejects.
    request.onload = () => {
      watch.end()
      resolve({ status: request.status, headers: readHeaders(request), body: request.response })
    }
    request.onerror = () => fail(new TransportFailure('NETWORK', 'connection failed'))
    watch.signal.addEventListener('abort', () => {
      request.abort()
      fail(watch.signal.reason)
    })

    watch.expectWithin(body === undefined ? answerTimeout : sendTimeout)
    request.send(body)
  })
}

function readHeaders(request: XMLHttpRequest): Headers {
  const headers = new Headers()
  for (const line of request.getAllResponseHeaders().split('\r\n')) {
    const colon = line.indexOf(':')
    // The list ends with a line break, so its last line is empty and has no colon. Headers trims
    // the space after the colon.
    if (colon > 0) headers.append(line.slice(0, colon), line.slice(colon + 1))
  }
  return headers
}
