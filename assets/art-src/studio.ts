import {
  AmbientLight,
  BackSide,
  BasicShadowMap,
  Box3,
  type BufferGeometry,
  Color,
  DirectionalLight,
  HalfFloatType,
  Mesh,
  MeshBasicMaterial,
  type Object3D,
  PerspectiveCamera,
  PlaneGeometry,
  PMREMGenerator,
  Scene,
  ShaderChunk,
  ShadowMaterial,
  SphereGeometry,
  Vector3,
  WebGLRenderer,
  WebGLRenderTarget,
} from 'three'

export interface Picture {
  body: Object3D
  /** Width divided by height; 1 when left out. */
  aspect?: number
  /** How far the body floats above the ground that takes its shadow, as a part of its height. */
  float?: number
}

// Diffuse light comes from the many shadow-casting lamps below, which also gives soft occlusion.
ShaderChunk.envmap_physical_pars_fragment = ShaderChunk.envmap_physical_pars_fragment.replace(
  'return PI * envMapColor.rgb * envMapIntensity;',
  'return 0.3 * PI * envMapColor.rgb * envMapIntensity;',
)

/** Takes one picture: every pass moves the lamps and the lens a little, and the mean of all is soft and smooth. */
export async function takePicture(
  { body, aspect = 1, float = 0.05 }: Picture,
  height: number,
  passes: number,
): Promise<HTMLCanvasElement> {
  const width = Math.round(height * aspect)
  const renderer = new WebGLRenderer({ alpha: true, antialias: false })
  renderer.setPixelRatio(1)
  renderer.setSize(width, height)
  renderer.setClearColor(0x000000, 0)
  renderer.shadowMap.enabled = true
  renderer.shadowMap.type = BasicShadowMap

  const scene = new Scene()
  scene.add(body)
  scene.environment = softboxes(renderer)
  scene.environmentIntensity = 1
  body.traverse((part) => {
    part.castShadow = true
    part.receiveShadow = true
  })

  const reach = new Box3().setFromObject(body).getSize(new Vector3()).length() / 2
  const centre = new Box3().setFromObject(body).getCenter(new Vector3())
  const bounds = new Box3().setFromObject(body, true)
  const ground = bounds.min.y - float * (bounds.max.y - bounds.min.y)
  const lamp = (color: string, intensity: number) => {
    const light = new DirectionalLight(color, intensity)
    light.castShadow = true
    light.shadow.mapSize.set(1024, 1024)
    Object.assign(light.shadow.camera, {
      left: -reach,
      right: reach,
      top: reach,
      bottom: -reach,
      near: 0.1,
      far: reach * 6,
    })
    light.shadow.bias = -0.002
    light.shadow.normalBias = 0.02
    scene.add(light, light.target)
    light.target.position.copy(centre)
    return light
  }
  const key = lamp('#fffaf2', 2.7)
  const dome = lamp('#d8fff0', 2.8)
  const back = lamp('#35ffbe', 1.5)
  scene.add(new AmbientLight('#9fffe0', 0.12))

  const camera = new PerspectiveCamera(16, aspect, 0.1, 200)
  camera.position.copy(centre).add(new Vector3(0, 2.6, 9).normalize().multiplyScalar(reach * 9))
  camera.lookAt(centre)
  camera.updateMatrixWorld()
  const frame = frameOf(body, camera, aspect)

  const bodyLight = new Float32Array(width * height * 4)
  const target = new WebGLRenderTarget(width, height, { type: HalfFloatType })
  const shot = new Uint16Array(width * height * 4)
  const toFloat = halfTable()
  const place = (light: DirectionalLight, towards: Vector3) =>
    light.position.copy(centre).addScaledVector(towards.normalize(), reach * 3)

  const take = async (sum: Float32Array, i: number, of: number) => {
    const [u, v] = halton(i + 1)
    camera.setViewOffset(
      frame.full * aspect,
      frame.full,
      frame.x + ((u - 0.5) * frame.w) / width,
      frame.y + ((v - 0.5) * frame.h) / height,
      frame.w,
      frame.h,
    )
    renderer.setRenderTarget(target)
    renderer.clear()
    renderer.render(scene, camera)
    await renderer.readRenderTargetPixelsAsync(target, 0, 0, width, height, shot)
    for (let p = 0; p < sum.length; p++) sum[p]! += toFloat[shot[p]!]! / of
  }

  for (let i = 0; i < passes; i++) {
    const [u, v] = halton(i * 7 + 3)
    const angle = u * Math.PI * 2
    const spread = Math.sqrt(v)
    place(key, new Vector3(-0.55 + 0.3 * spread * Math.cos(angle), 0.95, 0.75 + 0.3 * spread * Math.sin(angle)))
    place(dome, new Vector3(spread * Math.cos(angle), 0.25 + Math.sqrt(1 - v), spread * Math.sin(angle) + 0.35))
    place(back, new Vector3(0.9 + 0.25 * Math.cos(angle), 0.35 + 0.25 * Math.sin(angle), -0.7))
    await take(bodyLight, i, passes)
  }

  const shadow = new Float32Array(width * height * 4)
  const shadowPasses = passes
  {
    const floor = new Mesh(
      new PlaneGeometry(reach * 8, reach * 8).rotateX(-Math.PI / 2),
      new ShadowMaterial({ color: '#000000', opacity: 1 }),
    )
    floor.position.set(centre.x, ground, centre.z)
    floor.receiveShadow = true
    scene.add(floor)
    const unseen = new MeshBasicMaterial({ colorWrite: false, depthWrite: false })
    body.traverse((part) => {
      if (part instanceof Mesh) part.material = unseen
    })
    key.castShadow = back.castShadow = false
    key.intensity = back.intensity = 0
    for (let i = 0; i < shadowPasses; i++) {
      const [u, v] = halton(i * 7 + 3)
      const spread = Math.sqrt(v) * 0.5
      place(
        dome,
        new Vector3(
          spread * Math.cos(u * Math.PI * 2),
          Math.sqrt(1 - spread * spread),
          spread * Math.sin(u * Math.PI * 2),
        ),
      )
      await take(shadow, i, shadowPasses)
    }
  }
  renderer.dispose()
  renderer.forceContextLoss()
  return develop(bodyLight, shadow, width, height)
}

/** The room that shines back from glossy surfaces: a large lamp above, a strip on each side. */
function softboxes(renderer: WebGLRenderer) {
  const room = new Scene()
  room.add(
    new Mesh(
      new SphereGeometry(50),
      new MeshBasicMaterial({ color: new Color('#0a2a20').multiplyScalar(1.1), side: BackSide }),
    ),
  )
  const panel = (geometry: BufferGeometry, color: string, strength: number, at: [number, number, number]) => {
    const lit = new Mesh(geometry, new MeshBasicMaterial({ color: new Color(color).multiplyScalar(strength), side: 2 }))
    lit.position.set(...at)
    lit.lookAt(0, 0, 0)
    room.add(lit)
  }
  panel(new PlaneGeometry(18, 10), '#c4ffea', 3.6, [-10, 17, 8])
  panel(new PlaneGeometry(5, 26), '#7dffd8', 5, [20, 4, 2])
  panel(new PlaneGeometry(5, 26), '#d9fff2', 2.6, [-20, 2, 3])
  panel(new PlaneGeometry(30, 6), '#2affb8', 2, [0, 6, -20])
  const generator = new PMREMGenerator(renderer)
  const { texture } = generator.fromScene(room, 0.03)
  generator.dispose()
  return texture
}

/** The part of the lens's picture that the body fills, with an even margin. */
function frameOf(body: Object3D, camera: PerspectiveCamera, aspect: number) {
  const full = 1000
  let [left, right, top, bottom] = [Infinity, -Infinity, Infinity, -Infinity]
  const point = new Vector3()
  body.updateWorldMatrix(true, true)
  body.traverse((part) => {
    if (!(part instanceof Mesh)) return
    const at = part.geometry.getAttribute('position')
    for (let i = 0; i < at.count; i++) {
      point.fromBufferAttribute(at, i).applyMatrix4(part.matrixWorld).project(camera)
      left = Math.min(left, point.x)
      right = Math.max(right, point.x)
      top = Math.min(top, -point.y)
      bottom = Math.max(bottom, -point.y)
    }
  })
  const toX = (x: number) => ((x + 1) / 2) * full * aspect
  const toY = (y: number) => ((y + 1) / 2) * full
  const height = Math.max((toX(right) - toX(left)) / aspect, toY(bottom) - toY(top)) * 1.08
  const x = (toX(left) + toX(right)) / 2 - (height * aspect) / 2
  const y = (toY(top) + toY(bottom)) / 2 - height * 0.485
  return { full, x, y, w: height * aspect, h: height }
}

function develop(light: Float32Array, shadow: Float32Array, width: number, height: number): HTMLCanvasElement {
  const body = canvasOf(width, height, (from, pixel) => {
    const cover = Math.min(1, light[from + 3]!)
    for (let c = 0; c < 3; c++) pixel[c] = cover > 0 ? 255 * filmic(light[from + c]! / cover) : 0
    pixel[3] = 255 * cover
  })
  const shade = canvasOf(width, height, (from, pixel) => {
    const [x, y] = [((from / 4) % width) / width, Math.floor(from / 4 / width) / height]
    pixel.set([2, 28, 20, 255 * 0.5 * Math.min(1, shadow[from + 3]!) * edgeFade(x) * edgeFade(y)])
  })
  const canvas = canvasOf(width, height)
  const context = canvas.getContext('2d')!
  context.filter = `blur(${height / 70}px)`
  context.drawImage(shade, 0, 0)
  context.filter = 'none'
  context.drawImage(body, 0, 0)
  return canvas
}

/** The graphics card counts rows from the foot, a canvas from the top. */
function canvasOf(
  width: number,
  height: number,
  paint?: (from: number, pixel: Uint8ClampedArray) => void,
): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = width
  canvas.height = height
  if (!paint) return canvas
  const image = new ImageData(width, height)
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const to = (y * width + x) * 4
      paint(((height - 1 - y) * width + x) * 4, image.data.subarray(to, to + 4))
    }
  }
  canvas.getContext('2d')!.putImageData(image, 0, 0)
  return canvas
}

/** No shadow may be cut off by the border of the picture. */
function edgeFade(place: number): number {
  const near = Math.min(1, Math.min(place, 1 - place) / 0.09)
  return near * near * (3 - 2 * near)
}

/** Keeps colours as they are up to a bright tone and rolls the lights off softly. */
function filmic(value: number): number {
  const knee = 0.72
  const soft = value <= knee ? value : knee + (1 - knee) * (1 - Math.exp(-(value - knee) / (1 - knee)))
  return soft <= 0.0031308 ? soft * 12.92 : 1.055 * soft ** (1 / 2.4) - 0.055
}

function halton(index: number): [number, number] {
  const part = (base: number) => {
    let [f, r, i] = [1, 0, index]
    while (i > 0) {
      f /= base
      r += f * (i % base)
      i = Math.floor(i / base)
    }
    return r
  }
  return [part(2), part(3)]
}

function halfTable(): Float32Array {
  return Float32Array.from({ length: 65536 }, (_, bits) => {
    const exponent = (bits >> 10) & 31
    const fraction = bits & 1023
    const size =
      exponent === 0 ? fraction * 2 ** -24 : exponent === 31 ? 0 : (1 + fraction / 1024) * 2 ** (exponent - 15)
    return bits & 0x8000 ? -size : size
  })
}
