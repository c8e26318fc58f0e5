import {
  BasicShadowMap,
  Box3,
  DataUtils,
  HalfFloatType,
  Mesh,
  MeshBasicMaterial,
  type Object3D,
  PlaneGeometry,
  Scene,
  ShadowMaterial,
  WebGLRenderer,
  WebGLRenderTarget,
} from 'three'
import { develop, type Exposure } from './develop.ts'
import { Lamps, mirroredRoom } from './lamps.ts'
import { Lens } from './lens.ts'
import { recolour, type Tint } from './recolour.ts'

export interface Picture {
  body: Object3D
  /** Width divided by height; 1 when left out. */
  aspect?: number
  /** How far the body floats above the ground that takes its shadow, as a part of its height. */
  float?: number
  /** Another colour in place of mint. */
  tint?: Tint
}

const toFloat = Float32Array.from({ length: 65536 }, (_, bits) => DataUtils.fromHalfFloat(bits))

/** Takes one picture: every pass moves the lamps and the lens a little, and the mean of all is soft and smooth. */
export async function takePicture(
  { body, aspect = 1, float = 0.05, tint }: Picture,
  height: number,
  passes: number,
): Promise<HTMLCanvasElement> {
  const width = Math.round(height * aspect)
  const renderer = new WebGLRenderer({ alpha: true, antialias: false })
  renderer.setClearColor(0x000000, 0)
  renderer.shadowMap.enabled = true
  renderer.shadowMap.type = BasicShadowMap

  const scene = new Scene().add(body)
  scene.environment = mirroredRoom(renderer)
  body.traverse((part) => Object.assign(part, { castShadow: true, receiveShadow: true }))
  const lamps = new Lamps(scene, body)
  const lens = new Lens(body, aspect)

  const target = new WebGLRenderTarget(width, height, { type: HalfFloatType })
  const shot = new Uint16Array(width * height * 4)
  const expose = async (moveLamps: (u: number, v: number) => void): Promise<Exposure> => {
    const mean: Exposure = new Float32Array(shot.length)
    for (let pass = 0; pass < passes; pass++) {
      moveLamps(scattered(pass * 7 + 3, 2), scattered(pass * 7 + 3, 3))
      lens.shift(scattered(pass + 1, 2), scattered(pass + 1, 3), height)
      renderer.setRenderTarget(target)
      renderer.clear()
      renderer.render(scene, lens.camera)
      await renderer.readRenderTargetPixelsAsync(target, 0, 0, width, height, shot)
      for (let i = 0; i < mean.length; i++) mean[i]! += toFloat[shot[i]!]! / passes
    }
    return mean
  }

  const lit = await expose((u, v) => lamps.light(u, v))
  leaveOnlyShadow(scene, body, float)
  const shadow = await expose((u, v) => lamps.lightFromAbove(u, v))
  renderer.dispose()
  renderer.forceContextLoss()
  if (tint) recolour(lit, tint)
  return develop(lit, shadow, width, height)
}

function leaveOnlyShadow(scene: Scene, body: Object3D, float: number): void {
  const { min, max } = new Box3().setFromObject(body, true)
  const size = 8 * min.distanceTo(max)
  const ground = new Mesh(new PlaneGeometry(size, size).rotateX(-Math.PI / 2), new ShadowMaterial({ opacity: 1 }))
  ground.position.y = min.y - float * (max.y - min.y)
  ground.receiveShadow = true
  scene.add(ground)
  const unseen = new MeshBasicMaterial({ colorWrite: false, depthWrite: false })
  body.traverse((part) => {
    if (part instanceof Mesh) part.material = unseen
  })
}

/** The index's digits in the base, mirrored behind the point: numbers that fill 0 to 1 evenly. */
function scattered(index: number, base: number): number {
  let [digit, sum] = [1, 0]
  for (let rest = index; rest > 0; rest = Math.floor(rest / base)) {
    digit /= base
    sum += digit * (rest % base)
  }
  return sum
}
