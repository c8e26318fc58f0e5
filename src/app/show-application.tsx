import './theme/theme.css'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { analyticsProvider, appEventBusProvider, crashReporterProvider } from '#core/api/providers.ts'
import { installErrorHooks } from '#core/api/telemetry/error-hooks.ts'
import type { Container } from '#core/state/container.ts'
import { ContainerContext } from '#core/state/react.ts'
import { cleanCopiedText } from '#platform/clipboard.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { appConfigProvider } from './config/providers.ts'
import { pushServiceProvider } from './push/push-service.ts'
import { RootView } from './RootView.tsx'
import { loadTabPages } from './router/lazy-page.ts'
import { dressDocument } from './theme/dress-document.ts'

/** Until then home still loads pictures. */
const quietTime = 3000

/** Until the first answers are there, index.html's splash stays. */
export async function showApplication(container: Container, answers: Promise<void>, startedAt: number) {
  const reactRoot = createRoot(
    document.getElementById('root')!,
    installErrorHooks(container.read(crashReporterProvider)),
  )
  void container.read(pushServiceProvider).start()
  followLifecycle(container)
  cleanCopiedText()
  dressDocument(container)

  await answers
  flushSync(() =>
    reactRoot.render(
      <ContainerContext value={container}>
        <RootView />
      </ContainerContext>,
    ),
  )
  afterNextFrame(() => reportAppOpen(container, startedAt))
  setTimeout(loadTabPages, quietTime)
}

function followLifecycle(container: Container) {
  appLifecycle.listen((state) => {
    if (state === 'paused') {
      void container.read(analyticsProvider).flush({ isLeaving: true })
    } else {
      container.read(appEventBusProvider).emit(new ChangeEvent('all'))
      void container.read(appConfigProvider.notifier).refreshIfStale()
    }
  })
}

function reportAppOpen(container: Container, startedAt: number) {
  const outcome = `${Date.now() - startedAt}ms`
  container.read(analyticsProvider).track('app_open', { source: 'cold_start', outcome })
}

function afterNextFrame(task: () => void) {
  requestAnimationFrame(() => setTimeout(task))
}
