import { clamp } from '#core/clamp.ts'
import { Notifier } from '#core/state/notifier.ts'
import type { SubjectRegionConfig } from '../image-tool-config.ts'
import { type Point, type Region, simplifyRegion } from './region.ts'

interface SubjectRegionEditorValues {
  /** Touches draw; otherwise they scroll the page. */
  readonly isDrawMode: boolean
  /** The stroke under the finger; nothing while none is drawn. */
  readonly stroke?: readonly Point[]
  /** The last stroke surrounded nothing. */
  readonly isTooShort: boolean
}

/** Where on the page the photo lies, in pixels. */
type Canvas = Pick<DOMRect, 'left' | 'top' | 'width' | 'height'>

/** In pixels: a slow finger would pile up points. */
const shortestMove = 2

/** A finger that draws a line round what is to stay of a photo. */
export class SubjectRegionEditorState extends Notifier<SubjectRegionEditorValues> {
  constructor() {
    super({ isDrawMode: true, isTooShort: false })
  }

  toggleDrawMode() {
    this.update({ isDrawMode: !this.state.isDrawMode })
  }

  clear() {
    this.state = { isDrawMode: true, isTooShort: false }
  }

  startStroke(x: number, y: number, canvas: Canvas) {
    this.update({ stroke: [pointIn(canvas, x, y)], isTooShort: false })
  }

  extendStroke(x: number, y: number, canvas: Canvas) {
    const { stroke } = this.state
    const last = stroke?.at(-1)
    if (!last) return
    const point = pointIn(canvas, x, y)
    const distance = Math.hypot((point.x - last.x) * canvas.width, (point.y - last.y) * canvas.height)
    if (distance >= shortestMove) this.update({ stroke: [...stroke!, point] })
  }

  /** Gives the region that is there now: a tap leaves the one before as it was. */
  finishStroke(before: Region | undefined, config: SubjectRegionConfig): Region | undefined {
    const { stroke = [] } = this.state
    if (before && stroke.length <= 2) {
      this.update({ stroke: undefined })
      return before
    }
    const region = simplifyRegion(stroke, config)
    this.update({ stroke: undefined, isTooShort: region === undefined })
    return region
  }
}

const pointIn = ({ left, top, width, height }: Canvas, x: number, y: number): Point => ({
  x: width > 0 ? clamp((x - left) / width, 0, 1) : 0,
  y: height > 0 ? clamp((y - top) / height, 0, 1) : 0,
})
