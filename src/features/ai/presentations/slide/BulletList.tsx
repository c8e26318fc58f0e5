import { CutText } from './CutText.tsx'
import styles from './slide.module.css'

export function BulletList({ bullets }: { bullets: readonly string[] }) {
  return (
    <div className={styles.bullets}>
      {bullets.map((bullet, index) => (
        <div key={index} className={styles.bullet}>
          <span className={styles.dot} />
          <CutText lines={3}>{bullet}</CutText>
        </div>
      ))}
    </div>
  )
}
