import { useEffect, useRef } from 'react'
import styles from './AiOrb.module.css'
import { OrbDrawing } from './draw-orb.ts'
import { OrbMotion, type VlOrbMood } from './orb-motion.ts'
import { useReducedMotion } from './reduced-motion.ts'
import { runWhileVisible } from './run-while-visible.ts'

interface AiOrbProps {
  mood: VlOrbMood
  /** Side of the square that it fills, in pixels. */
  size: number
  /** Off: a still picture. */
  isActive?: boolean
}

/** The state of a live conversation with the assistant. */
export function AiOrb({ mood, size, isActive = true }: AiOrbProps) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const motion = useRef<OrbMotion>(null)
  const isStill = useReducedMotion() || !isActive

  useEffect(() => {
    const element = canvas.current!
    const orb = (motion.current ??= new OrbMotion())
    const side = Math.round(size * Math.min(devicePixelRatio, 2.5))
    if (element.width !== side) element.width = element.height = side
    const drawing = new OrbDrawing(element)
    const draw = () => {
      drawing.draw({ phase: orb.phase, energy: orb.energy, mood })
      element.style.setProperty('--shine', String((0.4 * orb.energy + 0.6) * (mood === 'over' ? 0.45 : 1)))
    }
    orb.sync(mood, !isStill)
    if (!orb.isRunning) return draw()
    return runWhileVisible(element, (milliseconds) => {
      orb.step(milliseconds)
      draw()
    })
  }, [mood, size, isStill])

  return <canvas ref={canvas} aria-hidden className={styles.orb} style={{ inlineSize: size, blockSize: size }} />
}
