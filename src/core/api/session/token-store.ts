import type { ApiException } from '#core/api/api-exception.ts'
import { Broadcast } from '#core/api/broadcast.ts'
import { tryParseDateTime } from '#core/api/json.ts'
import type { SecureStore } from '#platform/secure-store.ts'
import { readSecureValue } from './secure-value.ts'
import { TokenSet } from './token-set.ts'

const keys = { access: 'vl.access', refresh: 'vl.refresh', expiry: 'vl.access_expires', session: 'vl.session' }

/** Keeps the session's tokens, in memory and in the secure store. */
export class TokenStore {
  /** Told why the server has ended the session. */
  readonly changes = new Broadcast<ApiException>()
  #cached: TokenSet | null = null
  #isLoaded = false
  /** One for all calls that a start begins with. */
  #firstRead: Promise<TokenSet | null> | undefined
  #epoch = 0
  /** False from a sign-out on: only this run may still use them. */
  #isStored = true
  #lastAccess: Promise<unknown> = Promise.resolve()

  constructor(private readonly store: SecureStore) {}

  /**
   * Another number for each session. Whoever waits for an answer notes it first:
   * when it has changed meanwhile, the answer belongs to a session that is over.
   */
  get epoch(): number {
    return this.#epoch
  }

  async read(): Promise<TokenSet | null> {
    if (this.#isLoaded) return this.#cached
    const epoch = this.#epoch
    this.#firstRead ??= this.#inTurn(() => this.#load((key) => readSecureValue(this.store, key)))
    const stored = await this.#firstRead
    if (epoch !== this.#epoch) return null
    // A refresh may have written a newer set while this read was on its way.
    if (!this.#isLoaded) this.#keep(stored)
    return this.#cached
  }

  /** The tokens as another tab of the browser may have renewed them. */
  async readAgain(): Promise<TokenSet | null> {
    const epoch = this.#epoch
    // What can't be read now may be readable at the next start: nothing is deleted here.
    const stored = await this.#inTurn(() => this.#load((key) => this.store.read(key))).catch(() => null)
    if (epoch !== this.#epoch) return null
    if (stored && this.#cached && stored.isSuccessorOf(this.#cached)) this.#keep(stored)
    return this.#cached
  }

  /** Begins a session. */
  async write(tokens: TokenSet) {
    this.#epoch++
    this.#isStored = true
    await this.#save(tokens)
  }

  /** Replaces the tokens of the session of that epoch; does nothing once it is over. */
  async renew(tokens: TokenSet, epoch: number) {
    if (epoch === this.#epoch) await this.#save(tokens)
  }

  async clear() {
    this.#epoch++
    this.#keep(null)
    await this.deleteStored()
  }

  /** The next start finds none, while this run still needs them to take leave of the server. */
  async deleteStored() {
    this.#isStored = false
    await this.#inTurn(async () => {
      for (const key of Object.values(keys)) await this.store.delete(key)
    })
  }

  /** The server has ended the session of that epoch; does nothing when another has begun since. */
  async endSession(epoch: number, reason: ApiException) {
    if (epoch !== this.#epoch) return
    const removal = this.clear()
    this.changes.emit(reason)
    // Where they can't be deleted, tokens that the server refuses are left behind.
    await removal.catch(() => {})
  }

  #keep(tokens: TokenSet | null) {
    this.#cached = tokens
    this.#isLoaded = true
  }

  async #load(read: SecureStore['read']): Promise<TokenSet | null> {
    const [access, refresh, expiry, session] = await Promise.all(Object.values(keys).map(read))
    if (!access || !refresh || !expiry) return null
    return new TokenSet(access, refresh, tryParseDateTime(expiry) ?? new Date(0), session ?? '')
  }

  async #save(tokens: TokenSet) {
    this.#keep(tokens)
    if (!this.#isStored) return
    const stored = this.#inTurn(async () => {
      await this.store.write(keys.access, tokens.accessToken)
      await this.store.write(keys.refresh, tokens.refreshToken)
      await this.store.write(keys.expiry, tokens.accessExpiresAt.toISOString())
      await this.store.write(keys.session, tokens.sessionId)
    })
    // On a full disk the session lasts until the next start; no call fails for it.
    await stored.catch(() => {})
  }

  /** One after another: a sign-out amid the writes of a sign-in would leave half of its keys behind. */
  #inTurn<T>(access: () => Promise<T>): Promise<T> {
    const result = this.#lastAccess.then(access)
    this.#lastAccess = result.catch(() => {})
    return result
  }
}
