import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { ApplicationCard, InvitationCard } from './before-selling.tsx'
import { sellerHubProvider } from './hub-repository.ts'
import { SellerDashboard } from './SellerDashboard.tsx'
import { skeletonSellerHub } from './sample-hub.ts'
import type { SellerHub } from './seller-hub.ts'

/** Where a seller begins: with an invitation, with the application that is under way, or with the store. */
export function SellerPanelScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const hub = useWatch(sellerHubProvider)
  return (
    <SellerPageScaffold title={copyText('پنل فروشنده')} onRefresh={() => container.reload(sellerHubProvider)}>
      <AsyncValueView value={hub} sample={skeletonSellerHub} onRetry={() => container.invalidate(sellerHubProvider)}>
        {(shown) => <PanelView hub={shown} />}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}

function PanelView({ hub }: { hub: SellerHub }) {
  if (!hub.isSeller) return <InvitationCard isOpen={hub.registrationOpen} />
  return hub.hasStore ? <SellerDashboard hub={hub} /> : <ApplicationCard hub={hub} />
}
