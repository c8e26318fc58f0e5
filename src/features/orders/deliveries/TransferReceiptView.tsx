import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Icon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { DeliveryTransfer, TransferReceipt } from '../order-delivery.ts'
import { CopyFieldRow } from './CopyFieldRow.tsx'

/** Where a transfer of credit stands or, once it is done, the proof of it. */
export function TransferReceiptView({ transfer, orderId }: { transfer: DeliveryTransfer; orderId: string }) {
  const { receipt, to } = transfer
  return receipt ? <Receipt receipt={receipt} to={to} orderId={orderId} /> : <Stage transfer={transfer} />
}

function Stage({ transfer: { stage, to } }: { transfer: DeliveryTransfer }) {
  const copyText = useCopyText()
  const color = toneColors(stage.tone).foreground
  return (
    <Column gap={8} data-testid="topup-stage">
      <Row gap={8}>
        {stage.isWaiting && <Spinner size={18} stroke={2} color={color} />}
        <Text type="heading-6" weight={700} color={color}>
          {stage.label}
        </Text>
      </Row>
      {stage.description && <Text color="text-secondary">{stage.description}</Text>}
      {to && <CopyFieldRow label={copyText('حساب مقصد')} value={to} />}
    </Column>
  )
}

function Receipt({ receipt, to, orderId }: { receipt: TransferReceipt; to: string | null; orderId: string }) {
  const copyText = useCopyText()
  const credit = `${receipt.amount} ${receipt.currency}`.trim()
  return (
    <Column gap={12} data-testid="topup-receipt">
      <Row gap={8}>
        <Icon icon={SuccessIcon} size={20} color="success" />
        <Text type="heading-6" weight={700} color="success">
          {copyText('شارژ حساب UUSD با موفقیت انجام شد')}
        </Text>
      </Row>
      {credit && <CopyFieldRow label={copyText('مبلغ شارژ')} value={credit} />}
      {to && <CopyFieldRow label={copyText('حساب مقصد (Public Key)')} value={to} />}
      {receipt.transactionId && (
        <CopyFieldRow label={copyText('شناسهٔ تراکنش (Transaction ID)')} value={receipt.transactionId} />
      )}
      {receipt.hash && <CopyFieldRow label={copyText('کد پیگیری')} value={receipt.hash} />}
      {receipt.at && (
        <Column gap={4}>
          <Text type="label-2" color="text-muted">
            {copyText('زمان تراکنش')}
          </Text>
          <Text weight={600}>{formatJalaliLongDateTime(receipt.at)}</Text>
        </Column>
      )}
      <CopyFieldRow label={copyText('شمارهٔ سفارش')} value={orderId} />
      <Text type="body-3">
        {copyText(
          'این اعتبار مستقیم به حساب بالا منتقل شده است و کدی برای وارد کردن ندارد. شناسه و کد پیگیری برای پیگیری با پشتیبانی به کار می‌آیند.',
        )}
      </Text>
    </Column>
  )
}
