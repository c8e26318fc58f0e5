import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { downloadExport } from '#core/api/download.ts'
import { asIs, type JsonMap, readMapField, readMapList, readStringField } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { Presentation } from './presentation.ts'

/** The presentations that the server keeps. */
class PresentationRepository {
  constructor(private readonly api: ApiClient) {}

  async listPresentations(page: number): Promise<PagedResult<Presentation>> {
    const { data, hasMore } = await this.api.get('/ai/presentations', asIs, { query: { page } })
    return { items: readMapList(data, 'presentations').map(Presentation.fromJson), hasMore, page }
  }

  async fetchPresentation(id: string): Promise<Presentation> {
    const { data } = await this.api.get(apiPath`/ai/presentations/${id}`, asIs)
    return readPresentation(data)
  }

  /** Refused with the code "conflict" when the presentation has another version by now. */
  async patchPresentation({ id, version }: Presentation, op: string, fields: JsonMap): Promise<Presentation> {
    const body = { op, base_version: version, ...fields }
    const { data } = await this.api.patch(apiPath`/ai/presentations/${id}`, body, asIs)
    return readPresentation(data)
  }

  async deletePresentation(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/presentations/${id}`, asIs)
  }

  /** As a PowerPoint file, which the server has finished when it answers. */
  async exportPresentation(id: string, signal: AbortSignal): Promise<File> {
    const { data } = await this.api.post(apiPath`/ai/presentations/${id}/exports`, asIs, {
      signal,
      body: { format: 'pptx' },
    })
    const made = readMapField(data, 'export')
    const address = readStringField(made, 'download_path')
    // Nothing but this API has the file, whatever an answer says.
    if (!address.startsWith('/api/')) {
      throw new ApiException('NETWORK', 'دریافت فایل انجام نشد؛ دوباره تلاش کنید.')
    }
    const name = readStringField(made, 'filename') || 'presentation'
    return downloadExport(this.api, address, { signal, name, format: 'pptx' })
  }
}

const readPresentation = (data: JsonMap) => Presentation.fromJson(readMadeRecord(data, 'presentation'))

export const presentationRepositoryProvider = provider(
  'presentationRepository',
  (ref) => new PresentationRepository(ref.watch(apiClientProvider)),
)
