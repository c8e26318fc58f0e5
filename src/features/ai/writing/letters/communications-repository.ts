import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { family, provider } from '#core/state/providers.ts'
import { thinkingTimeout } from '#features/ai/hub/thinking-timeout.ts'
import { Communication } from './communication.ts'

const pageSize = 30

/** The calls for kept letters and e-mails. */
class CommunicationsRepository {
  constructor(
    private readonly api: ApiClient,
    /** Where the tool's definition says that they are. */
    private readonly path: string,
  ) {}

  /** The latest ones first; `before` is the id of the last one that is known. */
  async listCommunications(tool: string, before?: string) {
    const query = { tool, limit: pageSize, ...(before !== undefined && { before }) }
    const { data } = await this.api.get(this.path, asIs, { query })
    const items = readMapList(data, 'communications').map(Communication.fromJson)
    return { items, hasMore: items.length >= pageSize }
  }

  async fetchCommunication(id: string): Promise<Communication> {
    const { data } = await this.api.get(this.#pathOf(id), asIs)
    return Communication.fromJson(readMadeRecord(data, 'communication'))
  }

  /** The text as it is after the edit; with the same version if there was nothing to change. */
  async patchCommunication(
    { id, version }: Communication,
    edit: JsonMap,
    signal?: AbortSignal,
  ): Promise<Communication> {
    const { data } = await this.api.patch(this.#pathOf(id), { base_version: version, ...edit }, asIs, {
      signal,
      ...(edit.op === 'spelling' && { answerTimeout: thinkingTimeout }),
    })
    return Communication.fromJson(readMadeRecord(data, 'communication'))
  }

  async deleteCommunication(id: string): Promise<void> {
    await this.api.delete(this.#pathOf(id), asIs)
  }

  async recordEvent(id: string, name: 'communication_copied' | 'communication_shared'): Promise<void> {
    await this.api.post(`${this.#pathOf(id)}/events`, asIs, { body: { name } })
  }

  #pathOf(id: string): string {
    return this.path + apiPath`/${id}`
  }
}

export const communicationsRepositoryProvider = family((path: string) =>
  provider('communicationsRepository', (ref) => new CommunicationsRepository(ref.watch(apiClientProvider), path)),
)
