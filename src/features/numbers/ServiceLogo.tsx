/*
 * Draws a service's logo in a square box of the given size. The service's own iconUrl comes first,
 * then the picture servicePicture finds for the current theme, then a grid icon.
 */
import { LayoutGrid } from 'lucide-react'
import { useWatch } from '#core/state/react.ts'
import { isDarkProvider } from '#core/theme/is-dark.ts'
import { Icon } from '#ui/icons.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import type { NumberService } from './number-offer.ts'
import styles from './ServiceLogo.module.css'
import { servicePicture } from './service-pictures.ts'

interface ServiceLogoProps {
  service: NumberService
  size: number
}

export function ServiceLogo({ service, size }: ServiceLogoProps) {
  return (
    <span className={styles.box} style={{ inlineSize: size, blockSize: size }}>
      <Logo service={service} size={size} />
    </span>
  )
}

function Logo({ service, size }: ServiceLogoProps) {
  // The theme is watched before any return, as React needs the same hooks to run on each render.
  const isDark = useWatch(isDarkProvider)
  const picture = servicePicture(service, isDark)
  if (service.iconUrl) {
    const side = size * 0.7
    return (
      <RemoteImage
        url={service.iconUrl}
        width={side}
        height={side}
        fit="contain"
        radius="var(--radius-sm)"
        fallbackIcon={LayoutGrid}
        background="inherit"
      />
    )
  }
  if (!picture) return <Icon icon={LayoutGrid} size={size * 0.46} color="text-secondary" />
  // Rounded to whole pixels: a size of 48 gives 35.52, so 36. The remote image above keeps its
  // fraction, 33.6.
  const side = Math.round(size * 0.74)
  return <img src={picture} alt="" width={side} height={side} decoding="async" draggable={false} />
}
