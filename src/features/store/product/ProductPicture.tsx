/*
 * Shows a product's picture, or a bag icon when the URL is null or empty. All measures follow from
 * size, which the stylesheet also gets as a custom property.
 */
import type { CSSProperties } from 'react'
import { BagIcon, Icon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import styles from './product.module.css'

/** The product itself, in a glow that reaches beyond it. */
export function ProductPicture({ url, size }: { url: string | null; size: number }) {
  // A size of 100 gives an image of about 112 by 84, or an icon of 50. The cast is needed because
  // CSSProperties doesn't know '--size'.
  return (
    <div className={styles.picture} style={{ '--size': `${size}px` } as CSSProperties}>
      {url ? (
        <RemoteImage
          url={url}
          width={size * 1.12}
          height={size * 0.84}
          fit="contain"
          radius="var(--corner)"
          fallbackIcon={BagIcon}
          background="var(--backdrop)"
        />
      ) : (
        <Icon icon={BagIcon} size={size / 2} color="accent" thin />
      )}
    </div>
  )
}
