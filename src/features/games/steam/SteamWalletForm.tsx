import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { decimalAmountFormatter } from '#ui/fields/input-formatters.ts'
import { normalizeAmount } from '#ui/format/digits.ts'
import { CardIcon, GlobeIcon, Icon, OrdersIcon, UserIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TomanPriceText } from '../TomanPriceText.tsx'
import { SteamLoginField } from './SteamLoginField.tsx'
import type { SteamWallet } from './steam-wallet.ts'
import { isQuoting, type SteamWalletState, type SteamWalletValues } from './steam-wallet-state.ts'

interface SteamWalletFormProps {
  wallet: SteamWallet
  state: SteamWalletValues
  form: SteamWalletState
}

const onlyAmounts = [decimalAmountFormatter]

export function SteamWalletForm({ wallet, state, form }: SteamWalletFormProps) {
  const copyText = useCopyText()
  const { amount, currency, amountError } = state
  const isDollar = currency === 'USD'
  return (
    <>
      <GlowCard glow={0.6}>
        <Row gap={12}>
          <ArtImage artKey="wallet" size={84} />
          <Column grow>
            <Text as="h2" type="heading-4" weight={900}>
              {copyText('شارژ مستقیم کیف پول استیم')}
            </Text>
            <Text color="text-secondary" lineHeight={1.6}>
              {copyText('فقط نام کاربری استیم لازم است؛ هرگز رمز عبور یا کد Steam Guard نمی‌خواهیم.')}
            </Text>
          </Column>
        </Row>
      </GlowCard>
      <SectionHeader title={copyText('ارز کیف پول')} icon={GlobeIcon} />
      <Row gap={8} wrap>
        {wallet.currencies.map(({ code, label }) => (
          <SelectChip
            key={code}
            data-testid={`steam-currency-${code}`}
            label={label}
            selected={code === currency}
            onPress={() => form.selectCurrency(code)}
          />
        ))}
      </Row>
      <SectionHeader title={copyText('مبلغ شارژ')} icon={CardIcon} />
      <Column gap={16}>
        {isDollar && <Presets wallet={wallet} state={state} form={form} />}
        <AppTextField
          data-testid="steam-amount"
          label={copyText('مبلغ ({currency})', { currency })}
          {...(isDollar && { hint: `${wallet.minUsd} – ${wallet.maxUsd}` })}
          error={amountError === null ? null : copyText(amountError)}
          dir="ltr"
          inputMode="decimal"
          formatters={onlyAmounts}
          value={amount}
          onChange={(text) => form.setAmount(text)}
        />
        <PriceCard state={state} />
      </Column>
      <SectionHeader title={copyText('حساب استیم')} icon={UserIcon} />
      <SteamLoginField state={state} form={form} />
    </>
  )
}

const presetColumns = columnsFrom([[520, 4]], 2)

function Presets({ wallet, state, form }: SteamWalletFormProps) {
  const copyText = useCopyText()
  return (
    <EqualColumns columns={presetColumns} gap={8}>
      {wallet.presets.map(({ amount, toman }) => {
        const selected = amount === normalizeAmount(state.amount)
        return (
          <GlowCard
            key={amount}
            data-testid={`steam-preset-${amount}`}
            radius={16}
            padding={{ x: 8, y: 10 }}
            glow={selected ? 1 : 0}
            selected={selected}
            label={copyText('{amount} دلار', { amount })}
            onPress={() => form.selectPreset(amount)}
          >
            <Text type="heading-5" weight={800} align="center" dir="ltr">
              {amount} $
            </Text>
            {toman !== null && <TomanPriceText amount={toman} type="label-2" color="text-secondary" align="center" />}
          </GlowCard>
        )
      })}
    </EqualColumns>
  )
}

function PriceCard({ state }: { state: SteamWalletValues }) {
  const copyText = useCopyText()
  const { quote } = state
  return (
    <GlowCard data-testid="steam-wallet-price" glow={quote === null ? 0 : 1}>
      <Row gap={10} wrap style={{ minBlockSize: 32 }}>
        <Icon icon={OrdersIcon} size={22} color="readable-accent" />
        <Text weight={700}>{copyText('مبلغ قابل پرداخت')}</Text>
        <Column grow="6rem" align="end">
          {isQuoting(state) ? (
            <Spinner size={22} />
          ) : (
            <TomanPriceText amount={quote} type="heading-4" weight={900} color="readable-accent" />
          )}
        </Column>
      </Row>
    </GlowCard>
  )
}
