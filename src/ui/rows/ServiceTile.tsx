import { artLight } from '#core/theme/art-pictures.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { FirstFittingText } from '#ui/text/FirstFittingText.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './ServiceTile.module.css'

interface ServiceTileProps {
  artKey: string
  title: string
  subtitle?: string
  /** Shown in place of the subtitle where it fits. */
  description?: string
  /** In a corner, such as that a service comes soon. */
  badge?: string
  onPress: () => void
  /** The picture beside the texts instead of above them. */
  wide?: boolean
  enabled?: boolean
  artSize?: number
  showsSubtitle?: boolean
}

/** A service on the home page and in the store. */
export function ServiceTile(props: ServiceTileProps) {
  const { artKey, title, subtitle, description, badge, onPress } = props
  const { wide = false, enabled = true, artSize = 64, showsSubtitle = true } = props
  const subtitles = [description, subtitle].flatMap((text) => text || [])
  return (
    <Pressable
      className={`${styles.tile} ${wide ? styles.wide : ''}`}
      style={{ '--light': artLight(artKey) }}
      onPress={onPress}
      disabled={!enabled}
      label={[title, subtitles[0], badge].filter(Boolean).join('، ')}
    >
      <div className={styles.art}>
        <ArtImage artKey={artKey} size={wide ? 68 : artSize} />
      </div>
      <div className={styles.texts}>
        <FitText type="heading-6" weight={800} lineHeight={1.4}>
          {title}
        </FitText>
        {showsSubtitle && <FirstFittingText texts={subtitles} type="body-3" lineHeight={1.45} />}
      </div>
      {badge && (
        <Text type="label-3" weight={700} color="accent" className={styles.badge}>
          {badge}
        </Text>
      )}
    </Pressable>
  )
}
