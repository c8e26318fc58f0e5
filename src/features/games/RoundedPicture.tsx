import { GameIcon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'

interface RoundedPictureProps {
  url: string | null
  /** Width by height. */
  ratio: number
  radius: number
}

/** A game's picture, as wide as its place. */
export function RoundedPicture({ url, ratio, radius }: RoundedPictureProps) {
  return (
    <div style={{ aspectRatio: ratio }}>
      <RemoteImage url={url} width="100%" height="100%" radius={radius} fallbackIcon={GameIcon} />
    </div>
  )
}
