import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { Row } from '#ui/layout/Row.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SavedVersion } from '../runs/saved-version.ts'

interface VersionHistorySheetProps {
  versions: readonly SavedVersion[]
  current: number
  /** Gets the number of the version that the user wants back: `close` of the sheet that shows this. */
  onRestore: (version: number) => void
}

/** The saved versions of a result, the latest first. */
export function VersionHistorySheet({ versions, current, onRestore }: VersionHistorySheetProps) {
  const copyText = useCopyText()
  if (versions.length === 0) {
    return (
      <Text color="text-muted" align="center" style={{ paddingBlock: 20 }}>
        {copyText('هنوز نسخه‌ای ذخیره نشده است.')}
      </Text>
    )
  }
  return (
    <WideRows>
      {versions
        .toSorted((one, other) => other.version - one.version)
        .map(({ version, label, summary, createdAt }) => (
          <ActionRow
            key={version}
            title={wrapLtrRuns([copyText('نسخهٔ {n}', { n: version }), label].filter(Boolean).join(' — '))}
            subtitle={wrapLtrRuns([summary, createdAt && relativeTimeText(createdAt)].filter(Boolean).join(' · '))}
            trailing={
              version === current ? (
                <Text type="label-2" color="readable-accent">
                  {copyText('نسخهٔ فعلی')}
                </Text>
              ) : (
                // Its label ends where those without a button do.
                <Row as="span" flush="end">
                  <AppButton
                    variant="ghost"
                    fullWidth={false}
                    label={copyText('بازگرداندن')}
                    onPress={() => onRestore(version)}
                    data-testid={`restore-${version}`}
                  />
                </Row>
              )
            }
            data-testid={`version-${version}`}
          />
        ))}
    </WideRows>
  )
}
