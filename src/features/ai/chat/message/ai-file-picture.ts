import type { ApiClient } from '#core/api/client.ts'
import { type HttpTransport, TransportFailure } from '#core/api/http/http-transport.ts'
import { asIs, readStringField } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { pictureSource } from '#core/api/pictures/svg-picture.ts'
import { apiClientProvider, httpTransportProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family } from '#core/state/providers.ts'

/** Where an uploaded or generated file can be had for a while: each answer names another address. */
export async function fetchFileUrl(api: ApiClient, fileId: string): Promise<string> {
  const { data } = await api.get(apiPath`/ai/files/${fileId}`, asIs)
  return readStringField(data, 'url')
}

/** The picture in such a file, for `<img src>`. It is kept for the session, as its address can't be. */
export const aiFilePictureProvider = family((fileId: string) =>
  userDataProvider(
    `aiFilePicture ${fileId}`,
    async (ref) => {
      const [api, transport] = [ref.watch(apiClientProvider), ref.watch(httpTransportProvider)]
      const source = await loadPicture(transport, await fetchFileUrl(api, fileId))
      ref.onDispose(() => URL.revokeObjectURL(source))
      return source
    },
    { keep: true },
  ),
)

async function loadPicture(transport: HttpTransport, url: string): Promise<string> {
  try {
    const { status, body } = await transport.request({ method: 'GET', url, headers: {}, answer: 'bytes' })
    if (status !== 200) throw new Error(`HTTP ${status}`)
    return await pictureSource(body)
  } catch (failure) {
    // Some hosts show their pictures but let no script read them.
    if (failure instanceof TransportFailure) return url
    throw failure
  }
}
