import { type ReactNode, useState } from 'react'
import { appConfigProvider } from '#app/config/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { ScreenBackdrop } from '#ui/surfaces/ScreenBackdrop.tsx'
import { ForcedUpdatePage } from './ForcedUpdatePage.tsx'
import { MaintenancePage } from './MaintenancePage.tsx'
import { SoftUpdateBanner } from './SoftUpdateBanner.tsx'

/** Decides whether the user may see the application at all. */
export function StartupGate({ children }: { children: ReactNode }) {
  const { value: config, error } = useWatch(appConfigProvider)
  const notifier = useWatch(appConfigProvider.notifier)
  const [isRetrying, setRetrying] = useState(false)
  const retry = async () => {
    setRetrying(true)
    await notifier.reload()
    setRetrying(false)
  }

  if (error !== undefined) {
    return (
      <Notice>
        <ErrorStateView error={error} onRetry={retry} isRetrying={isRetrying} alwaysRetry />
      </Notice>
    )
  }
  if (!config) return null
  if (config.update.forceUpdate) {
    return (
      <Notice>
        <ForcedUpdatePage update={config.update} />
      </Notice>
    )
  }
  if (config.maintenanceActive) {
    return (
      <Notice>
        <MaintenancePage message={config.maintenanceMessage} onRetry={retry} isRetrying={isRetrying} />
      </Notice>
    )
  }
  return <SoftUpdateBanner update={config.update}>{children}</SoftUpdateBanner>
}

/** In place of the whole application. */
const Notice = ({ children }: { children: ReactNode }) => (
  <Column as="main" style={{ blockSize: '100%' }}>
    <ScreenBackdrop>{children}</ScreenBackdrop>
  </Column>
)
