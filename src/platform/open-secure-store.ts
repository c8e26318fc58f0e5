import { type PhonePlugins, phone } from './phone.ts'
import { BrowserSecureStore, type SecureStore } from './secure-store.ts'

type Entries = Readonly<Record<string, string>>

/** The phone keeps one encrypted text with all entries: to decrypt each by itself would hold up the start. */
class PhoneSecureStore implements SecureStore {
  #entries: Promise<Entries> | undefined

  constructor(private readonly security: PhonePlugins['Security']) {}

  async read(key: string) {
    return (await this.#read())[key] ?? null
  }

  write(key: string, value: string) {
    return this.#change((entries) => ({ ...entries, [key]: value }))
  }

  delete(key: string) {
    return this.#change(({ [key]: _, ...others }) => others)
  }

  async deleteAll() {
    this.#entries = undefined
    await this.security.deleteStore()
  }

  #read() {
    this.#entries ??= this.security.readStore().then(({ text }) => JSON.parse(text ?? '{}'))
    return this.#entries
  }

  /** The phone does what it is told in turn, so the latest text is the one that stays. */
  async #change(change: (entries: Entries) => Entries) {
    const changed = this.#read().then(change)
    this.#entries = changed
    await this.security.writeStore({ text: JSON.stringify(await changed) })
  }
}

export const openSecureStore = (): SecureStore =>
  phone ? new PhoneSecureStore(phone.Security) : new BrowserSecureStore()
