/*
 * Loads one offer by its id and shows it with its actions, within a scaffold that can refresh it.
 * The offer itself comes from a provider, while SellerOfferPageState holds what the seller is
 * doing on the page; the two meet in SellerOfferView. The hooks sit in an inner component, so that
 * they run inside PerSession and not around it.
 */
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { EditIcon } from '#ui/icons.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { offerEditorLocation, sellerOffersLocation } from '../locations.ts'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { skeletonSellerOffer } from '../sample-offers.ts'
import { sellerOfferProvider } from '../seller-offers-repository.ts'
import { SellerOfferView } from './SellerOfferView.tsx'
import { SellerOfferPageState } from './seller-offer-page-state.ts'

/** One of the seller's offers: its state, its sales and what is left of it. */
export const SellerOfferPage = ({ offerId }: { offerId: string }) => (
  <PerSession>
    <OfferPage offerId={offerId} />
  </PerSession>
)

function OfferPage({ offerId }: { offerId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // The same provider is watched, reloaded by a refresh and invalidated by a retry, so all three
  // concern the offer with this id.
  const offerData = sellerOfferProvider(offerId)
  const offer = useWatch(offerData)
  const [state, page] = useNotifier(() => new SellerOfferPageState(container, offerId))
  // Used by the icon in the header and by the summary's link. The icon is there only once an offer
  // has a value, so a failed first load offers no way into the editor.
  const edit = () => void navigator.push(offerEditorLocation(offerId))
  return (
    <SellerPageScaffold
      title={copyText('محصول')}
      actions={offer.value && <IconButton icon={EditIcon} label={copyText('ویرایش')} onPress={edit} />}
      onRefresh={() => container.reload(offerData)}
    >
      <AsyncValueView
        value={offer}
        sample={skeletonSellerOffer}
        onRetry={() => container.invalidate(offerData)}
        elsewhere={{ label: copyText('محصولات من'), location: sellerOffersLocation }}
      >
        {(shown) => <SellerOfferView offer={shown} state={state} page={page} onEdit={edit} />}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}
