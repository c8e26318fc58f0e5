import { BagIcon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'

/** What is traded, at the beginning of a row. */
export const ProductPicture = ({ url, size = 56 }: { url: string | null | undefined; size?: number }) => (
  <RemoteImage url={url} width={size} height={size} radius={12} fallbackIcon={BagIcon} background="sunken" />
)
