import type { Point, Region } from './region.ts'
import styles from './SubjectRegionEditor.module.css'

interface SubjectRegionPainterProps {
  region: Region | undefined
  stroke: readonly Point[] | undefined
}

/** The line round the subject, with the rest of the photo darkened, or the stroke that a finger is drawing. */
export function SubjectRegionPainter({ region, stroke }: SubjectRegionPainterProps) {
  return (
    <svg viewBox="0 0 1 1" preserveAspectRatio="none" aria-hidden className={styles.drawing}>
      {stroke ? (
        // A line of no length is drawn as a dot, thanks to its round ends.
        <path d={pathOf(stroke.length === 1 ? [...stroke, ...stroke] : stroke)} className={styles.stroke} />
      ) : (
        region && (
          <>
            <path d={`M0 0H1V1H0Z${pathOf(region)}Z`} className={styles.outside} />
            <path d={`${pathOf(region)}Z`} className={styles.line} />
            <path d={`${pathOf(region)}Z`} className={styles.dashes} />
          </>
        )
      )}
    </svg>
  )
}

const pathOf = (points: readonly Point[]) => `M${points.map(({ x, y }) => `${x.toFixed(4)} ${y.toFixed(4)}`).join('L')}`
