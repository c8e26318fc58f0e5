/*
 * Translates between the games API and the types that the pages use. Reads fetch JSON and pass it
 * to a `fromJson`, either inside the client's call or on the raw data after it. The three calls
 * that create orders differ in path and body only and meet in `#order`, which sends the caller's
 * idempotency key and takes the id out of the answer. The class holds no state besides the client,
 * so calls need no particular order.
 */
import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapField, readMapList, readStringField } from '#core/api/json.ts'
import { requireData, requireMap } from '#core/api/json-strict.ts'
import { apiPath } from '#core/api/paths.ts'
import { PsGame } from './playstation/ps-game.ts'
import { PsCatalogue, PsGameSummary, type PsGamesPage } from './playstation/ps-game-summary.ts'
import { SteamGame } from './steam/steam-game.ts'
import { SteamHome } from './steam/steam-home.ts'
import { SteamSearchHit } from './steam/steam-search-hit.ts'
import { SteamLoginCheck, SteamWallet } from './steam/steam-wallet.ts'

interface PsGamesQuery {
  page?: number
  /** What to search for. */
  q?: string
  /** "PS4" or "PS5". */
  platform?: string | null
  capacity?: string | null
}

// Orders as the server wants them.

interface PsGameOrder extends JsonMap {
  edition: string
  platform: string
  capacity?: string
  /**
   * The type admits no other value, so an order can't be put together without it.
   */
  accept_terms: true
}

interface SteamGameOrder extends JsonMap {
  offer: string
  quantity: number
  /** By which the buyer's account takes gifts. */
  invite_url?: string
}

interface SteamWalletOrder extends JsonMap {
  steam_login: string
  amount: string
  currency: string
}

/** PlayStation games, Steam games and credit for Steam. Calls that order answer the new order's id. */
export class GamesRepository {
  constructor(private readonly api: ApiClient) {}

  /**
   * Without arguments this asks for the first page with no filters.
   */
  async fetchPlayStationGames({ page = 1, q, platform, capacity }: PsGamesQuery = {}): Promise<PsGamesPage> {
    // An empty search text becomes undefined, the same as one that was never given.
    const query = { page, q: q || undefined, platform, capacity }
    const { data, meta, hasMore } = await this.api.get('/games/playstation', asIs, { query })
    const items = readMapList(data, 'games').map(PsGameSummary.fromJson)
    // Fields of `data` win over fields of `meta` with the same name, because they are spread last.
    // `page` is the number that was asked for, not one read from the answer.
    return { items, hasMore, page, catalogue: PsCatalogue.fromJson({ ...meta, ...data }, items) }
  }

  async fetchPlayStationGame(slug: string): Promise<PsGame> {
    const { data } = await this.api.get(apiPath`/games/playstation/games/${slug}`, asIs)
    return PsGame.fromJson(requireMap(data, 'game'))
  }

  /**
   * The caller owns the key: it has to be the same when the same order is sent again, and a new
   * one for a new order.
   */
  createPlayStationGameOrder(slug: string, order: PsGameOrder, idempotencyKey: string): Promise<string> {
    return this.#order(apiPath`/games/playstation/games/${slug}/orders`, order, idempotencyKey)
  }

  async fetchSteamHome(): Promise<SteamHome> {
    // Parsing happens inside the call here, where `requireData` sees the data before `fromJson`
    // does.
    return (await this.api.get('/games/steam', (data) => SteamHome.fromJson(requireData(data)))).data
  }

  async fetchSteamGame(slug: string): Promise<SteamGame> {
    const { data } = await this.api.get(apiPath`/games/steam/games/${slug}`, asIs)
    return SteamGame.fromJson(requireMap(data, 'game'))
  }

  createSteamGameOrder(slug: string, order: SteamGameOrder, idempotencyKey: string): Promise<string> {
    return this.#order(apiPath`/games/steam/games/${slug}/orders`, order, idempotencyKey)
  }

  async searchSteam(q: string): Promise<SteamSearchHit[]> {
    const { data } = await this.api.get('/games/steam/search', asIs, { query: { q } })
    return readMapList(data, 'items').map(SteamSearchHit.fromJson)
  }

  /** Has the shop make a page for a game that Steam sells, and answers its slug. */
  async resolveSteamApp(appId: number): Promise<string> {
    // A POST, since this may create a page on the server and doesn't just look one up.
    const { data } = await this.api.post(apiPath`/games/steam/apps/${appId}`, asIs)
    return readNeeded(data, 'slug')
  }

  async fetchSteamWallet(): Promise<SteamWallet> {
    return (await this.api.get('/games/steam/wallet', (data) => SteamWallet.fromJson(requireData(data)))).data
  }

  async checkSteamLogin(login: string): Promise<SteamLoginCheck> {
    const body = { steam_login: login }
    return (await this.api.post('/games/steam/wallet/check', SteamLoginCheck.fromJson, { body })).data
  }

  /** The price in tomans. */
  async quoteSteamWallet(amount: string, currency: string): Promise<string> {
    const { data } = await this.api.get('/games/steam/wallet/quote', asIs, { query: { amount, currency } })
    // Stays text, as the other amounts here do, so no digits are lost to number conversion.
    return readNeeded(data, 'toman')
  }

  createSteamWalletOrder(order: SteamWalletOrder, idempotencyKey: string): Promise<string> {
    return this.#order('/games/steam/wallet/orders', order, idempotencyKey)
  }

  async #order(path: string, body: JsonMap, idempotencyKey: string): Promise<string> {
    const { data } = await this.api.post(path, asIs, { body, idempotencyKey })
    // From an answer with { order: { id: "81" } } this gives "81". Without an id it throws,
    // although the request itself went through.
    return readNeeded(readMapField(data, 'order'), 'id')
  }
}

/** An answer without what was asked for is a failure. */
function readNeeded(data: JsonMap, key: string): string {
  const text = readStringField(data, key)
  // Empty text counts as missing, so callers of this function never get an empty slug, price or
  // id.
  if (text === '') throw new ApiException('UNKNOWN', '')
  return text
}
