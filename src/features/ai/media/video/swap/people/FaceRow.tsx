import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import type { VideoAsset } from '../../video-asset.ts'
import styles from './RoundPicture.module.css'
import { RoundPicture } from './RoundPicture.tsx'

interface Face {
  readonly name: string
  readonly picture: VideoAsset | null
  /** It may come out badly. */
  readonly isWeak: boolean
  readonly onPress: () => void
}

/** Faces to choose one of. */
export function FaceRow({ faces, disabled }: { faces: readonly Face[]; disabled: boolean }) {
  const copyText = useCopyText()
  return (
    <ScrollStrip>
      {faces.map(({ name, picture, isWeak, onPress }, index) => (
        <Pressable
          key={name}
          className={styles.choice}
          label={copyText('چهرهٔ {n}', { n: index + 1 })}
          disabled={disabled}
          onPress={onPress}
          data-testid={name}
        >
          <RoundPicture picture={picture} size={48} ring={isWeak ? 'warning' : 'border'} />
        </Pressable>
      ))}
    </ScrollStrip>
  )
}
