import { clamp } from '#core/clamp.ts'
import type { VlOrbMood } from './orb-motion.ts'
import { fillEllipse, orbBlobPath } from './orb-shapes.ts'

interface OrbLook {
  phase: number
  energy: number
  mood: VlOrbMood
}

const tau = Math.PI * 2
const glow = (alpha: number) => `rgb(46 230 166 / ${alpha})`
const white = (alpha: number) => `rgb(255 255 255 / ${alpha})`

const awake = ['#1e5bff', '#4f8dff', '#b8d6ff', '#4f8dff']
const asleep = ['#5b6b80', '#8592a3', '#c3cbd5', '#8592a3']

const floorRings = [
  { width: 2.3, height: 0.34, alpha: 0.16 },
  { width: 1.75, height: 0.22, alpha: 0.32 },
  { width: 1.25, height: 0.13, alpha: 0.6 },
]
const arcs = [
  { radius: 1.2, start: 0.2, sweep: 0.9, width: 0.035, alpha: 0.9 },
  { radius: 1.2, start: 2.6, sweep: 0.5, width: 0.03, alpha: 0.7 },
  { radius: 1.3, start: 1.3, sweep: 0.7, width: 0.022, alpha: 0.55 },
  { radius: 1.3, start: 4.1, sweep: 1, width: 0.022, alpha: 0.45 },
  { radius: 1.12, start: 3.4, sweep: 0.35, width: 0.03, alpha: 0.8 },
]
const spots = [
  { x: -0.1, y: 0.05, width: 1.5, height: 0.32, alpha: 0.75 },
  { x: 0.35, y: 0.28, width: 1.1, height: 0.26, alpha: 0.6 },
  { x: -0.45, y: 0.42, width: 1, height: 0.22, alpha: 0.5 },
  { x: 0.2, y: -0.3, width: 0.9, height: 0.18, alpha: 0.35 },
  { x: 0, y: 0.62, width: 1.6, height: 0.3, alpha: 0.55 },
]

/** What is blurred is drawn small and enlarged: at full size it would take ten times as long. */
const softScale = (side: number) => clamp(120 / side, 0.25, 1)

export class OrbDrawing {
  readonly #canvas: HTMLCanvasElement
  readonly #sharp: CanvasRenderingContext2D
  readonly #soft: CanvasRenderingContext2D
  readonly #inside: CanvasRenderingContext2D
  readonly #scale: number

  constructor(canvas: HTMLCanvasElement) {
    this.#canvas = canvas
    this.#scale = softScale(canvas.width)
    const small = { width: Math.ceil(canvas.width * this.#scale), height: Math.ceil(canvas.height * this.#scale) }
    const layer = () => Object.assign(document.createElement('canvas'), small).getContext('2d')!
    this.#sharp = canvas.getContext('2d')!
    this.#soft = layer()
    this.#inside = layer()
  }

  draw({ phase, energy, mood }: OrbLook): void {
    const half = this.#canvas.width / 2
    const turn = phase * tau
    const pulse = 0.5 * Math.sin(8 * turn) + 0.5
    const dim = mood === 'over' ? 0.45 : 1
    /** The radius of the core, in which all else is measured. */
    const core = half * (0.6 + 0.02 * energy * pulse)
    const arcTurn = mood === 'thinking' ? 3 * turn : turn
    const coreOutline = orbBlobPath(core, turn, 1.6 * energy)

    /** Puts the origin in the orb's middle. */
    const prepare = (context: CanvasRenderingContext2D, scale: number) => {
      context.resetTransform()
      context.clearRect(0, 0, context.canvas.width, context.canvas.height)
      context.setTransform(scale, 0, 0, scale, half * scale, half * 0.96 * scale)
      context.lineCap = 'round'
    }
    const enlarge = (layer: CanvasRenderingContext2D) =>
      this.#sharp.drawImage(layer.canvas, -half, -half * 0.96, 2 * half, 2 * half)
    const drawArcs = (context: CanvasRenderingContext2D) => {
      for (const { radius, start, sweep, width, alpha } of arcs) {
        context.lineWidth = width * core
        context.strokeStyle = glow(alpha * dim)
        context.beginPath()
        context.arc(0, 0, radius * core, start + arcTurn, start + arcTurn + sweep)
        context.stroke()
      }
    }

    const soft = this.#soft
    const blur = (size: number) => {
      soft.filter = `blur(${size * core * this.#scale}px)`
    }
    prepare(soft, this.#scale)
    soft.filter = 'none'
    fillEllipse(soft, { x: 0, y: 1.14 * core, width: 1.9 * core, height: 0.3 * core }, [glow(0.35 * dim), glow(0)])
    blur(0.02)
    soft.lineWidth = 0.025 * core
    for (const { width, height, alpha } of floorRings) {
      soft.strokeStyle = glow(alpha * dim)
      soft.beginPath()
      soft.ellipse(0, 1.14 * core, (width / 2) * core, (height / 2) * core, 0, 0, tau)
      soft.stroke()
    }
    blur(0.03)
    if (energy > 0.05) {
      for (const j of [0, 1, 2]) {
        const [red, green, blue] = [46 - 12 * j, 230 - 29 * j, 166 - 22.3 * j]
        soft.fillStyle = `rgb(${red} ${green} ${blue} / ${(0.16 - 0.04 * j) * energy * dim})`
        soft.fill(orbBlobPath(core * (1.1 + 0.09 * j + 0.05 * energy * pulse), turn * (1 + 0.4 * j) + j, 2.4 * energy))
      }
    }
    drawArcs(soft)
    blur(0.08)
    soft.fillStyle = `rgb(143 255 224 / ${0.55 * dim})`
    soft.fill(coreOutline)

    this.#drawInside(prepare, core, coreOutline, phase, mood, dim)

    const sharp = this.#sharp
    prepare(sharp, 1)
    enlarge(soft)
    drawArcs(sharp)
    sharp.save()
    sharp.clip(coreOutline)
    enlarge(this.#inside)
    sharp.restore()
    sharp.lineWidth = 0.018 * core
    sharp.strokeStyle = `rgb(232 255 248 / ${0.95 * dim})`
    sharp.stroke(coreOutline)
    const highlight = { x: -0.38 * core, y: -0.42 * core, width: 0.6 * core, height: 0.3 * core, turn: -0.6 }
    fillEllipse(sharp, highlight, [white(0.7), white(0)])
  }

  #drawInside(
    prepare: (context: CanvasRenderingContext2D, scale: number) => void,
    core: number,
    outline: Path2D,
    phase: number,
    mood: VlOrbMood,
    dim: number,
  ): void {
    const inside = this.#inside
    const reach = 1.1 * core
    prepare(inside, this.#scale)
    inside.filter = 'none'
    const ground = inside.createLinearGradient(-reach, -reach, reach, reach)
    const colors = mood === 'over' ? asleep : awake
    for (const [i, stop] of [0, 0.45, 0.72, 1].entries()) ground.addColorStop(stop, colors[i]!)
    inside.fillStyle = ground
    inside.fillRect(-reach * 1.1, -reach * 1.1, 2.2 * reach, 2.2 * reach)

    const drift = 0.3 - 0.3 * Math.cos(2 * tau * phase)
    inside.filter = `blur(${0.09 * core * this.#scale}px)`
    for (const { x, y, width, height, alpha } of spots) {
      inside.fillStyle = white(alpha)
      inside.beginPath()
      inside.ellipse((x + drift) * 1.2 * core, y * core, (width / 2) * core, (height / 2) * core, -0.18, 0, tau)
      inside.fill()
    }
    inside.filter = 'none'
    const shade = inside.createRadialGradient(-0.3 * core, -0.35 * core, 0, -0.3 * core, -0.35 * core, 1.6 * core)
    shade.addColorStop(0, white(0.28))
    shade.addColorStop(0.5, white(0))
    shade.addColorStop(1, 'rgb(10 42 138 / 35%)')
    inside.fillStyle = shade
    inside.fillRect(-reach * 1.1, -reach * 1.1, 2.2 * reach, 2.2 * reach)
    inside.filter = `blur(${0.05 * core * this.#scale}px)`
    inside.lineWidth = 0.09 * core
    inside.strokeStyle = white(0.75 * dim)
    inside.stroke(outline)
  }
}
