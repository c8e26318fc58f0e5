/*
 * Lists the saved versions of a text, newest first, and passes the number of the chosen one to the
 * caller's `restore`. The history helper opens the list and connects the two, so this code never
 * changes the text itself.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import type { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import type { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { VersionRow } from '#features/ai/hub/texts/VersionRow.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { WideRows } from '#ui/rows/WideRows.tsx'

/**
 * `version` is the number of the version in use now; the list compares each entry with it to mark
 * the current row.
 */
interface KeptText {
  readonly version: number
  readonly versions: readonly SavedVersion[]
}

/** Lets the user bring back an earlier version of an ad or a description. */
export const chooseVersion = (state: ToolState<unknown>, text: KeptText, restore: (version: number) => unknown) =>
  chooseFromHistory<number>(state, {
    title: copyText('نسخهها'),
    // `choose` takes the row's version number, which then reaches `restore` through `open`.
    build: (choose) => <TextVersionList {...text} onRestore={choose} />,
    open: restore,
  })

/**
 * Sorts a copy, since `versions` is readonly: 1, 3, 2 is shown as 3, 2, 1. Empty labels, summaries
 * and dates are filtered out before joining, so that no separator is left dangling.
 */
function TextVersionList({
  version: current,
  versions,
  onRestore,
}: KeptText & { onRestore: (version: number) => void }) {
  const copyText = useCopyText()
  return (
    <WideRows>
      {versions
        .toSorted((one, other) => other.version - one.version)
        .map(({ version, label, summary, createdAt }) => (
          <VersionRow
            key={version}
            version={version}
            isCurrent={version === current}
            currentLabel={copyText('فعلی')}
            title={wrapLtrRuns([copyText('نسخهٔ {n}', { n: version }), label].filter(Boolean).join('، '))}
            subtitle={wrapLtrRuns([summary, createdAt && relativeTimeText(createdAt)].filter(Boolean).join('، '))}
            restoreLabel={copyText('برگرداندن')}
            onRestore={onRestore}
          />
        ))}
    </WideRows>
  )
}
