import { clamp } from '#core/clamp.ts'

interface PictureTransform {
  readonly scale: number
  readonly x: number
  readonly y: number
}

interface Size {
  readonly width: number
  readonly height: number
}

interface Point {
  readonly x: number
  readonly y: number
}

const atRest: PictureTransform = { scale: 1, x: 0, y: 0 }
const largestScale = 5
const doubleTapScale = 2.5

/**
 * How a picture is moved by the fingers on it: one pans, two zoom. Positions are measured within its page, which it fills
 * unless it has another size, such as a long document.
 */
export class PictureZoom {
  transform = atRest
  readonly #fingers = new Map<number, Point>()

  constructor(
    private readonly page: () => Size,
    private readonly picture = page,
  ) {}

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

  /** Enlarges about the point, or shows the picture as it was at first. */
  toggle(point: Point) {
    this.#zoomTo(this.isZoomed ? 1 : doubleTapScale, point)
    this.#pan(0, 0)
  }

  #pinch(still: Point, before: Point, after: Point) {
    const distance = (point: Point) => Math.max(Math.hypot(point.x - still.x, point.y - still.y), 1)
    const scale = clamp((this.transform.scale * distance(after)) / distance(before), 1, largestScale)
    this.#zoomTo(scale, { x: (still.x + before.x) / 2, y: (still.y + before.y) / 2 })
    this.#pan((after.x - before.x) / 2, (after.y - before.y) / 2)
  }

  /** What lies under the point stays there. */
  #zoomTo(next: number, point: Point) {
    const { scale, x, y } = this.transform
    const move = (from: number, to: number) => to - ((to - from) * next) / scale
    this.transform = { scale: next, x: move(x, point.x), y: move(y, point.y) }
  }

  /** The picture never leaves the page's edges. */
  #pan(byX: number, byY: number) {
    const { scale, x, y } = this.transform
    const [page, picture] = [this.page(), this.picture()]
    const limit = (to: number, room: number, size: number) => clamp(to, Math.min(room - size * scale, 0), 0)
    this.transform = {
      scale,
      x: limit(x + byX, page.width, picture.width),
      y: limit(y + byY, page.height, picture.height),
    }
  }
}
