/*
 * Draws a table with one column for each capacity on offer and one row for each compared property,
 * followed by an optional note and a button to the full guide. The columns come from the game's
 * options and the rows from the general capacity info; the capacity key joins them in each cell.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { BookIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './CapacityGuideSheet.module.css'
import type { PsCapacityInfo } from './ps-capacity-info.ts'
import type { PsCapacityOption } from './ps-game.ts'

interface CapacityGuideSheetProps {
  info: PsCapacityInfo
  options: readonly PsCapacityOption[]
}

/**
 * Fixes the columns from left to right in source order, however the options arrive. An option
 * whose capacity is not listed here gets no column.
 */
const order = ['c1', 'c2', 'c3', 'full']

/** Compares the capacities side by side. */
export function CapacityGuideSheet({ info, options }: CapacityGuideSheetProps) {
  const copyText = useCopyText()
  const { comparison, comparisonNote, guideUrl } = info
  // A capacity without an option is skipped: options full and c1 give the columns c1 and full, and
  // --columns becomes 2. If a capacity occurs twice, the first option is used. A row without a
  // cell for a shown capacity gets a dash, which keeps the columns aligned.
  const shown = order.flatMap((key) => options.find(({ capacity }) => capacity === key) ?? [])
  return (
    <Column gap={16} data-testid="ps-guide-sheet">
      <table className={styles.table} style={{ '--columns': shown.length }}>
        <thead>
          <tr>
            <td />
            {shown.map(({ capacity, label }) => (
              <th key={capacity} scope="col">
                <Text type="label-2" weight={800} align="center">
                  {label}
                </Text>
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {comparison.map(({ label, cells }, index) => (
            <tr key={index}>
              <th scope="row">
                <Text type="label-2">{label}</Text>
              </th>
              {shown.map(({ capacity }) => (
                <td key={capacity}>
                  <Text type="body-3" align="center">
                    {cells.get(capacity) ?? '—'}
                  </Text>
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
      {comparisonNote && (
        <Text type="body-3" color="text-muted">
          {comparisonNote}
        </Text>
      )}
      {guideUrl && (
        <PrimaryButton
          label={copyText('راهنمای کامل ظرفیت‌ها')}
          icon={BookIcon}
          onPress={() => void openInAppBrowser(guideUrl)}
        />
      )}
    </Column>
  )
}
