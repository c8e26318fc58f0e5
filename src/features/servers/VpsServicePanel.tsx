import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { myServersLocation } from './locations.ts'
import { LapsedServer } from './panel/LapsedServer.tsx'
import { ServerOverview } from './panel/ServerOverview.tsx'
import { VpsServicePanelState } from './panel/vps-service-panel-state.ts'
import { vpsServiceProvider } from './providers.ts'
import { vpsServiceSkeleton } from './sample-servers.ts'
import { isGone, VpsAsyncView } from './VpsAsyncView.tsx'

interface VpsServicePanelProps {
  serviceId: string
  /** Inside another page, such as the order's: leads on to the server's own. */
  embedded?: boolean
  /** Without it the notices that advise to renew lead to the server's own page. */
  onRenew?: () => void
}

const sample = vpsServiceSkeleton()

/** One server live: how it stands, how to reach it and its power switch. */
export function VpsServicePanel({ serviceId, embedded = false, onRenew }: VpsServicePanelProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const service = useWatch(vpsServiceProvider(serviceId))
  const [values, panel] = useNotifier(
    () => new VpsServicePanelState(container, serviceId, { isOnTop: () => navigator.current.id === pageId }),
  )
  if (isGone(service) && service.value?.status === 'pending') return <LapsedServer />
  return (
    <VpsAsyncView
      value={service}
      sample={sample}
      onRetry={() => container.invalidate(vpsServiceProvider(serviceId))}
      elsewhere={{ label: copyText('سرورهای من'), location: myServersLocation }}
    >
      {(shown) => (
        <ServerOverview service={shown} values={values} panel={panel} embedded={embedded} onRenew={onRenew} />
      )}
    </VpsAsyncView>
  )
}
