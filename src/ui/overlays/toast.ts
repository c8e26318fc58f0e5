export type ToastTone = 'success' | 'warning' | 'danger' | 'info'

export interface ToastAction {
  readonly label: string
  readonly onPress: () => void
}

export interface Toast {
  readonly id: number
  readonly message: string
  readonly tone: ToastTone
  readonly action: ToastAction | undefined
  /** True while it moves out. */
  readonly isLeaving: boolean
}

const displayTime = (tone: ToastTone) => (tone === 'danger' ? 5000 : 3000)

/** The first one shows, the others wait until it has gone. */
class ToastQueue {
  #toasts: readonly Toast[] = []
  #nextId = 1
  #timer: ReturnType<typeof setTimeout> | undefined
  readonly #listeners = new Set<() => void>()

  get current(): Toast | undefined {
    return this.#toasts[0]
  }

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  add(message: string, tone: ToastTone, action: ToastAction | undefined) {
    // Without a host nothing would ever show it, and it would come up late.
    if (this.#listeners.size === 0) return
    this.hide()
    this.#set([...this.#toasts, { id: this.#nextId++, message, tone, action, isLeaving: false }])
    if (this.#toasts.length === 1) this.#startTimer()
  }

  hide() {
    clearTimeout(this.#timer)
    const [current, ...waiting] = this.#toasts
    if (current && !current.isLeaving) this.#set([{ ...current, isLeaving: true }, ...waiting])
  }

  /** Called when a notice has moved out. */
  remove(id: number) {
    if (this.current?.id !== id) return
    this.#set(this.#toasts.slice(1))
    this.#startTimer()
  }

  #startTimer() {
    clearTimeout(this.#timer)
    if (this.current) this.#timer = setTimeout(() => this.hide(), displayTime(this.current.tone))
  }

  #set(toasts: readonly Toast[]) {
    this.#toasts = toasts
    for (const listener of [...this.#listeners]) listener()
  }
}

export const toastQueue = new ToastQueue()

/** Shows a short notice at the bottom of the screen in place of the one that is there. */
export function showToast(message: string, tone: ToastTone = 'info', action?: ToastAction) {
  toastQueue.add(message, tone, action)
}

/** Shows the server's own words when there are any. */
export function showSuccessToast(text: string | null | undefined, fallback: string) {
  showToast(text || fallback, 'success')
}
