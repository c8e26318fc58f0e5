import '#core/theme/theme.css'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { afterNextFrame } from '#core/after-next-frame.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import {
  analyticsProvider,
  appEventBusProvider,
  connectivityProvider,
  crashReporterProvider,
} from '#core/api/providers.ts'
import { ownerKey } from '#core/api/session/auth-state.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { installErrorHooks } from '#core/api/telemetry/error-hooks.ts'
import { appConfigProvider } from '#core/config/providers.ts'
import { afterFirstScreen, endStart } from '#core/load-after-start.ts'
import type { Container } from '#core/state/container.ts'
import { ContainerContext } from '#core/state/react.ts'
import { dressDocument } from '#core/theme/dress-document.ts'
import { fetchIllustrations } from '#features/home/fetch-illustrations.ts'
import { cleanCopiedText } from '#platform/clipboard.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { forgetFiles } from '#platform/phone-files.ts'
import { restartWhenOnline } from '#platform/restart.ts'
import { ignoreDoubledTaps } from '#ui/buttons/ignore-doubled-taps.ts'
import { overlayStack } from '#ui/overlays/overlay-stack.ts'
import { pushServiceProvider } from './push/push-service.ts'
import { RootView } from './RootView.tsx'
import { isHome } from './start/first-answers.ts'

/** Until the first answers are there, index.html's splash stays. */
export async function showApplication(container: Container, answers: Promise<void>, startedAt: number) {
  const reactRoot = createRoot(
    document.getElementById('root')!,
    installErrorHooks(container.read(crashReporterProvider)),
  )
  followLifecycle(container)
  followOtherTabs()
  onSignOut(container, () => {
    overlayStack.endSession()
    void forgetFiles()
    // Sent later they would count as the next user's.
    void container.read(analyticsProvider).flush()
  })
  cleanCopiedText()
  ignoreDoubledTaps()
  dressDocument(container)

  if (isHome()) fetchIllustrations()
  await answers
  flushSync(() =>
    reactRoot.render(
      <ContainerContext value={container}>
        <RootView />
      </ContainerContext>,
    ),
  )
  afterNextFrame(() => reportAppOpen(container, startedAt))
  void endStart()
  void afterFirstScreen(() => container.read(pushServiceProvider).followSessions())
}

function followLifecycle(container: Container) {
  const catchUp = () => {
    container.read(appEventBusProvider).emit(new ChangeEvent('all'))
    void container.read(appConfigProvider.notifier).refreshIfStale()
  }
  appLifecycle.listen((state) => {
    if (state === 'resumed') catchUp()
    else void container.read(analyticsProvider).flush({ isLeaving: true })
  })
  // A phone often comes back before its network does.
  container.listen(connectivityProvider, (isOnline) => {
    if (isOnline && !appLifecycle.isPaused) catchUp()
  })
}

/** When another tab of the browser signs in or out, this one starts anew, with the same pages, for the same user. */
function followOtherTabs() {
  addEventListener('storage', ({ key }) => {
    if (key?.endsWith(`.${ownerKey}`)) void restartWhenOnline()
  })
}

function reportAppOpen(container: Container, startedAt: number) {
  const outcome = `${Date.now() - startedAt}ms`
  container.read(analyticsProvider).track('app_open', { source: 'cold_start', outcome })
}
