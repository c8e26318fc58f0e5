import { screenshots } from './screenshots.ts'

/** Keeps screenshots off while at least one secret shows. */
class SecureScreen {
  #shown = 0
  #isBlocked = false
  #isSettling = false

  acquire() {
    this.#shown++
    void this.#settle()
  }

  release() {
    this.#shown--
    void this.#settle()
  }

  /** One call after the other, each with what is wanted by then: calls that overtake each other could leave them on. */
  async #settle() {
    if (this.#isSettling) return
    this.#isSettling = true
    while (this.#isBlocked !== this.#shown > 0) {
      this.#isBlocked = this.#shown > 0
      await screenshots.setAllowed(!this.#isBlocked).catch(() => {})
    }
    this.#isSettling = false
  }
}

export const secureContent = new SecureScreen()
