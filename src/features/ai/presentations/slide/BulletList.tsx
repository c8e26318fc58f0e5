/*
 * Draws bullets one below the other, each cut after three lines, with a dot only where the text
 * doesn't begin with a number of its own.
 */
import { CutText } from './CutText.tsx'
import styles from './slide.module.css'

/** «۱. …»: its writer has counted it. */
const counted = /^[\d۰-۹]{1,2}\. /

export function BulletList({ bullets }: { bullets: readonly string[] }) {
  return (
    <div className={styles.bullets}>
      {bullets.map((bullet, index) => (
        <div key={index} className={styles.bullet}>
          {!counted.test(bullet) && <span className={styles.dot} />}
          <CutText lines={3}>{bullet}</CutText>
        </div>
      ))}
    </div>
  )
}
