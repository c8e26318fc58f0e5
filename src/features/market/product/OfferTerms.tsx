/*
 * Lists the seller's terms, refund terms and days of support, leaving out the absent ones.
 * OfferCard asks hasTerms first and offers no link to the terms if it says no.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { MarketOffer } from '../records/market-offer.ts'

/**
 * Either text is enough. An empty string counts as absent, in line with OfferTerms, which draws no
 * line for it.
 */
export const hasTerms = ({ terms, refundTerms, supportDays }: MarketOffer) =>
  Boolean(terms || refundTerms) || supportDays !== null

/** What the seller promises and asks for. */
export function OfferTerms({ offer: { terms, refundTerms, supportDays } }: { offer: MarketOffer }) {
  const copyText = useCopyText()
  return (
    <Column gap={8} padding={{ bottom: 8 }}>
      {terms && <Text>{terms}</Text>}
      {refundTerms && <Text>{`${copyText('بازگشت وجه')}: ${refundTerms}`}</Text>}
      {(supportDays ?? 0) > 0 && <Text>{`${copyText('پشتیبانی فروشنده')}: ${supportDays} ${copyText('روز')}`}</Text>}
    </Column>
  )
}
