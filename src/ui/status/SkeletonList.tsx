import { clamp } from '#core/clamp.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { screenSize } from '#platform/screen-size.ts'
import { Column } from '#ui/layout/Column.tsx'
import { type Padding, paddingStyle } from '#ui/layout/spacing.ts'
import { SkeletonBlock } from './SkeletonBlock.tsx'
import styles from './SkeletonList.module.css'

const rowHeight = 84

interface SkeletonListProps {
  /** Shown however little room there is; more fill the room that there is. */
  minimum?: number
  /** Only where nothing around gives the page's padding. */
  padding?: Padding
}

export function SkeletonList({ minimum = 6, padding }: SkeletonListProps) {
  const copyText = useCopyText()
  const rows = clamp(Math.ceil(screenSize().height / rowHeight), minimum, 60)
  return (
    <div
      role="status"
      aria-label={copyText('در حال بارگذاری')}
      className={styles.list}
      style={{ minBlockSize: minimum * rowHeight, ...paddingStyle(padding) }}
    >
      {Array.from({ length: rows }, (_, index) => (
        <div key={index} className={styles.row}>
          <SkeletonBlock width={48} height={48} radius="var(--radius-md)" />
          <Column grow gap={8}>
            <SkeletonBlock width={160} height={14} />
            <SkeletonBlock width={100} height={12} />
          </Column>
          <SkeletonBlock width={64} height={14} />
        </div>
      ))}
    </div>
  )
}
