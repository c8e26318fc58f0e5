/*
 * Shows a document's counts as a row of toned pills, or nothing when no count is above zero.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import type { WrittenDocument } from '../records/written-document.ts'

/** How large a document is, and how well it is backed. */
export function DocumentStatsChips({ document }: { document: WrittenDocument }) {
  const copyText = useCopyText()
  const { sourceCount, wordCount, quality } = document
  // The order here is the order on screen, and zeros are dropped: 3 sources and 0 words leave only
  // the sources pill of those two. `as const` keeps labels and tones as literal types, and each
  // label doubles as the React key, so labels must differ.
  const chips = (
    [
      ['{n} منبع', sourceCount, 'accent'],
      ['{n} کلمه', wordCount, 'neutral'],
      ['{n} بند با منبع', quality.claimsWithSources, 'neutral'],
      ['{n} استناد تأییدشده', quality.citationsVerified, 'success'],
      ['{n} بند اصلاح‌شده', quality.claimsSoftened, 'info'],
      ['{n} ادعای بی‌پشتوانه حذف شد', quality.claimsRemoved, 'warning'],
      ['{n} عدد تأییدنشده', quality.unverifiedNumbers, 'warning'],
    ] as const
  ).filter(([, count]) => count > 0)
  if (chips.length === 0) return null
  return (
    <Row wrap gap={6} data-testid="document-stats">
      {chips.map(([label, count, tone]) => (
        <TonePill key={label} label={copyText(label, { n: count })} tone={tone} />
      ))}
    </Row>
  )
}
