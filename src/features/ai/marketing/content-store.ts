import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'

/** The calls for posts and ads, which the server keeps in one store; `read` makes a record of what it sends. */
export class ContentStore<Content extends { readonly id: string; readonly version: number }> {
  constructor(
    protected readonly api: ApiClient,
    private readonly read: (json: JsonMap) => Content,
  ) {}

  /** All that the tool has made, in the server's order. */
  async list(tool: string): Promise<Content[]> {
    const { data } = await this.api.get('/ai/social-content', asIs, { query: { tool } })
    return readMapList(data, 'contents').map(this.read)
  }

  async fetch(id: string): Promise<Content> {
    const { data } = await this.api.get(apiPath`/ai/social-content/${id}`, asIs)
    return this.read(readMadeRecord(data, 'content'))
  }

  /** Refused with the code "conflict" when the content has another version by now. */
  async patch({ id, version }: Content, op: string, fields: JsonMap): Promise<Content> {
    const body = { op, base_version: version, ...fields }
    const { data } = await this.api.patch(apiPath`/ai/social-content/${id}`, body, asIs)
    return this.read(readMadeRecord(data, 'content'))
  }

  async delete(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/social-content/${id}`, asIs)
  }
}
