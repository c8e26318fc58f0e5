import { Landmark } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { ClockIcon, DangerIcon, Icon, WalletIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { BankPageNote } from './BankPageNote.tsx'
import { PaymentMethodList } from './PaymentMethodList.tsx'
import type { PaymentMethodSheetState } from './payment-method-sheet-state.ts'
import type { PaymentOptions } from './payment-options.ts'
import { WalletSplitSwitch } from './WalletSplitSwitch.tsx'

interface PaymentMethodSheetProps {
  payment: PaymentMethodSheetState
  close: (paymentId?: string) => void
  /** Shows another order in place of this payment. */
  openOrder: (orderId: string) => void
}

/** Lets the user choose how to pay an order, and pays it. */
export function PaymentMethodSheet(props: PaymentMethodSheetProps) {
  const { options, error } = useNotifierState(props.payment)
  const copyText = useCopyText()
  if (options?.methods.length === 0) {
    return (
      <Column justify="center" style={{ minBlockSize: 240 }}>
        <EmptyState
          title={copyText('روش پرداختی در دسترس نیست')}
          message={copyText('کمی بعد دوباره تلاش کنید.')}
          icon={DangerIcon}
        />
      </Column>
    )
  }
  if (options) return <PaymentMethods {...props} options={options} />
  return (
    <Column align="center" justify="center" style={{ minBlockSize: 260 }}>
      {error === undefined ? (
        <Spinner size={36} />
      ) : (
        // Not every page beneath could open this payment again.
        <ErrorStateView error={error} compact alwaysRetry onRetry={() => void props.payment.reload()} />
      )}
    </Column>
  )
}

function PaymentMethods({ payment, close, openOrder, options }: PaymentMethodSheetProps & { options: PaymentOptions }) {
  const copyText = useCopyText()
  const { selected, useWallet, busy, agreedPrice, earlierOrder } = useNotifierState(payment)
  const isThroughBank = selected !== undefined && selected !== 'wallet'
  return (
    <Column gap={12}>
      <GlowCard glow={1} data-testid="pay-total">
        <Row gap={8} wrap>
          <Icon icon={WalletIcon} color="readable-accent" />
          <Text type="heading-6" weight={800} style={{ flex: 'none' }}>
            {copyText('مبلغ سفارش')}
          </Text>
          <Row grow="6rem" justify="end">
            <MoneyText money={options.total} type="heading-4" weight={900} color="readable-accent" />
          </Row>
        </Row>
      </GlowCard>
      {earlierOrder !== undefined && (
        <CalloutCard
          outlined
          role="status"
          data-testid="pay-earlier-order"
          tone="warning"
          icon={ClockIcon}
          title={copyText('همین خرید در حال بررسی است')}
          message={copyText(
            'سفارش قبلی شما پرداخت شده و منتظر تأیید بانک است. اگر همان را می‌خواهید، دوباره پرداخت نکنید.',
          )}
          actionLabel={copyText('مشاهدهٔ سفارش')}
          onAction={() => openOrder(earlierOrder)}
        />
      )}
      {agreedPrice !== undefined && (
        <CalloutCard
          outlined
          data-testid="pay-price-changed"
          tone="warning"
          icon={WarningIcon}
          title={copyText('قیمت تغییر کرده است')}
          message={copyText('پیش از ثبت سفارش {price} تومان بود.', { price: agreedPrice })}
        />
      )}
      <PaymentMethodList
        label={copyText('پرداخت')}
        methods={options.methods}
        balance={options.walletBalance}
        selected={selected}
        onSelect={(method) => payment.select(method)}
      />
      {isThroughBank && options.canSplit && (
        <WalletSplitSwitch
          checked={useWallet}
          onChange={(checked) => payment.setUseWallet(checked)}
          bankShare={options.splitGateway}
        />
      )}
      {isThroughBank && <BankPageNote />}
      <PrimaryButton
        data-testid="pay-go"
        label={isThroughBank ? copyText('رفتن به درگاه پرداخت') : copyText('پرداخت از کیف پول')}
        icon={isThroughBank ? Landmark : WalletIcon}
        loading={busy}
        onPress={selected === undefined ? undefined : () => void payment.submit(close)}
      />
    </Column>
  )
}
