import { readStringOrNull } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { newRequestId } from '#core/api/request-id.ts'
import type { Drafts } from '#core/drafts/drafts.ts'
import { batch } from '#core/state/cell.ts'
import { Notifier } from '#core/state/notifier.ts'
import type { TokenStore } from './token-store.ts'

/** Unknown until the stored tokens have been read. */
export type AuthState = 'unknown' | 'signedIn' | 'signedOut'

/** Counts sign-ins and sign-outs: what follows it starts afresh for each session. */
export class SessionCounter extends Notifier<number> {
  constructor() {
    super(0)
  }

  incrementSessionCounter() {
    this.state += 1
  }
}

/** Lies in the cache for as long as a signed-in user's copies do. */
export const ownerKey = 'me.signed_in'

/** Who was signed in when the application last ran. */
export const ownerOf = (cache: JsonCache) => readStringOrNull(cache.read(ownerKey) ?? {}, 'owner') ?? undefined

export class AuthStateNotifier extends Notifier<AuthState> {
  #stopListening = () => {}
  /** The user has asked for the end of the session. */
  #isLeaving = false

  constructor(
    private readonly tokens: TokenStore,
    private readonly cache: JsonCache,
    private readonly drafts: Drafts,
    private readonly sessions: SessionCounter,
    private readonly logOut: (options: { allDevices: boolean }) => Promise<unknown>,
  ) {
    super('unknown')
  }

  protected override onOpen() {
    this.#stopListening = this.tokens.changes.listen(() => this.signOutLocally())
    void this.#readStoredSession()
  }

  protected override onClose() {
    this.#stopListening()
  }

  /** After the tokens of a new session have been stored. `owner` is the user's number, the same at each sign-in. */
  async markSignedIn(owner = newRequestId()) {
    const removal = this.cache.clearUserCache()
    this.#takeOwner(owner)
    this.#begin('signedIn')
    await removal
  }

  /** Tells the server, which may not be reached, and forgets the session in any case. Gives whether the server has done it. */
  async signOut({ allDevices = false } = {}): Promise<boolean> {
    const { epoch } = this.tokens
    this.#isLeaving = true
    // Whoever closes the application while a slow server is being told has signed out all the same.
    void this.tokens.deleteStored().catch(() => {})
    try {
      const isDone = await this.logOut({ allDevices }).then(
        () => true,
        () => false,
      )
      if (epoch === this.tokens.epoch) await this.tokens.clear().finally(() => this.signOutLocally())
      return isDone
    } finally {
      this.#isLeaving = false
    }
  }

  async signOutLocally() {
    const removal = this.cache.clearUserCache()
    this.drafts.endSession({ isWanted: this.#isLeaving })
    this.#begin('signedOut')
    await removal
  }

  #begin(state: AuthState) {
    batch(() => {
      this.sessions.incrementSessionCounter()
      this.state = state
    })
  }

  #takeOwner(owner: string) {
    this.drafts.beginSession(owner)
    void this.cache.write(ownerKey, { owner })
  }

  async #readStoredSession() {
    const stored = await this.tokens.read()
    if (this.state !== 'unknown') return
    // A phone that has lost its tokens, or was turned off amid the sign-out, still has the user's copies.
    const owner = ownerOf(this.cache)
    if (!stored && owner) return this.signOutLocally()
    // Turned off amid the sign-in. What is typed from now on is still no guest's.
    if (stored && !owner) this.#takeOwner(newRequestId())
    this.state = stored ? 'signedIn' : 'signedOut'
  }
}
