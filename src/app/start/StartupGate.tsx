import { Activity, type ReactNode, useState } from 'react'
import type { AppConfig } from '#core/config/app-config.ts'
import { appConfigProvider } from '#core/config/providers.ts'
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

  const notice = noticeOf(config, error, { onRetry: retry, isRetrying })
  // Who was at work when maintenance began finds everything as they left it.
  const [wasOpen, setWasOpen] = useState(false)
  if (config && !notice && !wasOpen) setWasOpen(true)

  return (
    <>
      {notice && <Notice>{notice}</Notice>}
      {config && wasOpen && (
        <Activity mode={notice ? 'hidden' : 'visible'}>
          <SoftUpdateBanner update={config.update}>{children}</SoftUpdateBanner>
        </Activity>
      )}
    </>
  )
}

function noticeOf(config: AppConfig | undefined, error: unknown, retry: { onRetry: () => void; isRetrying: boolean }) {
  if (error !== undefined) return <ErrorStateView error={error} {...retry} alwaysRetry />
  if (config?.update.forceUpdate) return <ForcedUpdatePage update={config.update} />
  if (config?.maintenanceActive) return <MaintenancePage message={config.maintenanceMessage} {...retry} />
  return null
}

/** In place of the whole application. */
const Notice = ({ children }: { children: ReactNode }) => (
  <Column as="main" style={{ blockSize: '100%' }}>
    <ScreenBackdrop>{children}</ScreenBackdrop>
  </Column>
)
