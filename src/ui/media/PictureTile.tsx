import type { ReactNode } from 'react'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { BoltIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './PictureTile.module.css'

interface PictureTileProps {
  /** Fills the upper part. */
  picture: ReactNode
  /** Stands over the whole picture, such as "sold out". */
  cover?: string | false
  /** In the picture's corner. */
  badge?: ReactNode
  /** In pixels; without it the tile fills its place. */
  width?: number | undefined
  /** Read aloud in place of the content. */
  label: string
  onPress: () => void
  children: ReactNode
  'data-testid'?: string
}

/** Goods in a strip or grid, under their picture. */
export function PictureTile({ picture, cover, badge, width, children, ...pressable }: PictureTileProps) {
  return (
    <Pressable {...pressable} className={styles.tile} style={{ inlineSize: width }}>
      <div className={styles.picture}>
        {picture}
        {cover && (
          <div className={styles.cover}>
            <Text type="heading-6" weight={800}>
              {cover}
            </Text>
          </div>
        )}
        {badge}
      </div>
      <Column grow padding={12}>
        {children}
      </Column>
    </Pressable>
  )
}

/** `instant` for what is delivered at once. */
export function PictureTileBadge({ text, instant }: { text: string; instant: boolean }) {
  return (
    <span className={styles.badge}>
      {instant && <Icon icon={BoltIcon} size={10} color="accent" />}
      <Text type="label-3" lines={1} color={instant ? 'accent' : 'text-secondary'} className={styles.badgeText}>
        {text}
      </Text>
    </span>
  )
}
