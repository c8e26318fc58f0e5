/*
 * Turns the outcome of a fact check into a callout card. The status picks the card's title, colour
 * and icon, and the counts become one line of text beneath the title. Claims that were removed or
 * lacked support follow as notes, in that order, and without such claims the card has no body.
 * Status names come from the config, while section names are looked up with the content's own
 * labels passed along.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { ClaimNote } from '../../ClaimNote.tsx'
import type { ProductContent, ProductFactValidation } from '../product-content.ts'
import { type ProductDescriptionConfig, sectionLabel } from '../product-description-config.ts'

interface ProductFactsPanelProps {
  check: ProductFactValidation
  content: ProductContent
  config: ProductDescriptionConfig
}

/** How a description stands against what is known of the product, and what was taken out for that. */
export function ProductFactsPanel({ check, content, config }: ProductFactsPanelProps) {
  const copyText = useCopyText()
  const { status, counts, removed, unsupported } = check
  // Just these two statuses give the card its warning look.
  const isMended = status === 'removed' || status === 'repaired'
  const labelOf = (section: string) => sectionLabel(config, section, content.sectionLabels)
  // The order follows the config, not the counts. A count that is missing or 0 yields an empty
  // array, which flatMap drops: with 3 for the first status and 0 for the second, only "label: 3"
  // is shown.
  const countsText = config.factStatuses
    .flatMap(({ key, label }) => (counts.get(key) ? [`${label}: ${counts.get(key)}`] : []))
    .join('، ')
  return (
    <CalloutCard
      outlined
      tone={isMended ? 'warning' : 'success'}
      icon={isMended ? WarningIcon : SuccessIcon}
      title={optionLabel(config.validationStatuses, status, copyText('بررسی درستی اطلاعات'))}
      message={wrapLtrRuns(countsText)}
      data-testid={`pd-facts-${status}`}
    >
      {removed.length + unsupported.length > 0 && (
        <Column gap={8}>
          {removed.map(({ text, section, reasons }, index) => (
            <ClaimNote key={index} text={text} details={[copyText('حذف شد'), labelOf(section), ...reasons]} />
          ))}
          {unsupported.map(({ text, section, fix }, index) => {
            // A fix of blanks alone trims to an empty string and is treated like a missing one: no
            // replacement is shown, and the note says removed instead of corrected.
            const replacement = fix?.trim()
            return (
              <ClaimNote
                key={index}
                text={text}
                replacement={replacement && `${copyText('اصلاح‌شده:')} ${replacement}`}
                details={[copyText(replacement ? 'اصلاح شد' : 'حذف شد'), labelOf(section)]}
              />
            )
          })}
        </Column>
      )}
    </CalloutCard>
  )
}
