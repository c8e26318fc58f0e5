import type { ReactNode } from 'react'
import { OwnPicture } from '#ui/media/OwnPicture.tsx'
import styles from './PictureHero.module.css'

interface PictureHeroProps {
  picture: string
  /** What the picture shows; without it screen readers pass over it. */
  alt?: string
  height: number
  /** Where there is room for it beside the texts. */
  wideHeight: number
  children: ReactNode
}

/** The head of a page: a large picture above its texts, or beside them. */
export const PictureHero = ({ picture, alt = '', height, wideHeight, children }: PictureHeroProps) => (
  <div className={styles.room}>
    <div className={styles.hero} style={{ '--height': `${height}px`, '--wide-height': `${wideHeight}px` }}>
      <OwnPicture className={styles.picture} src={picture} alt={alt} />
      <div className={styles.texts}>{children}</div>
    </div>
  </div>
)
