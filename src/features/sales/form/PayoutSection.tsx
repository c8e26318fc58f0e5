/*
 * Offers the configured payout methods as tiles and shows below them the bank account card, or for
 * any other method a note about the wallet, reading the choice from state and changing it through
 * form.selectMethod.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Row } from '#ui/layout/Row.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { Text } from '#ui/text/Text.tsx'
import { BankAccountCard } from './BankAccountCard.tsx'
import { PayoutMethodTile } from './PayoutMethodTile.tsx'
import type { PayoutSectionProps } from './sell-code-form-state.ts'

/** Where the money goes. */
export function PayoutSection({ sell, state, form }: PayoutSectionProps) {
  const copyText = useCopyText()
  // Only the method changes on a press: bank numbers that were typed stay in the form's state
  // while their card is away, and are there again once 'bank' is chosen.
  return (
    <>
      <SectionTitle title={copyText('روش دریافت وجه')} />
      <Row gap={8} align="stretch">
        {sell.payoutMethods.map((method) => (
          <PayoutMethodTile
            key={method}
            method={method}
            selected={method === state.method}
            onPress={() => form.selectMethod(method)}
          />
        ))}
      </Row>
      {state.method === 'bank' ? (
        <>
          <SectionTitle title={copyText('حساب دریافت')} />
          <BankAccountCard sell={sell} state={state} form={form} />
        </>
      ) : (
        <Text color="text-secondary" style={{ marginBlockStart: 12 }}>
          {copyText('مبلغ دریافتی پس از تأیید کد به کیف پول وارنلو شما اضافه می‌شود.')}
        </Text>
      )}
    </>
  )
}
