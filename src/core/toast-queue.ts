import { Notifier } from './state/notifier.ts'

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

/** What the server has to say may be several sentences long. */
const displayTime = ({ tone, action, message }: Toast) =>
  Math.max(tone === 'danger' || action ? 5000 : 3000, message.length * 60)

/** Short notices, drawn by whoever watches. The first one shows, the others wait until it has gone. */
class ToastQueue extends Notifier<readonly Toast[]> {
  #nextId = 1
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor() {
    super([])
  }

  get current(): Toast | undefined {
    return this.state[0]
  }

  add(message: string, tone: ToastTone, action?: ToastAction) {
    // Without a host nothing would ever show it, and it would come up late.
    if (!this.isWatched) return
    this.hide()
    // Several calls that fail at once say the same.
    if (!action && this.state.some((waiting) => !waiting.isLeaving && waiting.message === message)) return
    this.state = [...this.state, { id: this.#nextId++, message, tone, action, isLeaving: false }]
    if (this.state.length === 1) this.#startTimer()
  }

  /** Also for whoever tries something again: the notice of the failure would stand over the success. */
  hide() {
    clearTimeout(this.#timer)
    const [current, ...waiting] = this.state
    if (current && !current.isLeaving) this.state = [{ ...current, isLeaving: true }, ...waiting]
  }

  /** Called when a notice has moved out. */
  remove(id: number) {
    if (this.current?.id !== id) return
    this.state = this.state.slice(1)
    this.#startTimer()
  }

  #startTimer() {
    clearTimeout(this.#timer)
    if (this.current) this.#timer = setTimeout(() => this.hide(), displayTime(this.current))
  }
}

export const toastQueue = new ToastQueue()
