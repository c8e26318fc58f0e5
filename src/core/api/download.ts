import { safeExportFileName } from '#platform/save-file.ts'
import { apiErrorFromDownload, apiErrorFromTransport } from './api-errors.ts'
import { ApiException } from './api-exception.ts'
import type { ApiClient, RequestHeaders } from './client.ts'
import { type HttpRequest, type Query, queryEntries, TransportFailure } from './http/http-transport.ts'

const answerTimeout = 90_000

interface DownloadOptions {
  readonly query?: Query
  readonly signal?: AbortSignal
}

interface DownloadedFile {
  readonly content: Blob
  readonly headers: Headers
}

/** A file of the API, by its path or an address from an answer: never an empty one or the sign-in page of a network. */
export async function downloadFile(
  api: ApiClient,
  address: string,
  { query, signal }: DownloadOptions = {},
): Promise<DownloadedFile> {
  const url = resolveFileUrl(api, address, query)
  const isOwnOrigin = new URL(url).origin === new URL(api.transport.resolveUrl('/')).origin
  const request = (headers: RequestHeaders) => requestFile(api, { url, headers, signal })
  // Any other host must learn neither the session nor the device.
  return isOwnOrigin ? api.exchange(request) : request({})
}

const exportTypes = new Map([
  ['pdf', 'application/pdf'],
  ['docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['pptx', 'application/vnd.openxmlformats-officedocument.presentationml.presentation'],
  ['md', 'text/markdown'],
  ['txt', 'text/plain'],
])

/** A finished export, ready to be saved or shared: named as the server says, or else `name`. `format` is its ending. */
export async function downloadExport(
  api: ApiClient,
  address: string,
  { name, format, ...options }: DownloadOptions & { name: string; format: string },
): Promise<File> {
  const { content, headers } = await downloadFile(api, address, options)
  const sentName = fileNameFromContentDisposition(headers.get('Content-Disposition'))
  const type = exportTypes.get(format) ?? 'application/octet-stream'
  return new File([content], safeExportFileName(sentName ?? name, format), { type })
}

async function requestFile(
  api: ApiClient,
  { headers, ...request }: Pick<HttpRequest<'bytes'>, 'url' | 'headers' | 'signal'>,
): Promise<DownloadedFile> {
  const requestId = headers['X-Request-Id'] ?? ''
  try {
    const answer = await api.transport.request({ ...request, method: 'GET', headers, answer: 'bytes', answerTimeout })
    if (answer.status !== 200 && answer.status !== 206) throw await apiErrorFromDownload(answer.body, answer.status)
    const isPage = answer.headers.get('Content-Type')?.startsWith('text/html')
    if (isPage || answer.body.size === 0) throw notReceived(requestId)
    return { content: answer.body, headers: answer.headers }
  } catch (failure) {
    if (!(failure instanceof TransportFailure)) throw failure
    throw failure.kind === 'CANCELLED' ? apiErrorFromTransport(failure, requestId) : notReceived(requestId)
  }
}

const notReceived = (requestId: string) =>
  new ApiException('NETWORK', 'دریافت فایل انجام نشد. اتصال اینترنت را بررسی کنید.', { requestId })

/** Answers name files by a full address, by a path from the host's root, or by an API path. */
function resolveFileUrl(api: ApiClient, address: string, query: Query = {}): string {
  const base = new URL(api.transport.resolveUrl('/'))
  const isAbsolute = /^https?:/i.test(address)
  const url = new URL(
    isAbsolute || address.startsWith(base.pathname) ? address : api.transport.resolveUrl(address),
    base,
  )
  for (const [name, value] of queryEntries(query)) url.searchParams.set(name, value)
  return url.href
}

/** The name that the server gives to a file, if any. */
export function fileNameFromContentDisposition(header: string | null): string | null {
  const encoded = /filename\*\s*=\s*UTF-8''([^;]+)/i.exec(header ?? '')?.[1]
  const plain = /filename\s*=\s*"?([^";]*)/i.exec(header ?? '')?.[1]
  return decodeName(encoded)?.trim() || plain?.trim() || null
}

function decodeName(encoded: string | undefined): string | undefined {
  try {
    return encoded && decodeURIComponent(encoded)
  } catch {
    return undefined
  }
}
