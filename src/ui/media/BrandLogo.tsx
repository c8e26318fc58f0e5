import { useCopyText } from '#core/theme/copy-text.ts'
import logo from '/assets/brand/varnelo-logo.svg'

export function BrandLogo({ height, className }: { height: number; className?: string }) {
  const copyText = useCopyText()
  return <img src={logo} alt={copyText('وارنلو')} height={height} className={className} draggable={false} />
}
