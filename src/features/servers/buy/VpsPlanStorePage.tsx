/*
 * Loads the plan catalogue and shows it, with a way to the user's own servers in the title bar.
 * VpsAsyncView stands between the provider and PlanCatalogue, so the latter receives a catalogue
 * and never a loading state. Refreshing the page reloads the provider, while retrying after a
 * failure invalidates it.
 */
import { useEffect } from 'react'
import { analyticsProvider } from '#core/api/providers.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { ServerIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { myServersLocation } from '../locations.ts'
import { vpsPlanCatalogueProvider } from '../providers.ts'
import { vpsPlanCatalogueSkeleton } from '../sample-servers.ts'
import { VpsAsyncView } from '../VpsAsyncView.tsx'
import { PlanCatalogue } from './PlanCatalogue.tsx'

/** Where servers are rented. */
export function VpsPlanStorePage() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const catalogue = useWatch(vpsPlanCatalogueProvider)
  // Runs after the first render and depends on the container alone, so a catalogue that arrives or
  // reloads later is not counted as another view.
  useEffect(() => {
    container.read(analyticsProvider).track('service_viewed', { feature: 'vps', screen: 'vps_plans' })
  }, [container])
  return (
    <PageFrame
      title={copyText('سرور مجازی')}
      actions={
        <IconButton icon={ServerIcon} label={copyText('سرورهای من')} onPress={opening(navigator, myServersLocation)} />
      }
      onRefresh={() => container.reload(vpsPlanCatalogueProvider)}
    >
      <VpsAsyncView
        value={catalogue}
        sample={vpsPlanCatalogueSkeleton}
        onRetry={() => container.invalidate(vpsPlanCatalogueProvider)}
      >
        {(shown) => <PlanCatalogue catalogue={shown} />}
      </VpsAsyncView>
    </PageFrame>
  )
}
