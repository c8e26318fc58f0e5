import { clamp } from '#core/clamp.ts'
import { Notifier } from '#core/state/notifier.ts'

interface BeforeAfterValues {
  /** Where the line between both pictures stands, as a share of the width from the left. */
  readonly position: number
  readonly isMagnified: boolean
  /** What the magnifier shows, as shares from the left and from the top. */
  readonly focus: { readonly x: number; readonly y: number }
}

/** A finger's place on the pictures, and their size. */
interface Touch {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

const middle = { x: 0.5, y: 0.5 }

/** In pixels, to both sides of the line. */
const handleReach = 28

/** Two pictures that lie one over the other, with a line between them that a finger moves. */
export class BeforeAfterState extends Notifier<BeforeAfterValues> {
  #movesLine = true

  constructor() {
    super({ position: 0.5, isMagnified: false, focus: middle })
  }

  toggleMagnifier() {
    this.update({ isMagnified: !this.state.isMagnified, focus: middle })
  }

  setPosition(position: number) {
    this.update({ position: clamp(position, 0, 1) })
  }

  press(touch: Touch) {
    const { isMagnified, position } = this.state
    this.#movesLine = !isMagnified || Math.abs(touch.x - position * touch.width) <= handleReach
    if (!isMagnified) this.move(touch)
  }

  move({ x, y, width, height }: Touch) {
    if (width <= 0 || height <= 0) return
    if (this.#movesLine) this.setPosition(x / width)
    else this.update({ focus: { x: clamp(x / width, 0, 1), y: clamp(y / height, 0, 1) } })
  }
}
