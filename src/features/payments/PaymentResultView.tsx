import { Landmark } from 'lucide-react'
import { type ReactNode, Suspense } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { SpringIn } from '#ui/effects/SpringIn.tsx'
import {
  CardIcon,
  CheckIcon,
  ClockIcon,
  CloseIcon,
  Icon,
  type IconDrawing,
  OrdersIcon,
  WalletIcon,
} from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type PaymentRecord, waitsForUser, wentToWallet } from './payment-record.ts'
import styles from './payments.module.css'

interface ResultAction {
  label: string
  onPress: () => void
}

interface PaymentResultViewProps {
  payment: PaymentRecord
  primary: ResultAction
  /** Leads to what was bought with it. */
  bought?: ReactNode
  secondary?: ResultAction
  /** Opens the bank's page again, as long as the payment has one. */
  onToBank: () => void
  /** Lets the user choose another way to pay, where there are several. */
  onOtherWay?: () => void
}

interface OutcomeLook {
  key: 'success' | 'failed' | 'pending' | 'refunded'
  tone: string
  icon: IconDrawing
  title: string
}

function lookOf(payment: PaymentRecord): OutcomeLook {
  const { outcome } = payment
  if (wentToWallet(payment)) {
    return { key: 'refunded', tone: 'info', icon: WalletIcon, title: 'مبلغ به کیف پول شما برگشت' }
  }
  if (outcome === 'success') {
    return { key: 'success', tone: 'accent', icon: CheckIcon, title: 'پرداخت با موفقیت تأیید شد' }
  }
  if (outcome === 'failed') return { key: 'failed', tone: 'danger', icon: CloseIcon, title: 'پرداخت انجام نشد' }
  return { key: 'pending', tone: 'warning', icon: ClockIcon, title: 'در حال بررسی پرداخت' }
}

/** How a payment went, or that nobody knows yet. */
export function PaymentResultView({
  payment,
  primary,
  bought,
  secondary,
  onToBank,
  onOtherWay,
}: PaymentResultViewProps) {
  const copyText = useCopyText()
  const { key, tone, icon, title } = lookOf(payment)
  const mark = (
    <span
      aria-hidden
      data-testid={`payment-${key}`}
      className={styles.outcome}
      style={{ '--tone': `var(--color-${tone})` }}
    >
      <Icon icon={icon} size={54} color="white" />
    </span>
  )
  return (
    <Column data-testid="payment-result" role="status">
      {key === 'success' ? <SpringIn>{mark}</SpringIn> : mark}
      <Text as="h1" type="heading-3" weight={900} align="center" style={{ marginBlockStart: 20 }}>
        {copyText(title)}
      </Text>
      <Text
        color={key === 'refunded' ? 'text' : 'text-secondary'}
        align="center"
        lineHeight={1.7}
        style={{ marginBlock: '8px 16px' }}
      >
        {payment.message}
      </Text>
      <GlowCard>
        <Row gap={8}>
          <Icon icon={OrdersIcon} size={22} color="readable-accent" />
          <Text color="text-secondary">{copyText('مبلغ')}</Text>
          <Row grow justify="end">
            <MoneyText money={payment.amount} weight={900} />
          </Row>
        </Row>
      </GlowCard>
      {bought && (
        <Column padding={{ top: 12 }}>
          <Suspense>{bought}</Suspense>
        </Column>
      )}
      {!payment.terminal && (
        <Column align="center" padding={{ top: 12 }}>
          <Spinner size={26} stroke={2.4} />
        </Column>
      )}
      <Column gap={8} padding={{ top: 20 }}>
        <PrimaryButton data-testid="payment-primary" {...primary} />
        {secondary && <AppButton variant="secondary" {...secondary} />}
        {waitsForUser(payment) && (
          <AppButton
            variant="ghost"
            icon={Landmark}
            label={copyText('رفتن به درگاه پرداخت')}
            onPress={onToBank}
            data-testid="payment-to-bank"
          />
        )}
        {waitsForUser(payment) && onOtherWay && (
          <AppButton
            variant="ghost"
            icon={CardIcon}
            label={copyText('روش دیگر')}
            onPress={onOtherWay}
            data-testid="payment-other-way"
          />
        )}
      </Column>
    </Column>
  )
}
