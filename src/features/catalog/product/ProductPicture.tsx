import { useContext } from 'react'
import { BagIcon, Icon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { BonesContext } from '#ui/text/BonesContext.ts'
import styles from './product.module.css'

/** The product itself, in a glow that reaches beyond it. */
export function ProductPicture({ url, size }: { url: string | null; size: number }) {
  if (useContext(BonesContext)) return <SkeletonBlock width={size * 1.25} height={size} radius={24} />
  return (
    <div className={styles.picture} style={{ '--size': `${size}px` }}>
      {url ? (
        <RemoteImage
          url={url}
          width={size * 1.12}
          height={size * 0.84}
          fit="contain"
          radius="var(--corner)"
          fallbackIcon={BagIcon}
          background="transparent"
        />
      ) : (
        <Icon icon={BagIcon} size={size / 2} color="accent" thin />
      )}
    </div>
  )
}
