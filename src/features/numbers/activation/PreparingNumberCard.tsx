/*
 * Tells the user that the payment is recorded and the number is on its way. The card starts
 * nothing itself: NumberInUse draws it while a paid, running activation has no number and isn't
 * being cancelled, and drops it afterwards.
 */
import { LoaderCircle } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { Working } from './Working.tsx'

export function PreparingNumberCard() {
  const copyText = useCopyText()
  return (
    <AppCard padding={{ x: 16, y: 24 }}>
      <Column gap={12} align="center">
        <Working icon={LoaderCircle} size={32} />
        <Text type="heading-5" weight={800} align="center">
          {copyText('در حال آماده‌سازی شماره')}
        </Text>
        <Text color="text-secondary" align="center">
          {copyText('پرداخت شما ثبت شد و شماره معمولاً ظرف چند ثانیه آماده می‌شود. همین صفحه خودکار به‌روز می‌شود.')}
        </Text>
      </Column>
    </AppCard>
  )
}
