export const orbMoods = ['idle', 'listening', 'speaking', 'thinking', 'over'] as const
export type VlOrbMood = (typeof orbMoods)[number]

const orbEnergyTarget: Record<VlOrbMood, number> = { idle: 0.1, listening: 0.8, speaking: 1, thinking: 0.35, over: 0 }

const turn = 12_000
const energyChange = 700

/** How the orb moves: one slow turn, and an energy that glides to what its mood asks for. */
export class OrbMotion {
  isRunning = false
  /** Turns since the start. It never falls back to 0: the halos would jump. */
  phase = 0
  /** 0 to 1: how far the halos reach. */
  energy = 0
  #from = 0
  #target = 0
  #glided = energyChange

  /** A new mood changes the energy; the turn goes on where it is. */
  sync(mood: VlOrbMood, mayMove: boolean): void {
    this.isRunning = mayMove && mood !== 'over'
    this.#from = this.energy
    this.#target = orbEnergyTarget[mood]
    this.#glided = 0
    if (!this.isRunning) this.energy = 0
  }

  step(milliseconds: number): void {
    this.phase += milliseconds / turn
    if (this.#glided >= energyChange) return
    this.#glided = Math.min(this.#glided + milliseconds, energyChange)
    this.energy = this.#from + (this.#target - this.#from) * easeOut(this.#glided / energyChange)
  }
}

/** CSS's `ease-out`, the cubic curve (0, 0, 0.58, 1). */
function easeOut(time: number): number {
  let [low, high] = [0, 1]
  for (let i = 0; i < 16; i++) {
    const middle = (low + high) / 2
    if (1.74 * middle ** 2 - 0.74 * middle ** 3 < time) low = middle
    else high = middle
  }
  return 3 * low ** 2 - 2 * low ** 3
}
