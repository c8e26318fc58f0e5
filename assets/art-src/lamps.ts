import {
  AmbientLight,
  BackSide,
  Box3,
  Color,
  DirectionalLight,
  Mesh,
  MeshBasicMaterial,
  type Object3D,
  PlaneGeometry,
  PMREMGenerator,
  Scene,
  ShaderChunk,
  SphereGeometry,
  type Texture,
  Vector3,
  type WebGLRenderer,
} from 'three'

// Diffuse light comes from the shadow-casting lamps, which also give soft occlusion.
ShaderChunk.envmap_physical_pars_fragment = ShaderChunk.envmap_physical_pars_fragment.replace(
  'return PI * envMapColor.rgb * envMapIntensity;',
  'return 0.3 * PI * envMapColor.rgb * envMapIntensity;',
)

/** The three lamps that light every picture. Moved a little for each exposure, they shine as softly as large ones. */
export class Lamps {
  readonly #key: DirectionalLight
  readonly #dome: DirectionalLight
  readonly #back: DirectionalLight
  readonly #centre: Vector3
  readonly #reach: number

  constructor(scene: Scene, body: Object3D) {
    const bounds = new Box3().setFromObject(body)
    this.#centre = bounds.getCenter(new Vector3())
    this.#reach = bounds.getSize(new Vector3()).length() / 2
    this.#key = this.#lamp('#fffaf2', 2.7)
    this.#dome = this.#lamp('#d8fff0', 2.8)
    this.#back = this.#lamp('#35ffbe', 1.5)
    for (const lamp of [this.#key, this.#dome, this.#back]) scene.add(lamp, lamp.target)
    scene.add(new AmbientLight('#9fffe0', 0.12))
  }

  /** u and v, from 0 to 1, choose the place of each lamp within its reach. */
  light(u: number, v: number): void {
    const spread = Math.sqrt(v)
    const [x, z] = [Math.cos(u * Math.PI * 2), Math.sin(u * Math.PI * 2)]
    this.#place(this.#key, -0.55 + 0.3 * spread * x, 0.95, 0.75 + 0.3 * spread * z)
    this.#place(this.#dome, spread * x, 0.25 + Math.sqrt(1 - v), spread * z + 0.35)
    this.#place(this.#back, 0.9 + 0.25 * x, 0.35 + 0.25 * z, -0.7)
  }

  /** Only from above, for the shadow on the ground. */
  lightFromAbove(u: number, v: number): void {
    for (const lamp of [this.#key, this.#back]) Object.assign(lamp, { castShadow: false, intensity: 0 })
    const spread = Math.sqrt(v) * 0.5
    const [x, z] = [Math.cos(u * Math.PI * 2), Math.sin(u * Math.PI * 2)]
    this.#place(this.#dome, spread * x, Math.sqrt(1 - spread * spread), spread * z)
  }

  #lamp(color: string, intensity: number): DirectionalLight {
    const lamp = new DirectionalLight(color, intensity)
    const reach = this.#reach
    const view = { left: -reach, right: reach, top: reach, bottom: -reach, near: 0.1, far: reach * 6 }
    Object.assign(lamp.shadow.camera, view)
    Object.assign(lamp.shadow, { bias: -0.002, normalBias: 0.02 })
    lamp.shadow.mapSize.set(1024, 1024)
    lamp.castShadow = true
    lamp.target.position.copy(this.#centre)
    return lamp
  }

  #place(lamp: DirectionalLight, x: number, y: number, z: number): void {
    lamp.position.copy(this.#centre).addScaledVector(new Vector3(x, y, z).normalize(), this.#reach * 3)
  }
}

/** What glossy surfaces mirror: a large lamp above, a strip on each side and one behind. */
export function mirroredRoom(renderer: WebGLRenderer): Texture {
  const room = new Scene()
  const wall = new Color('#0a2a20').multiplyScalar(1.1)
  room.add(new Mesh(new SphereGeometry(50), new MeshBasicMaterial({ color: wall, side: BackSide })))
  const panel = (size: [number, number], tint: string, strength: number, at: [number, number, number]) => {
    const color = new Color(tint).multiplyScalar(strength)
    const lit = new Mesh(new PlaneGeometry(...size), new MeshBasicMaterial({ color, side: 2 }))
    lit.position.set(...at)
    lit.lookAt(0, 0, 0)
    room.add(lit)
  }
  panel([18, 10], '#c4ffea', 3.6, [-10, 17, 8])
  panel([5, 26], '#7dffd8', 5, [20, 4, 2])
  panel([5, 26], '#d9fff2', 2.6, [-20, 2, 3])
  panel([30, 6], '#2affb8', 2, [0, 6, -20])
  const generator = new PMREMGenerator(renderer)
  const { texture } = generator.fromScene(room, 0.03)
  generator.dispose()
  return texture
}
