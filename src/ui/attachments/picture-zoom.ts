import { clamp } from '#core/clamp.ts'

interface PictureTransform {
  readonly scale: number
  readonly x: number
  readonly y: number
}

interface Point {
  readonly x: number
  readonly y: number
}

const atRest: PictureTransform = { scale: 1, x: 0, y: 0 }
const largestScale = 5
const doubleTapScale = 2.5

/** How a picture is moved by the fingers on it: one pans, two zoom. Positions are measured within its page. */
export class PictureZoom {
  transform = atRest
  readonly #fingers = new Map<number, Point>()

  constructor(private readonly page: () => { width: number; height: number }) {}

  get isZoomed(): boolean {
    return this.transform.scale > 1.01
  }

  press(finger: number, point: Point) {
    this.#fingers.set(finger, point)
  }

  lift(finger: number) {
    this.#fingers.delete(finger)
  }

  move(finger: number, point: Point) {
    const before = this.#fingers.get(finger)
    if (!before) return
    const other = [...this.#fingers].find(([each]) => each !== finger)?.[1]
    this.#fingers.set(finger, point)
    if (other) this.#pinch(other, before, point)
    else if (this.isZoomed) this.#pan(point.x - before.x, point.y - before.y)
  }

  /** Enlarges about the point, or shows the whole picture again. */
  toggle(point: Point) {
    const shift = 1 - doubleTapScale
    this.transform = this.isZoomed ? atRest : { scale: doubleTapScale, x: point.x * shift, y: point.y * shift }
  }

  #pinch(still: Point, before: Point, after: Point) {
    const distance = (point: Point) => Math.max(Math.hypot(point.x - still.x, point.y - still.y), 1)
    const { scale, x, y } = this.transform
    const next = clamp((scale * distance(after)) / distance(before), 1, largestScale)
    const centre = { x: (still.x + before.x) / 2, y: (still.y + before.y) / 2 }
    const move = (from: number, to: number) => to - ((to - from) * next) / scale
    this.transform = { scale: next, x: move(x, centre.x), y: move(y, centre.y) }
    this.#pan((after.x - before.x) / 2, (after.y - before.y) / 2)
  }

  /** The picture's page never leaves the screen's edges. */
  #pan(byX: number, byY: number) {
    const { scale, x, y } = this.transform
    const { width, height } = this.page()
    this.transform = {
      scale,
      x: clamp(x + byX, width * (1 - scale), 0),
      y: clamp(y + byY, height * (1 - scale), 0),
    }
  }
}
