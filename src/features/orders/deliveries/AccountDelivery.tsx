import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { CopyValueCard } from '#ui/rows/CopyValueCard.tsx'
import type { DeliveredAccount } from '../order-delivery.ts'
import { DeliveryDetailsBox, DeliveryHeading } from './delivery-blocks.tsx'

/** The sign-in of a game-console account. */
export function AccountDelivery({ account, details }: { account: DeliveredAccount; details: string | null }) {
  const copyText = useCopyText()
  return (
    <Column gap={12}>
      <DeliveryHeading
        title={copyText('اکانت پلی‌استیشن شما')}
        subtitle={copyText('با این ایمیل و رمز وارد کنسول یا PlayStation Store شوید.')}
      />
      <CopyValueCard data-testid="delivery-account-email" label={copyText('ایمیل')} value={account.email} />
      <CopyValueCard
        data-testid="delivery-account-password"
        label={copyText('رمز عبور')}
        value={account.password}
        sensitive
        copiedMessage={copyText('رمز کپی شد؛ تا یک دقیقه در حافظه می‌ماند.')}
      />
      <DeliveryDetailsBox text={account.notes} />
      <DeliveryDetailsBox text={details} />
    </Column>
  )
}
