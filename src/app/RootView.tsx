import { useEffect, useLayoutEffect } from 'react'
import { NavigatorView } from '#core/navigation/react.tsx'
import { provider } from '#core/state/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { systemBars } from '#platform/system-bars.ts'
import { OverlayHost } from '#ui/overlays/OverlayHost.tsx'
import { ScreenBackdrop } from '#ui/surfaces/ScreenBackdrop.tsx'
import { appearanceProvider, copyTextProvider } from './config/providers.ts'
import { startIntake } from './links/start-intake.ts'
import { PageBoundary } from './router/PageBoundary.tsx'
import { appRouterProvider } from './router/router.ts'
import { ShellPage } from './shell/ShellPage.tsx'
import { StartupGate } from './start/StartupGate.tsx'
import { cssColor } from './theme/color.ts'
import { CopyTextContext } from './theme/copy-text.ts'
import { showAppearance, tokensFor } from './theme/show-appearance.ts'
import { brightnessProvider, highContrastProvider } from './theme/theme-mode.ts'

/** Everything that is on the screen. */
export function RootView() {
  const copyText = useWatch(copyTextProvider)
  const navigator = useWatch(appRouterProvider)
  useLooks()
  useEffect(() => {
    document.title = copyText('وارنلو')
  }, [copyText])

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

/** Dresses the document and the phone's bars in the theme and the appearance in force. */
function useLooks() {
  const appearance = useWatch(appearanceProvider)
  const brightness = useWatch(brightnessProvider)
  const isContrastRaised = useWatch(highContrastProvider)
  useLayoutEffect(() => {
    showAppearance(document.documentElement, appearance, brightness, isContrastRaised)
    systemBars.setStyle({ color: cssColor(tokensFor(appearance, brightness).surface), isDark: brightness === 'dark' })
  }, [appearance, brightness, isContrastRaised])
}

const intakeProvider = provider('intake', (ref) => ref.onDispose(startIntake(ref.container)))

/** Opens what the application was started with, as soon as the gate lets anything through. */
function Intake() {
  const container = useContainer()
  useEffect(() => container.read(intakeProvider), [container])
  return null
}
