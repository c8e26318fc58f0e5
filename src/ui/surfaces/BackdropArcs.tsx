import styles from './BackdropArcs.module.css'

// On a screen of 390 x 844; the drawing stretches with it. The first two arcs come in from the start edge.
const upperArc = 'M-19.5,110C39,8 82,67 164,-25'
const innerArc = 'M-19.5,152C47,51 101,84 195,-25'
const lowerArc = 'M-19.5,658C97,684 175,591 273,625C331,641 370,591 409,557'

/** Width and opacity of strokes that over each other fade like a blurred line, at a tenth of the cost of a blur. */
type Halo = readonly (readonly [width: number, opacity: number])[]

const halo: Halo = [
  [83, 0.01],
  [64, 0.01],
  [53, 0.01],
  [40, 0.02],
  [29, 0.02],
  [21, 0.03],
  [16, 0.03],
  [11, 0.03],
  [6, 0.03],
]

/** Fewer for a faint line: a stroke below 1/255 would lose its colour. */
const faintHalo: Halo = [
  [63, 0.03],
  [27, 0.06],
  [12, 0.09],
]

/** The glowing lines behind a screen. */
export function BackdropArcs({ lower }: { lower: boolean }) {
  return (
    <svg aria-hidden className={styles.arcs} viewBox="0 0 390 844" preserveAspectRatio="none">
      <GlowLine path={lower ? upperArc + lowerArc : upperArc} width={1.6} strength={0.55} halo={halo} />
      <GlowLine path={innerArc} width={0.8} strength={0.3} halo={faintHalo} />
    </svg>
  )
}

interface GlowLineProps {
  path: string
  width: number
  strength: number
  halo: Halo
}

function GlowLine({ path, width, strength, halo }: GlowLineProps) {
  return (
    <>
      {halo.map(([haloWidth, opacity]) => (
        <path key={haloWidth} d={path} strokeWidth={haloWidth} strokeOpacity={opacity * width * strength} />
      ))}
      <path d={path} strokeWidth={width} strokeOpacity={strength} />
    </>
  )
}
