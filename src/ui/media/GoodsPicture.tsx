import { useWatch } from '#core/state/react.ts'
import { isDarkProvider } from '#core/theme/is-dark.ts'
import { BagIcon } from '#ui/icons.tsx'
import styles from './PictureTile.module.css'
import { RemoteImage } from './RemoteImage.tsx'

interface GoodsPictureProps {
  url: string | null
  /** The goods alone, shown on dark surfaces. */
  transparentUrl: string | null
  label?: string
}

/** What a `PictureTile` offers. */
export function GoodsPicture({ url, transparentUrl, label }: GoodsPictureProps) {
  const isCutOut = useWatch(isDarkProvider) && transparentUrl !== null
  return (
    <div className={isCutOut ? styles.cutOut : styles.full}>
      <RemoteImage
        url={isCutOut ? transparentUrl : url}
        width="100%"
        height="100%"
        fit={isCutOut ? 'contain' : 'cover'}
        radius={0}
        fallbackIcon={BagIcon}
        label={label}
        background={isCutOut ? 'transparent' : 'sunken'}
      />
    </div>
  )
}
