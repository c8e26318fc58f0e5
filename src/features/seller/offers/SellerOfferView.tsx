/*
 * Lays out an offer that has been loaded: header, the note of the moderation, actions, terms of
 * sale, description, and last its stock. That last part depends on the offer: one that uses codes
 * gets the code inventory, any other gets a card for its stock. The offer, the page's state and
 * the page object are handed down together, so that the parts act on the same state.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { marketProductLocation } from '#features/market/locations.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { StatusChip } from '#features/market/parts/StatusChip.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { BagIcon, StoreIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type SellerOffer, shownStock } from '../seller-offer.ts'
import { CodeInventory } from './CodeInventory.tsx'
import { OfferActions } from './OfferActions.tsx'
import { OfferSaleSummary } from './OfferSaleSummary.tsx'
import { StockCard } from './StockCard.tsx'
import type { OfferPartProps } from './seller-offer-page-state.ts'

/**
 * Takes onEdit out of the props, so that what remains is just what the actions, the codes and the
 * stock need and can be spread onto them.
 */
export function SellerOfferView({ onEdit, ...part }: OfferPartProps & { onEdit: () => void }) {
  const copyText = useCopyText()
  const { offer } = part
  // An empty note shows no callout. A description of nothing but spaces or line breaks shows no
  // card, but a real one is drawn untrimmed, with its line breaks kept.
  const { moderationNote, description } = offer
  // The key on the stock card works by remounting: when the shown stock goes from 5 to 7, React
  // drops the old card with its typed text and makes a new one. A render with the stock still at 5
  // leaves the text alone.
  return (
    <>
      <Column gap={12}>
        <OfferHeader offer={offer} />
        {moderationNote && (
          <CalloutCard tone="warning" icon={WarningIcon} title={copyText('یادداشت بررسی')} message={moderationNote} />
        )}
        <OfferActions {...part} />
      </Column>
      <OfferSaleSummary offer={offer} onEdit={onEdit} />
      {description?.trim() && (
        <SectionCard title={copyText('توضیحات')}>
          <Text style={{ whiteSpace: 'pre-line' }}>{description}</Text>
        </SectionCard>
      )}
      {offer.usesCodes ? (
        <CodeInventory {...part} />
      ) : (
        // The field takes the server's stock whenever that changes, and otherwise keeps what is typed.
        <StockCard key={shownStock(offer)} {...part} />
      )}
    </>
  )
}

function OfferHeader({ offer: { product, status } }: { offer: SellerOffer }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Without a slug there is no product page to link to, so the button is left out and the card's
  // bottom padding grows from 8 to 16 to match the top.
  const { slug, title, image, faceLabel, regionName } = product
  // Null and empty names are dropped before joining, so a single fact has no stray comma. With
  // neither, the result is an empty string and the line isn't drawn.
  const facts = [faceLabel, regionName].filter(Boolean).join('، ')
  return (
    <AppCard padding={{ x: 16, top: 16, bottom: slug ? 8 : 16 }}>
      <Row gap={12} align="start">
        <RemoteImage url={image} width={64} height={64} radius={12} fallbackIcon={BagIcon} background="sunken" />
        <Column grow gap={6} align="start">
          <Text type="heading-5" weight={700}>
            {title}
          </Text>
          {facts && (
            <Text type="body-3" color="text-secondary">
              {facts}
            </Text>
          )}
          <StatusChip status={status} />
        </Column>
      </Row>
      {slug && (
        <Column padding={{ top: 8 }}>
          <AppButton
            variant="ghost"
            icon={StoreIcon}
            label={copyText('صفحهٔ محصول در بازار')}
            onPress={() => void navigator.push(marketProductLocation(slug))}
          />
        </Column>
      )}
    </AppCard>
  )
}
