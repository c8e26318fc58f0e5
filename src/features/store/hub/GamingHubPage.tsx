/*
 * Loads the gaming hub and hands it to its view, with a skeleton hub as the sample for the time
 * before it has loaded.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { GamingHubView } from './GamingHubView.tsx'
import { gamingHubProvider } from './providers.ts'
import { skeletonGamingHub } from './sample-gaming-hub.ts'

export function GamingHubPage() {
  const container = useContainer()
  const hub = useWatch(gamingHubProvider)
  // The refresh swallows a failed reload, so it causes no unhandled rejection; the watched value
  // is what AsyncValueView goes by.
  return (
    <PageFrame maxWidth={1100} onRefresh={() => container.reload(gamingHubProvider).catch(() => {})}>
      <AsyncValueView value={hub} sample={skeletonGamingHub} onRetry={() => container.invalidate(gamingHubProvider)}>
        {(loaded) => <GamingHubView hub={loaded} />}
      </AsyncValueView>
    </PageFrame>
  )
}
