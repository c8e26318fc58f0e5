import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import { provider } from '#core/state/providers.ts'
import { ProductContent } from './product-content.ts'

/** Something that the shop sells and that can be written about. */
export type ProductSearchItem = ReturnType<typeof ProductSearchItem.fromJson>

const ProductSearchItem = {
  fromJson: (json: JsonMap) => ({
    /** With its kind: "catalog:…", "vps:…" or "number:…". */
    ref: readStringField(json, 'ref'),
    name: readStringField(json, 'name'),
    typeLabel: readStringField(json, 'type_label'),
  }),
}

/** The calls for product descriptions, and for the goods that they can be about. */
class ProductContentsRepository {
  constructor(private readonly api: ApiClient) {}

  async list(): Promise<ProductContent[]> {
    const { data } = await this.api.get('/ai/product-contents', asIs)
    return readMapList(data, 'contents').map(ProductContent.fromJson)
  }

  /** What is asked for most without a query. */
  async searchProducts(text: string): Promise<ProductSearchItem[]> {
    const q = text.trim()
    const { data } = await this.api.get('/ai/product-contents/products', asIs, { query: q ? { q } : {} })
    return readMapList(data, 'products').map(ProductSearchItem.fromJson)
  }

  async fetch(id: string): Promise<ProductContent> {
    const { data } = await this.api.get(apiPath`/ai/product-contents/${id}`, asIs)
    return ProductContent.fromJson(readMadeRecord(data, 'content'))
  }

  /** Refused with the code "conflict" when the description has another version by now. */
  async patch({ id, version }: ProductContent, operation: JsonMap): Promise<ProductContent> {
    const body = { base_version: version, ...operation }
    const { data } = await this.api.patch(apiPath`/ai/product-contents/${id}`, body, asIs)
    return ProductContent.fromJson(readMadeRecord(data, 'content'))
  }

  async delete(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/product-contents/${id}`, asIs)
  }

  /** Nobody waits for it, and nothing is lost where it fails. */
  async recordEvent(id: string, name: 'content_copied' | 'content_shared' | 'ad_copy_from_product'): Promise<void> {
    await this.api.post(apiPath`/ai/product-contents/${id}/events`, asIs, { body: { name } }).catch(unlessRefused)
  }
}

export const productContentsRepositoryProvider = provider(
  'productContentsRepository',
  (ref) => new ProductContentsRepository(ref.watch(apiClientProvider)),
)
