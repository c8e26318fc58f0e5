import type { JsonMap } from '#core/api/json.ts'
import { TokenSet } from '#core/api/token-set.ts'
import { TokenStore } from '#core/api/token-store.ts'
import { BrowserSecureStore } from '#platform/secure-store.ts'

declare global {
  interface Window {
    keepTokens(tokens: JsonMap): Promise<void>
  }
}

window.keepTokens = (tokens) => new TokenStore(new BrowserSecureStore()).write(TokenSet.fromJson(tokens))
