import { type NotchNavGeometry, notchNavGeometry } from './notch-geometry.ts'

const stiffness = 330
const damping = 0.86 * 2 * Math.sqrt(stiffness)

/** A value that a damped spring pulls to its target. */
class Spring {
  value = 0
  velocity = 0
  target = 0

  constructor(
    readonly nearEnough: number,
    readonly slowEnough: number,
  ) {}

  advance(seconds: number) {
    this.velocity += ((this.target - this.value) * stiffness - damping * this.velocity) * seconds
    this.value += this.velocity * seconds
  }

  get isSettled() {
    return Math.abs(this.target - this.value) < this.nearEnough && Math.abs(this.velocity) < this.slowEnough
  }

  settle(target = this.target) {
    this.target = target
    this.value = target
    this.velocity = 0
  }
}

export interface NotchFrame {
  readonly geometry: NotchNavGeometry
  readonly centre: number
  readonly velocity: number
  readonly visibility: number
}

interface NotchNavBarOptions {
  itemCount: number
  isRightToLeft: boolean
  /** Draws one frame: called on every change, outside React. */
  draw: (frame: NotchFrame) => void
  isMotionReduced: () => boolean
  requestFrame?: (callback: (time: number) => void) => number
  cancelFrame?: (id: number) => void
}

/** Where the notch of the bottom bar stands and how it glides to another tab. -1 selects no tab. */
export class NotchNavBarState {
  selectedIndex = -1
  #geometry: NotchNavGeometry | undefined
  readonly #centre = new Spring(0.3, 4)
  readonly #visibility = new Spring(0.002, 0.02)
  readonly #options: Required<NotchNavBarOptions>
  #frameRequest: number | undefined
  #lastTick: number | undefined

  constructor(options: NotchNavBarOptions) {
    this.#options = {
      requestFrame: (callback) => requestAnimationFrame(callback),
      cancelFrame: (id) => cancelAnimationFrame(id),
      ...options,
    }
  }

  itemCentreX(index: number): number {
    return this.#geometry?.itemCentres[index] ?? (this.#geometry?.width ?? 0) / 2
  }

  /** Takes the bar's measured width; a new one puts the notch in its place at once. */
  syncGeometry(width: number) {
    if (this.#geometry?.width === width) return
    this.#geometry = notchNavGeometry(this.#options.itemCount, this.#options.isRightToLeft, width)
    this.#centre.target = this.itemCentreX(this.selectedIndex)
    this.#visibility.target = this.selectedIndex < 0 ? 0 : 1
    this.#settle()
  }

  moveNotchTo(index: number) {
    this.selectedIndex = index
    if (!this.#geometry) return
    this.#visibility.target = index < 0 ? 0 : 1
    this.#centre.target = index < 0 ? this.#centre.value : this.itemCentreX(index)
    // A hidden notch appears in its place instead of sliding there.
    if (index >= 0 && this.#visibility.value < 0.05) this.#centre.settle()
    if (this.#options.isMotionReduced()) this.#settle()
    else if (this.#frameRequest === undefined) this.#requestTick()
  }

  dispose() {
    this.#stop()
  }

  #requestTick() {
    this.#frameRequest = this.#options.requestFrame(this.#tick)
  }

  readonly #tick = (time: number) => {
    const elapsed = this.#lastTick === undefined ? 1 / 60 : (time - this.#lastTick) / 1000
    this.#lastTick = time
    const seconds = Math.min(elapsed, 0.032)
    this.#centre.advance(seconds)
    this.#visibility.advance(seconds)
    if (this.#centre.isSettled && this.#visibility.isSettled) return this.#settle()
    this.#draw()
    this.#requestTick()
  }

  #settle() {
    this.#stop()
    this.#centre.settle()
    this.#visibility.settle()
    this.#draw()
  }

  #stop() {
    if (this.#frameRequest !== undefined) this.#options.cancelFrame(this.#frameRequest)
    this.#frameRequest = undefined
    this.#lastTick = undefined
  }

  #draw() {
    if (!this.#geometry) return
    this.#options.draw({
      geometry: this.#geometry,
      centre: this.#centre.value,
      velocity: this.#centre.velocity,
      visibility: this.#visibility.value,
    })
  }
}
