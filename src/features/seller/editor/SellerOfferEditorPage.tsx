/*
 * Loads what the offer form needs and opens the form once. With an id, both the form data and the
 * offer are watched; without one, only the form data, with a constant standing for the absent
 * offer. Both ways meet in EditorOnceLoaded, which shows a skeleton, an error with retry, or the
 * editor on a snapshot of the loaded values.
 */
import { useState } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import type { AsyncValue } from '#core/state/container.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { sellerOffersLocation } from '../locations.ts'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import type { SellerOffer } from '../seller-offer.ts'
import { sellerOfferProvider } from '../seller-offers-repository.ts'
import { OfferEditor } from './OfferEditor.tsx'
import type { OfferFormData } from './offer-form-data.ts'
import { offerFormProvider } from './offer-form-repository.ts'

/** Publishes a new offer, or changes the one with the given id. */
export function SellerOfferEditorPage({ offerId }: { offerId?: string }) {
  const copyText = useCopyText()
  return (
    <SellerPageScaffold title={offerId ? copyText('ویرایش محصول') : copyText('انتشار محصول جدید')}>
      <PerSession>{offerId ? <ExistingOffer offerId={offerId} /> : <NewOffer />}</PerSession>
    </SellerPageScaffold>
  )
}

function NewOffer() {
  const container = useContainer()
  const formData = useWatch(offerFormProvider)
  return (
    <EditorOnceLoaded formData={formData} offer={noOffer} onRetry={() => container.invalidate(offerFormProvider)} />
  )
}

/**
 * The value null says that there is no offer, whereas undefined would count as not loaded and end
 * in the error view.
 */
const noOffer = { loading: false, value: null }

function ExistingOffer({ offerId }: { offerId: string }) {
  const container = useContainer()
  const formData = useWatch(offerFormProvider)
  const offer = useWatch(sellerOfferProvider(offerId))
  // Either load may have failed and the error view doesn't tell which, so both are started again.
  const retry = () => {
    container.invalidate(offerFormProvider)
    container.invalidate(sellerOfferProvider(offerId))
  }
  return <EditorOnceLoaded formData={formData} offer={offer} onRetry={retry} />
}

interface EditorOnceLoadedProps {
  formData: AsyncValue<OfferFormData>
  offer: AsyncValue<SellerOffer | null>
  onRetry: () => void
}

/** The form begins with what the server has now, not with an older copy; then it stays, however later loads end. */
function EditorOnceLoaded({ formData, offer, onRetry }: EditorOnceLoadedProps) {
  const copyText = useCopyText()
  const [loaded, setLoaded] = useState<{ formData: OfferFormData; offer: SellerOffer | null }>()
  // This comes before the checks of loading and error: once there is a snapshot, a later reload or
  // failure can't unmount the editor and lose what was typed.
  if (loaded) return <OfferEditor {...loaded} />
  // Waits even when an older value is at hand, so the form doesn't start from a stale copy.
  if (formData.loading || offer.loading) return <SkeletonList />
  const error = formData.error ?? offer.error
  // The offer is compared with undefined because null is a valid value here, the one for a new
  // offer.
  if (error !== undefined || !formData.value || offer.value === undefined) {
    return (
      <ErrorStateView
        {...{ error, onRetry }}
        elsewhere={{ label: copyText('محصولات من'), location: sellerOffersLocation }}
      />
    )
  }
  // Setting state while rendering makes React render this component again at once. It can't loop,
  // because the next pass returns at the check of loaded.
  setLoaded({ formData: formData.value, offer: offer.value })
  return <SkeletonList />
}
