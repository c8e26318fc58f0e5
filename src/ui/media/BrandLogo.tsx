import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { brightnessProvider } from '#core/theme/theme-mode.ts'
import logo from '/assets/brand/varnelo-logo.svg'

export function BrandLogo({ height, className }: { height: number; className?: string }) {
  const copyText = useCopyText()
  const brightness = useWatch(brightnessProvider)
  return (
    <img
      src={`${logo}#${brightness}`}
      alt={copyText('وارنلو')}
      height={height}
      className={className}
      draggable={false}
    />
  )
}
