import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { MarketOffer } from '../records/market-offer.ts'

/** What the seller promises and asks for; nothing when that is nothing. */
export function OfferTerms({ offer: { terms, refundTerms, supportDays } }: { offer: MarketOffer }) {
  const copyText = useCopyText()
  if (!terms && !refundTerms && supportDays === null) return null
  return (
    <Expander title={<Text weight={700}>{copyText('شرایط فروشنده')}</Text>}>
      <Column gap={8} padding={{ bottom: 8 }}>
        {terms && <Text>{terms}</Text>}
        {refundTerms && <Text>{`${copyText('بازگشت وجه')}: ${refundTerms}`}</Text>}
        {(supportDays ?? 0) > 0 && <Text>{`${copyText('پشتیبانی فروشنده')}: ${supportDays} ${copyText('روز')}`}</Text>}
      </Column>
    </Expander>
  )
}
