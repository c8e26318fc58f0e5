import { useEffect } from 'react'
import { copyTextProvider } from '#core/config/providers.ts'
import { NavigatorView } from '#core/navigation/react.tsx'
import { provider } from '#core/state/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { CopyTextContext } from '#core/theme/copy-text.ts'
import { OverlayHost } from '#ui/overlays/OverlayHost.tsx'
import { ScreenBackdrop } from '#ui/surfaces/ScreenBackdrop.tsx'
import { startIntake } from './links/start-intake.ts'
import { PageBoundary } from './router/PageBoundary.tsx'
import { appRouterProvider } from './router/router.ts'
import { ShellPage } from './shell/ShellPage.tsx'
import { StartupGate } from './start/StartupGate.tsx'

/** Everything that is on the screen. */
export function RootView() {
  const copyText = useWatch(copyTextProvider)
  const navigator = useWatch(appRouterProvider)
  return (
    <CopyTextContext value={copyText}>
      <StartupGate>
        <NavigatorView
          navigator={navigator}
          shell={(tabs, selected) => <ShellPage selectedIndex={selected}>{tabs}</ShellPage>}
          frame={(page) => (
            <ScreenBackdrop>
              <PageBoundary>{page}</PageBoundary>
            </ScreenBackdrop>
          )}
        >
          <OverlayHost />
          <Intake />
        </NavigatorView>
      </StartupGate>
    </CopyTextContext>
  )
}

const intakeProvider = provider('intake', (ref) => ref.onDispose(startIntake(ref.container)))

/** Opens what the application was started with, as soon as the gate lets anything through. */
function Intake() {
  const container = useContainer()
  useEffect(() => container.read(intakeProvider), [container])
  return null
}
