import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SavedVersion } from '../runs/saved-version.ts'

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
    <Column>
      {versions.map(({ version, label, summary, createdAt }) => (
        <ActionRow
          key={version}
          title={[copyText('نسخهٔ {n}', { n: version }), label].filter(Boolean).join(' — ')}
          subtitle={[summary, createdAt && relativeTimeText(createdAt.toISOString())].filter(Boolean).join(' · ')}
          trailing={
            version === current ? (
              <Text type="label-2" color="accent">
                {copyText('نسخهٔ فعلی')}
              </Text>
            ) : (
              <AppButton
                variant="ghost"
                fullWidth={false}
                label={copyText('بازگرداندن')}
                onPress={() => onRestore(version)}
                data-testid={`restore-${version}`}
              />
            )
          }
        />
      ))}
    </Column>
  )
}
