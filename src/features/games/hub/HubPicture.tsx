/*
 * Shows a picture fitted whole into a square of the given size, or an icon badge of that size when
 * the address is null, undefined or empty.
 */
import type { IconDrawing } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'

interface HubPictureProps {
  url: string | null | undefined
  /** In its place where there is none. */
  icon: IconDrawing
  size: number
}

export function HubPicture({ url, icon, size }: HubPictureProps) {
  if (!url) return <IconBadge icon={icon} size={size} />
  return <RemoteImage url={url} width={size} height={size} fit="contain" background="transparent" fallbackIcon={icon} />
}
