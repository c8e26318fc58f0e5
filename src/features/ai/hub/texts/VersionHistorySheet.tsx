import { useCopyText } from '#core/theme/copy-text.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SavedVersion } from '../runs/saved-version.ts'
import { VersionRow } from './VersionRow.tsx'

interface VersionHistorySheetProps {
  versions: readonly SavedVersion[]
  current: number
  /** Gets the number of the version that the user wants back: `close` of the sheet that shows this. */
  onRestore: (version: number) => void
}

/** The saved versions of a result. */
export function VersionHistorySheet({ versions, current, onRestore }: VersionHistorySheetProps) {
  const copyText = useCopyText()
  if (versions.length === 0) {
    return (
      <Text color="text-muted" align="center" style={{ paddingBlock: 20 }}>
        {copyText('هنوز نسخهای ذخیره نشده است.')}
      </Text>
    )
  }
  return (
    <WideRows>
      {versions.map(({ version, label, summary, createdAt }) => (
        <VersionRow
          key={version}
          version={version}
          isCurrent={version === current}
          title={[copyText('نسخهٔ {n}', { n: version }), label].filter(Boolean).join(' — ')}
          subtitle={[summary, createdAt && relativeTimeText(createdAt)].filter(Boolean).join(' · ')}
          restoreLabel={copyText('بازگرداندن')}
          onRestore={onRestore}
        />
      ))}
    </WideRows>
  )
}
