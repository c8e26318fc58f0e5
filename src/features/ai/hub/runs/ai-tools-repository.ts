import type { ApiClient } from '#core/api/client.ts'
import { type EventStreamReader, eventStreamReaderProvider } from '#core/api/event-stream.ts'
import { asIs, type JsonMap, readMapField, readMapList, readMapOrNull, readStringField } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { provider } from '#core/state/providers.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { AiAudioUpload, AiDocument } from './ai-document.ts'
import { AiToolRun } from './ai-tool-run.ts'

interface CallOptions {
  readonly signal?: AbortSignal
}

const catalogueKey = 'ai.tools'
const readCatalogue = (data: JsonMap) => readMapList(data, 'tools').map(AiToolDefinition.fromJson)

const runAnswerTimeout = 180_000

/** The calls that all AI tools share. */
export class AiToolsRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly events: EventStreamReader,
    private readonly cache: JsonCache,
  ) {}

  async fetchAiToolCatalogue(): Promise<AiToolDefinition[]> {
    const fetch = () => this.api.get('/ai/tools', asIs)
    return this.cache.load(catalogueKey, { fetch, read: ({ data }) => readCatalogue(data), coversFailure: () => false })
  }

  /** The tools as they were offered last: for lists until the server has answered. */
  readStoredCatalogue(): AiToolDefinition[] | undefined {
    const stored = this.cache.read(catalogueKey)
    return stored ? readCatalogue(stored) : undefined
  }

  async fetchAiToolDefinition(slug: string): Promise<AiToolDefinition> {
    const { data } = await this.api.get(apiPath`/ai/tools/${slug}`, asIs)
    return AiToolDefinition.fromJson(readMadeRecord(data, 'tool', 'slug'))
  }

  /** The body carries its idempotency key. */
  async postAiToolRun(tool: string, body: JsonMap): Promise<AiToolRun> {
    const options = { body, answerTimeout: runAnswerTimeout }
    const { data } = await this.api.post(apiPath`/ai/tools/${tool}/runs`, asIs, options)
    return AiToolRun.fromJson(readMadeRecord(data, 'run', 'run_id'))
  }

  /** The run as events, its text as it grows. */
  streamAiToolRun(tool: string, input: JsonMap, options: { signal: AbortSignal }) {
    return this.events.post(apiPath`/ai/tools/${tool}/runs`, { ...input, stream: true }, options)
  }

  async fetchAiToolRun(runId: string, options: CallOptions = {}): Promise<AiToolRun> {
    const { data } = await this.api.get(apiPath`/ai/tools/runs/${runId}`, asIs, options)
    return AiToolRun.fromJson(readMadeRecord(data, 'run', 'run_id'))
  }

  /**
   * Ends the run of a request whose answer got lost, also where that only arrives later. Gives it if it had finished before,
   * and so is paid for. Not every server knows this call.
   */
  async callOffRequest(key: string): Promise<AiToolRun | null> {
    const { data } = await this.api.post('/ai/tools/runs/call-off', asIs, { body: { idempotency_key: key } })
    const run = readMapOrNull(data, 'run')
    return run && AiToolRun.fromJson(run)
  }

  async sendRunFeedback(runId: string, vote: 'up' | 'down', reason?: string): Promise<void> {
    const body = { vote, ...(reason !== undefined && { reason }) }
    await this.api.post(apiPath`/ai/tools/runs/${runId}/feedback`, asIs, { body })
  }

  /** Gives the id of the conversation that goes on from the result. */
  async continueRunInChat(runId: string): Promise<string> {
    const { data } = await this.api.post(apiPath`/ai/tools/runs/${runId}/continue`, asIs)
    return readStringField(readMadeRecord({ data }, 'data', 'conversation_id'), 'conversation_id')
  }

  /** Ends a run that still goes on. One that has finished just then is paid for: the server refuses, where it knows of this. */
  async callOffRun(runId: string): Promise<void> {
    await this.api.send('DELETE', apiPath`/ai/tools/runs/${runId}`, asIs, { query: { unfinished: 'true' } })
  }

  async deleteAiToolRun(runId: string): Promise<void> {
    await this.api.delete(apiPath`/ai/tools/runs/${runId}`, asIs)
  }

  async uploadAiDocument(file: File, { tool, signal }: CallOptions & { tool?: string } = {}): Promise<AiDocument> {
    const { data } = await this.api.post('/ai/documents', asIs, { body: await formOf(file, { tool }), signal })
    return AiDocument.fromJson(readMapField(data, 'document'))
  }

  async fetchAiDocument(documentId: string, options: CallOptions = {}): Promise<AiDocument> {
    const { data } = await this.api.get(apiPath`/ai/documents/${documentId}`, asIs, options)
    return AiDocument.fromJson(readMadeRecord(data, 'document'))
  }

  /** `uploadPath` comes with the tool's audio settings, `sourceType` is the kind of the audio input. */
  async uploadAiAudio(
    file: File,
    { uploadPath, sourceType, signal }: CallOptions & { uploadPath: string; sourceType: string },
  ): Promise<AiAudioUpload> {
    const { data } = await this.api.post(uploadPath, asIs, {
      body: await formOf(file, { source_type: sourceType }),
      signal,
    })
    return AiAudioUpload.fromJson(readMadeRecord(data, 'audio'))
  }
}

/** Each upload has a key of its own: the same file sent again is another document. */
async function formOf(file: File, fields: Readonly<Record<string, string | undefined>>): Promise<FormData> {
  const form = new FormData()
  form.append('idempotency_key', newRequestId())
  for (const [name, value] of Object.entries(fields)) if (value !== undefined) form.append(name, value)
  await appendFilesField(form, 'file', [file])
  return form
}

export const aiToolsRepositoryProvider = provider(
  'aiToolsRepository',
  (ref) =>
    new AiToolsRepository(
      ref.watch(apiClientProvider),
      ref.watch(eventStreamReaderProvider),
      ref.watch(jsonCacheProvider),
    ),
)
