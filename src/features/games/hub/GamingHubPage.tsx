/*
 * Watches the hub's data and draws it below a header that stays outside `AsyncValueView`, so
 * loading or failure replaces only the part beneath.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { GamingHubHeader } from './GamingHubHeader.tsx'
import { GamingHubView } from './GamingHubView.tsx'
import { gamingHubProvider } from './providers.ts'
import { skeletonGamingHub } from './sample-gaming-hub.ts'

/** Everything in the shop that is for gamers. */
export function GamingHubPage() {
  const container = useContainer()
  const hub = useWatch(gamingHubProvider)
  // Refreshing returns the result of `reload` to the frame, while a retry after a failure just
  // invalidates the provider.
  return (
    <PageFrame maxWidth={1100} onRefresh={() => container.reload(gamingHubProvider)}>
      <GamingHubHeader />
      <AsyncValueView value={hub} sample={skeletonGamingHub} onRetry={() => container.invalidate(gamingHubProvider)}>
        {(loaded) => <GamingHubView hub={loaded} />}
      </AsyncValueView>
    </PageFrame>
  )
}
