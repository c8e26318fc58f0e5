/*
 * Shows a store's ledger as a card with one row per movement: its label, the balances it touched,
 * its time and its amount. An entry names balances by key, and the labels are looked up in the
 * balances that come with it. Whether `from` or `to` is null decides both the line of names and
 * the sign of the amount.
 */
import { Fragment } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { signedMoney } from '#ui/format/money.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { LedgerEntry, SellerFinance } from './seller-finance.ts'

/** Every movement between a store's balances. */
export function LedgerSection({ balances, entries }: SellerFinance) {
  const copyText = useCopyText()
  // A key that is not among the balances is shown as it is, so the row still says where the money
  // went.
  const nameOf = (account: string) => balances.find(({ key }) => key === account)?.label ?? account
  return (
    <>
      <PartTitle title={copyText('گردش حساب')} />
      <AppCard padding={{ x: 16, y: 4 }}>
        {entries.length === 0 && (
          <Text color="text-muted" style={{ paddingBlock: 12 }}>
            {copyText('هنوز گردشی ثبت نشده است.')}
          </Text>
        )}
        {entries.map((entry, index) => {
          const { id, label, from, to, at } = entry
          // With one side null a single name is left and no arrow is drawn; with both null the
          // line is left out.
          const accounts = [from, to].filter((account) => account !== null).map(nameOf)
          return (
            <Fragment key={id}>
              {index > 0 && <Divider />}
              <Row gap={12} padding={{ y: 12 }} align="start">
                <Column gap={2} grow>
                  <Text>{label}</Text>
                  {accounts.length > 0 && (
                    <Text type="body-3" color="text-secondary">
                      {accounts.join(' ← ')}
                    </Text>
                  )}
                  <Text type="body-3" color="text-muted">
                    {formatJalaliLongDateTime(at)}
                  </Text>
                </Column>
                <MoneyText money={signedAmount(entry)} type="heading-6" />
              </Row>
            </Fragment>
          )
        })}
      </AppCard>
    </>
  )
}

/** What moves between two balances is neither earned nor spent. */
function signedAmount({ from, to, amount }: LedgerEntry) {
  // With both sides set, or neither, the amount stays unsigned. Otherwise `from === null` tells
  // signedMoney that the money came in, and a null `to` that it went out.
  return (from === null) === (to === null) ? amount : signedMoney(amount, from === null)
}
