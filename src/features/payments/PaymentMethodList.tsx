import { Landmark } from 'lucide-react'
import { useId } from 'react'
import type { Money } from '#core/api/money.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Radio } from '#ui/fields/Radio.tsx'
import { WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { PaymentMethodOption } from './payment-options.ts'

interface PaymentMethodListProps {
  /** Spoken name of the choice. */
  label: string
  methods: readonly PaymentMethodOption[]
  /** What the wallet holds, where it can pay. */
  balance?: Money | null
  /** The key of the chosen method. */
  selected: string | undefined
  onSelect: (method: string) => void
}

/** The ways to pay, one of them to be chosen. */
export function PaymentMethodList({ label, methods, balance = null, selected, onSelect }: PaymentMethodListProps) {
  const group = useId()
  return (
    <Column gap={8} role="radiogroup" aria-label={label}>
      {methods.map((method) => (
        <PaymentMethodCard
          key={method.key}
          group={group}
          method={method}
          balance={balance}
          selected={method.key === selected}
          onSelect={() => onSelect(method.key)}
        />
      ))}
    </Column>
  )
}

interface PaymentMethodCardProps {
  group: string
  method: PaymentMethodOption
  balance: Money | null
  selected: boolean
  onSelect: () => void
}

function PaymentMethodCard({ group, method, balance, selected, onSelect }: PaymentMethodCardProps) {
  const copyText = useCopyText()
  const isWallet = method.kind === 'wallet'
  return (
    <label>
      <GlowCard glow={selected ? 1 : 0} radius={18} padding={12} data-testid={`pay-method-${method.key}`}>
        <Row gap={12}>
          <Radio name={group} checked={selected} onChange={onSelect} />
          <IconBadge icon={isWallet ? WalletIcon : Landmark} size={42} />
          <Column grow gap={2} style={{ marginInlineStart: 4 }}>
            <Text type="heading-6" weight={700}>
              {method.label}
            </Text>
            {isWallet && balance ? (
              <Row gap={4}>
                <Text type="body-3">{copyText('موجودی: ')}</Text>
                <MoneyText money={balance} type="body-3" />
              </Row>
            ) : (
              method.opensBrowser && <Text type="body-3">{copyText('پرداخت در درگاه بانکی (مرورگر)')}</Text>
            )}
          </Column>
        </Row>
      </GlowCard>
    </label>
  )
}
