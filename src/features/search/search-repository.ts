import type { ApiClient } from '#core/api/client.ts'
import { SearchResults } from './search-results.ts'

export class SearchRepository {
  constructor(private readonly api: ApiClient) {}

  /** An empty text asks for what most people look for. */
  async suggest(text: string, signal: AbortSignal): Promise<SearchResults> {
    const answer = await this.api.get('/search/suggest', SearchResults.fromJson, { query: { q: text }, signal })
    return answer.data
  }
}
