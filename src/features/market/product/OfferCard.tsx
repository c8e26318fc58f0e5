/*
 * Puts one offer together from its seller, price, delivery facts, quantity tiers and actions, and
 * reports presses through callbacks that the parent has already bound to this offer. An action is
 * disabled by passing undefined instead of its callback. Buying has the strictest conditions:
 * stock, the right to trade and a seller who isn't on vacation. Proposing a price needs the first
 * two, and asking the seller needs none.
 */
import { useId, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { CartIcon, ExpandIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { SellerCard } from '../parts/SellerCard.tsx'
import type { MarketOffer } from '../records/market-offer.ts'
import styles from './OfferCard.module.css'
import { OfferFacts, OfferTiers } from './OfferFacts.tsx'
import { OfferLink } from './OfferLink.tsx'
import { OfferPrice } from './OfferPrice.tsx'
import { hasTerms, OfferTerms } from './OfferTerms.tsx'

interface OfferCardProps {
  offer: MarketOffer
  canTrade: boolean
  onBuy: () => void
  onPropose: () => void
  onAsk: () => void
}

/** One seller's offer of the product, low enough for three of them to be compared on a phone. */
export function OfferCard({ offer, canTrade, onBuy, onPropose, onAsk }: OfferCardProps) {
  const copyText = useCopyText()
  // Belongs to this card alone, so the terms of several offers can be open at once, and it is lost
  // when the card unmounts.
  const [isOpen, setOpen] = useState(false)
  // Ties the terms link to its panel, with a different id for each card on the page. The panel's
  // div stays in place while closed, so aria-controls still points to an existing element; only
  // the terms inside it come and go.
  const termsId = useId()
  const { id, seller } = offer
  const isInStock = offer.available > 0
  return (
    <AppCard padding={{ x: 14, top: 12, bottom: 2 }} data-testid={`offer-${id}`}>
      <SellerCard seller={seller} />
      <Row gap={12} padding={{ top: 4 }}>
        <Column grow gap={4}>
          <OfferPrice offer={offer} />
          <OfferFacts offer={offer} />
        </Column>
        <PrimaryButton
          data-testid="offer-buy"
          height={44}
          fullWidth={false}
          icon={isInStock ? CartIcon : undefined}
          label={copyText(isInStock ? 'خرید' : 'ناموجود')}
          onPress={isInStock && canTrade && !seller.onVacation ? onBuy : undefined}
        />
      </Row>
      <OfferTiers offer={offer} />
      <div className={styles.links}>
        <OfferLink
          data-testid="offer-propose"
          label={copyText('پیشنهاد قیمت')}
          onPress={isInStock && canTrade ? onPropose : undefined}
        />
        <OfferLink data-testid="offer-ask" label={copyText('پرسش از فروشنده')} onPress={onAsk} />
        {hasTerms(offer) && (
          <OfferLink
            data-testid="offer-terms"
            label={copyText('شرایط فروشنده')}
            icon={ExpandIcon}
            aria-expanded={isOpen}
            aria-controls={termsId}
            onPress={() => setOpen(!isOpen)}
          />
        )}
      </div>
      <div id={termsId}>{isOpen && <OfferTerms offer={offer} />}</div>
    </AppCard>
  )
}
