/*
 * Draws a title in the middle of the slide, with a subtitle if there is one. The layout decides on
 * the rest: a section has a bar above its title, and a closing slide shows its bullets. Bullets of
 * any other layout are not drawn here.
 */
import type { Slide } from '../records/slide.ts'
import { BulletList } from './BulletList.tsx'
import { CutText } from './CutText.tsx'
import styles from './slide.module.css'

/** The deck's title, the title of a chapter, or its end. */
export function CoverSlide({ slide: { layout, title, subtitle, bullets } }: { slide: Slide }) {
  return (
    <div className={styles.cover} data-layout={layout}>
      <div className={styles.middle}>
        {layout === 'section' && <div className={styles.sectionBar} />}
        <CutText lines={3} className={styles.coverTitle}>
          {title}
        </CutText>
        {subtitle && (
          <CutText lines={3} className={styles.subtitle}>
            {subtitle}
          </CutText>
        )}
        {layout === 'closing' && bullets.length > 0 && (
          <div className={styles.coverBullets}>
            <BulletList bullets={bullets} />
          </div>
        )}
      </div>
    </div>
  )
}
