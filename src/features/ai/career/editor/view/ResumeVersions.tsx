/*
 * Lists the saved versions in the order they come in, marks the one whose number equals `current`,
 * and passes `onRestore` on to the rows. Title and subtitle are joined from their parts after the
 * empty ones are dropped: a version without a label is titled by its number alone, and one without
 * a summary shows just its age, with no stray separator.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { VersionRow } from '#features/ai/hub/texts/VersionRow.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { WideRows } from '#ui/rows/WideRows.tsx'

interface ResumeVersionsProps {
  versions: readonly SavedVersion[]
  current: number
  /** Gets the number of the version that the user wants back. */
  onRestore: (version: number) => void
}

export function ResumeVersions({ versions, current, onRestore }: ResumeVersionsProps) {
  const copyText = useCopyText()
  return (
    <WideRows>
      {versions.map(({ version, label, summary, createdAt }) => (
        <VersionRow
          key={version}
          version={version}
          isCurrent={version === current}
          currentLabel={copyText('فعلی')}
          title={wrapLtrRuns([copyText('نسخهٔ {n}', { n: version }), label].filter(Boolean).join(' · '))}
          subtitle={[summary, createdAt && relativeTimeText(createdAt)].filter(Boolean).join(' · ')}
          restoreLabel={copyText('بازگردانی')}
          onRestore={onRestore}
        />
      ))}
    </WideRows>
  )
}
