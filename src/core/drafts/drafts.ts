import { newRequestId } from '#core/api/request-id.ts'
import type { Preferences } from '#platform/preferences.ts'

const prefix = 'vl.draft.'
const guest = ''

interface Session {
  owner: string
}

export interface DraftOptions {
  /** Never on the disk: for codes, passwords and whatever else can be used by who reads it. */
  readonly isSecret?: boolean
}

interface KeptOptions extends DraftOptions {
  readonly files?: readonly File[] | undefined
}

/** One place where users type, such as "support/new", as the user sees it for whom it was opened. */
export interface DraftPlace {
  readonly text: string | undefined
  /** What the text names. Too large for the disk, so a restart ends them. */
  readonly files: readonly File[]
  /** Without a text the draft is over. */
  keep(text: string | undefined, files?: readonly File[]): void
}

/**
 * What users have typed and not yet sent. It outlives the page, a restart and a session that the server ends, but only
 * for them: whoever signs in next finds nothing. What a guest has typed goes along into the sign-in, and stands before
 * what that user had typed there earlier.
 */
export class Drafts {
  readonly #secrets = new Map<string, string>()
  readonly #files = new Map<string, readonly File[]>()
  #session: Session
  /** The user whose session the server has ended, until somebody signs in. */
  #awaited: string | undefined

  constructor(
    private readonly preferences: Preferences,
    owner = guest,
  ) {
    this.#session = { owner }
  }

  /** For a page that opens. Whatever it writes later belongs to the user of now, also while that user is leaving. */
  open(place: string, { isSecret = false }: DraftOptions = {}): DraftPlace {
    const session = this.#session
    const isGone = () => session.owner !== this.#session.owner && session.owner !== this.#awaited
    const key = () => keyOf(session.owner, place)
    const read = () => (isGone() ? undefined : this.#read(key()))
    const filesOf = () => (isGone() ? undefined : this.#files.get(key())) ?? []
    return {
      get text() {
        return read()
      },
      get files() {
        return filesOf()
      },
      keep: (text, files) => {
        if (!isGone()) this.#write(key(), text, { isSecret, files })
      },
    }
  }

  /** Before any page hears of it. Without an owner nobody gets the drafts later. */
  beginSession(owner = newRequestId()) {
    if (this.#session.owner !== guest) this.endSession({ isWanted: false })
    this.#awaited = undefined
    for (const key of this.#keys()) {
      const [of, place] = partsOf(key)
      if (of === owner) continue
      if (of === guest) {
        const [text, earlier] = [this.#read(key), this.#read(keyOf(owner, place))]
        const isTaken = earlier !== undefined && earlier !== text
        const kept = { isSecret: this.#secrets.has(key), files: this.#files.get(key) }
        this.#write(keyOf(owner, isTaken ? placeBefore(place) : place), text, kept)
      }
      this.#write(key, undefined)
    }
    this.#session.owner = owner
  }

  /** Before any page hears of it. `isWanted`: the user has signed out and leaves nothing behind. */
  endSession({ isWanted }: { isWanted: boolean }) {
    const { owner } = this.#session
    if (owner === guest) return
    if (isWanted) for (const key of this.#keys()) if (partsOf(key)[0] === owner) this.#write(key, undefined)
    this.#awaited = isWanted ? undefined : owner
    this.#session = { owner: guest }
  }

  #keys(): string[] {
    return [...this.#secrets.keys(), ...this.preferences.keys().filter((key) => key.startsWith(prefix))]
  }

  #read(key: string): string | undefined {
    return this.#secrets.get(key) ?? this.preferences.get(key) ?? undefined
  }

  #write(key: string, text: string | undefined, { isSecret = false, files = [] }: KeptOptions = {}) {
    this.#secrets.delete(key)
    this.#files.delete(key)
    if (text !== undefined && files.length > 0) this.#files.set(key, files)
    if (text !== undefined && isSecret) this.#secrets.set(key, text)
    if (text !== undefined && !isSecret) void this.preferences.set(key, text)
    else void this.preferences.remove(key)
  }
}

/** Where a text lies that comes before the usual one of a place, which is there again once that is over. */
export const placeBefore = (place: string) => (place.endsWith('+') ? place : `${place}+`)

const keyOf = (owner: string, place: string) => `${prefix}${owner}/${place}`

function partsOf(key: string): [owner: string, place: string] {
  const end = key.indexOf('/')
  return [key.slice(prefix.length, end), key.slice(end + 1)]
}
