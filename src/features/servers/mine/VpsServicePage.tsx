import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { SignInPromptView } from '#features/account/SignInPromptView.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { serverLocation } from '../locations.ts'
import { vpsServiceProvider } from '../providers.ts'
import { isGone } from '../VpsAsyncView.tsx'
import { VpsServicePanel } from '../VpsServicePanel.tsx'
import { ServerSections } from './ServerSections.tsx'
import { VpsServicePageState } from './vps-service-page-state.ts'

interface VpsServicePageProps {
  serviceId: string
}

/** One rented server: how it stands, its keys and switches, its renewal. */
export function VpsServicePage({ serviceId }: VpsServicePageProps) {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  if (isSignedIn) return <OwnServer serviceId={serviceId} />
  return (
    <PageFrame title={copyText('سرور')} scrolls={false}>
      <SignInPromptView
        title={copyText('ابتدا وارد شوید')}
        message={copyText('برای دیدن این سرور وارد حساب خود شوید.')}
        redirect={serverLocation(serviceId)}
      />
    </PageFrame>
  )
}

function OwnServer({ serviceId }: VpsServicePageProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const service = useWatch(vpsServiceProvider(serviceId), (loaded) => (isGone(loaded) ? undefined : loaded.value))
  const [values, page] = useNotifier(() => new VpsServicePageState(container, navigator, serviceId))
  return (
    <PageFrame
      title={service?.plan.name ?? copyText('سرور')}
      onRefresh={() => container.reload(vpsServiceProvider(serviceId))}
    >
      <VpsServicePanel serviceId={serviceId} onRenew={() => void page.renew()} />
      {service && <ServerSections service={service} values={values} page={page} />}
    </PageFrame>
  )
}
