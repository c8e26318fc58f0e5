import { Banknote } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PaymentMethodList } from '#features/payments/PaymentMethodList.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { AiIcon, GiftIcon, Icon, LockIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TopUpHero } from './TopUpHero.tsx'
import { TopUpPresetGrid } from './TopUpPresetGrid.tsx'
import type { TopUpSettings } from './top-up-settings.ts'
import { parseToman, type TopUpState } from './top-up-state.ts'

interface TopUpFormProps {
  topUp: TopUpState
  settings: TopUpSettings
}

const wholeToman = [wholeNumberFormatter]

export function TopUpForm({ topUp, settings }: TopUpFormProps) {
  const copyText = useCopyText()
  const { amount, method, error, refusals } = useNotifierState(topUp)
  const field = useRefusalReveal(refusals)
  const isWide = useIsWide(600)
  const { minimumToman, maximumToman, presetsToman, methods, balance } = settings
  const limits = [
    copyText('حداقل ') + formatGroupedInt(minimumToman),
    copyText(' و حداکثر ') + formatGroupedInt(maximumToman),
    copyText(' تومان'),
  ]
  return (
    <Column gap={isWide ? 48 : 20} padding={{ top: isWide ? 24 : 0 }}>
      <Column ref={field} gap={isWide ? 32 : 20}>
        <TopUpHero balance={balance} />
        <GlowCard radius={22}>
          <Row gap={8} padding={{ bottom: 12 }}>
            <Icon icon={Banknote} color="accent" />
            <Text as="h2" type="heading-5" weight={800}>
              {copyText('مبلغ شارژ (تومان)')}
            </Text>
          </Row>
          <AppTextField
            data-testid="top-up-amount"
            hint={copyText('مبلغ دلخواه را وارد کنید...')}
            value={amount}
            onChange={(text) => topUp.setAmount(text)}
            note={<Text type="body-3">{limits.join('')}</Text>}
            error={error}
            dir="ltr"
            inputMode="numeric"
            enterKeyHint="done"
            formatters={wholeToman}
          />
        </GlowCard>
      </Column>
      {presetsToman.length > 0 && (
        <Column gap={16}>
          <Row gap={8}>
            <Icon icon={AiIcon} color="accent" />
            <Text as="h2" type="heading-5" weight={800} style={{ flex: 1 }}>
              {copyText('مبالغ پیشنهادی')}
            </Text>
            <Text color="text-secondary">{copyText('مبلغ دلخواه')}</Text>
          </Row>
          <TopUpPresetGrid
            presets={presetsToman}
            selected={parseToman(amount)}
            onSelect={(preset) => topUp.setAmount(String(preset))}
          />
        </Column>
      )}
      {methods.length > 1 && (
        <Column gap={12}>
          <Text as="h2" type="heading-5" weight={800}>
            {copyText('درگاه پرداخت')}
          </Text>
          <PaymentMethodList
            label={copyText('درگاه پرداخت')}
            methods={methods}
            selected={method}
            onSelect={(chosen) => topUp.selectMethod(chosen)}
          />
        </Column>
      )}
      <GlowCard glow={0.3} radius={22} padding={24}>
        <Row gap={16}>
          <IconBadge icon={GiftIcon} size={56} />
          <Text weight={600} style={{ flex: 1 }}>
            {copyText('با شارژ کیف پول، خریدهای بعدی را سریع‌تر انجام دهید.')}
          </Text>
        </Row>
      </GlowCard>
    </Column>
  )
}

/** The way on, in sight whatever the form shows. */
export function TopUpFooter({ topUp, onSubmit }: { topUp: TopUpState; onSubmit: () => void }) {
  const copyText = useCopyText()
  const { busy } = useNotifierState(topUp)
  return (
    <Column gap={8}>
      <Text type="body-3" align="center">
        {copyText('پیش از رفتن به درگاه، فیلترشکن را خاموش کنید.')}
      </Text>
      <AppButton
        data-testid="top-up-submit"
        label={copyText('پرداخت و شارژ')}
        icon={LockIcon}
        loading={busy}
        onPress={onSubmit}
      />
    </Column>
  )
}
