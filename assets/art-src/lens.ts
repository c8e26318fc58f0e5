import { Box3, Mesh, type Object3D, PerspectiveCamera, Vector3 } from 'three'

const full = 1000

/** A long lens, a little above the body, cut to what the body fills. */
export class Lens {
  readonly camera: PerspectiveCamera
  readonly #aspect: number
  readonly #frame: { x: number; y: number; height: number }

  constructor(body: Object3D, aspect: number) {
    const bounds = new Box3().setFromObject(body)
    const centre = bounds.getCenter(new Vector3())
    const reach = bounds.getSize(new Vector3()).length() / 2
    this.#aspect = aspect
    this.camera = new PerspectiveCamera(16, aspect, 0.1, 200)
    this.camera.position.copy(centre).addScaledVector(new Vector3(0, 2.6, 9).normalize(), reach * 9)
    this.camera.lookAt(centre)
    this.camera.updateMatrixWorld()

    const seen = this.#seen(body)
    const height = Math.max((seen.max.x - seen.min.x) / aspect, seen.max.y - seen.min.y) * 1.08
    this.#frame = {
      height,
      x: (seen.min.x + seen.max.x - height * aspect) / 2,
      // A little more room below, for the shadow.
      y: (seen.min.y + seen.max.y) / 2 - height * 0.485,
    }
  }

  /** Moves the lens by a part of a pixel: the mean of many such pictures has smooth edges. */
  shift(u: number, v: number, rows: number): void {
    const { x, y, height } = this.#frame
    const pixel = height / rows
    const [left, top] = [x + (u - 0.5) * pixel, y + (v - 0.5) * pixel]
    this.camera.setViewOffset(full * this.#aspect, full, left, top, height * this.#aspect, height)
  }

  /** Where the body lies in the full picture, counted from its top left. */
  #seen(body: Object3D): Box3 {
    const seen = new Box3()
    const point = new Vector3()
    body.updateWorldMatrix(true, true)
    body.traverse((part) => {
      if (!(part instanceof Mesh)) return
      const at = part.geometry.getAttribute('position')
      for (let i = 0; i < at.count; i++) {
        point.fromBufferAttribute(at, i).applyMatrix4(part.matrixWorld).project(this.camera)
        seen.expandByPoint(point.set(((point.x + 1) / 2) * full * this.#aspect, ((1 - point.y) / 2) * full, 0))
      }
    })
    return seen
  }
}
