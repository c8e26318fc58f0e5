import { orderFamilyArtKey } from '#core/theme/art-pictures.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import styles from './OrderThumbnail.module.css'

interface OrderThumbnailProps {
  family: string
  imageUrl: string | null
  size: number
}

/** The picture of an order, or its family's illustration. */
export function OrderThumbnail({ family, imageUrl, size }: OrderThumbnailProps) {
  return (
    <span aria-hidden className={styles.frame} style={{ inlineSize: size, blockSize: size }}>
      {imageUrl ? (
        <RemoteImage url={imageUrl} width={size - 2} height={size - 2} radius="0" />
      ) : (
        <ArtImage artKey={orderFamilyArtKey(family)} size={size * 0.88} />
      )}
    </span>
  )
}
