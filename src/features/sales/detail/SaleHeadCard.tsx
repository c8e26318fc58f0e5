/*
 * Heads the details of a sale: the product and its status first, then, below a divider, the
 * request number and the dates. It only formats what the sale holds.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Sale } from '../sale.ts'
import { SaleStatusBanner } from './SaleStatusBanner.tsx'

export function SaleHeadCard({ sale }: { sale: Sale }) {
  const copyText = useCopyText()
  // createdAt is formatted for every sale, so it must be present. settledAt may be missing, and
  // its row is then left out instead of showing an empty date; the same goes for the description
  // of the status.
  const { id, product, status, createdAt, settledAt } = sale
  return (
    <AppCard>
      <Column gap={8}>
        <Text color="text-secondary">{product}</Text>
        <SaleStatusBanner status={status} />
        {status.description && <Text color="text-secondary">{status.description}</Text>}
      </Column>
      <Divider space={[12, 4]} />
      <LabelValueRow label={copyText('شمارهٔ درخواست')}>
        <MonoCopyText text={id} copyable />
      </LabelValueRow>
      <LabelValueRow label={copyText('تاریخ ثبت')}>
        <Text>{formatJalaliLongDateTime(createdAt)}</Text>
      </LabelValueRow>
      {settledAt && (
        <LabelValueRow label={copyText('تاریخ تسویه')}>
          <Text>{formatJalaliLongDateTime(settledAt)}</Text>
        </LabelValueRow>
      )}
    </AppCard>
  )
}
