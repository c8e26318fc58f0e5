/*
 * Draws a wrapping row of round face pictures, each one a button. The caller decides what a press
 * does and which faces are weak, so the same row serves both the faces within one photo and photos
 * used elsewhere.
 */
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { VideoAsset } from '../../video-asset.ts'
import styles from './RoundPicture.module.css'
import { RoundPicture } from './RoundPicture.tsx'

interface Face {
  /**
   * Serves as React key and test id, so it must be unique within the row. It isn't read out: the
   * spoken label counts by position, from 1.
   */
  readonly name: string
  readonly picture: VideoAsset | null
  /** It may come out badly. */
  readonly isWeak: boolean
  readonly onPress: () => void
}

interface FaceRowProps {
  faces: readonly Face[]
  /**
   * Holds for the whole row; there is no way to lock a single face.
   */
  disabled: boolean
  /** Stands before them. */
  children?: ReactNode
}

/** Faces to choose one of. */
export function FaceRow({ faces, disabled, children }: FaceRowProps) {
  const copyText = useCopyText()
  return (
    <Row wrap gap={8}>
      {children}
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
    </Row>
  )
}
