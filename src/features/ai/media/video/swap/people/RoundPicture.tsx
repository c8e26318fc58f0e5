/*
 * Hands a picture's id and address to AssetPicture, together with a person icon, inside a span
 * that passes the size and ring colour to the stylesheet as custom properties.
 */
import { UserIcon } from '#ui/icons.tsx'
import { AssetPicture } from '../../parts/AssetPicture.tsx'
import type { VideoAsset } from '../../video-asset.ts'
import styles from './RoundPicture.module.css'

interface RoundPictureProps {
  picture: VideoAsset | null | undefined
  size: number
  ring?: 'accent' | 'border' | 'warning'
}

/** A face, or the place for one. */
export function RoundPicture({ picture, size, ring }: RoundPictureProps) {
  return (
    <span className={styles.picture} style={{ '--size': `${size}px`, '--ring': ring && `var(--color-${ring})` }}>
      <AssetPicture id={picture?.id ?? ''} url={picture?.url} icon={UserIcon} />
    </span>
  )
}
