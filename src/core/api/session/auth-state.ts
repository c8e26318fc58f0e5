import type { JsonCache } from '#core/api/json-cache.ts'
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

export class AuthStateNotifier extends Notifier<AuthState> {
  #stopListening = () => {}

  constructor(
    private readonly tokens: TokenStore,
    private readonly cache: JsonCache,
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

  /** After the tokens of a new session have been stored. */
  async markSignedIn() {
    await this.#begin('signedIn')
    await this.cache.write(ownerKey, {})
  }

  /** Tells the server, which may not be reached, and forgets the session in any case. */
  async signOut({ allDevices = false } = {}) {
    const { epoch } = this.tokens
    await this.logOut({ allDevices }).catch(() => {})
    if (epoch !== this.tokens.epoch) return
    try {
      await this.tokens.clear()
    } finally {
      await this.signOutLocally()
    }
  }

  async signOutLocally() {
    await this.#begin('signedOut')
  }

  async #begin(state: AuthState) {
    const removal = this.cache.clearUserCache()
    batch(() => {
      this.sessions.incrementSessionCounter()
      this.state = state
    })
    await removal
  }

  async #readStoredSession() {
    const stored = await this.tokens.read()
    if (this.state !== 'unknown') return
    // A phone that has lost its tokens, or was turned off amid the sign-out, still has the user's copies.
    if (!stored && this.cache.read(ownerKey)) await this.signOutLocally()
    else this.state = stored ? 'signedIn' : 'signedOut'
  }
}
