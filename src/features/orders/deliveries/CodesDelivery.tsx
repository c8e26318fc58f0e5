import { useCopyText } from '#core/theme/copy-text.ts'
import { SpringIn } from '#ui/effects/SpringIn.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CopyValueCard } from '#ui/rows/CopyValueCard.tsx'
import type { OrderDelivery } from '../order-delivery.ts'
import { DeliveryDetailsBox, DeliveryHeading } from './delivery-blocks.tsx'

export function CodesDelivery({ delivery: { codes, details, transactionHash } }: { delivery: OrderDelivery }) {
  const copyText = useCopyText()
  return (
    <Column gap={12}>
      <DeliveryHeading
        title={copyText('کد تحویل شما')}
        subtitle={copyText('از کد زیر برای فعال‌سازی محصول خود استفاده کنید.')}
      />
      {codes.map(({ code, pin, serial }, index) => (
        <Column key={index} gap={12}>
          {code && (
            <SpringIn>
              <CopyValueCard
                data-testid={`delivery-code-${index}`}
                label={codes.length > 1 ? `${copyText('کد')} ${index + 1}` : undefined}
                value={code}
                sensitive
                prominent
                copiedMessage={copyText('کد کپی شد؛ تا یک دقیقه در حافظه می‌ماند.')}
              />
            </SpringIn>
          )}
          {pin && <CopyValueCard label="PIN" value={pin} sensitive />}
          {serial && <CopyValueCard label={copyText('سریال')} value={serial} />}
        </Column>
      ))}
      <DeliveryDetailsBox text={details} />
      {transactionHash && <CopyValueCard label={copyText('کد پیگیری')} value={transactionHash} />}
    </Column>
  )
}
