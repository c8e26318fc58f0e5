/** Runs a callback once input has been quiet for a while; whoever makes one cancels it when its page closes. */
export class Debouncer {
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(readonly delay = 350) {}

  run(callback: () => void) {
    this.cancel()
    this.#timer = setTimeout(callback, this.delay)
  }

  cancel() {
    clearTimeout(this.#timer)
  }
}
