import type { ApiClient } from '#core/api/client.ts'
import { downloadExport } from '#core/api/download.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { WrittenDocument } from './written-document.ts'

export type ExportFormat = 'docx' | 'markdown'

/** The researches and articles that the server keeps. */
class WritingRepository {
  constructor(private readonly api: ApiClient) {}

  async listDocuments(tool: string, page: number): Promise<PagedResult<WrittenDocument>> {
    const { data, hasMore } = await this.api.get('/ai/writing', asIs, { query: { tool, page } })
    return { items: readMapList(data, 'documents').map(WrittenDocument.fromJson), hasMore, page }
  }

  async fetchDocument(id: string): Promise<WrittenDocument> {
    const { data } = await this.api.get(apiPath`/ai/writing/${id}`, asIs)
    return readDocument(data)
  }

  /** Refused with the code "conflict" when the document has another version by now. */
  async patchDocument({ id, version }: WrittenDocument, op: string, fields: JsonMap): Promise<WrittenDocument> {
    const body = { op, base_version: version, ...fields }
    const { data } = await this.api.patch(apiPath`/ai/writing/${id}`, body, asIs)
    return readDocument(data)
  }

  async deleteDocument(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/writing/${id}`, asIs)
  }

  exportDocument(id: string, format: ExportFormat, signal: AbortSignal): Promise<File> {
    return downloadExport(this.api, apiPath`/ai/writing/${id}/export`, {
      signal,
      query: { format },
      name: 'document',
      format: format === 'markdown' ? 'md' : format,
    })
  }
}

const readDocument = (data: JsonMap) => WrittenDocument.fromJson(readMadeRecord(data, 'document'))

export const writingRepositoryProvider = provider(
  'writingRepository',
  (ref) => new WritingRepository(ref.watch(apiClientProvider)),
)
