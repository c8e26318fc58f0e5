import { type ReactNode, useEffect } from 'react'
import { TopBanner } from '#app/shell/TopBanner.tsx'
import { analyticsProvider, preferencesProvider } from '#core/api/providers.ts'
import type { UpdatePolicy } from '#core/config/app-config.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { SoftUpdateOffer } from './SoftUpdateOffer.tsx'
import { SoftUpdatePrompt } from './soft-update-prompt.ts'

/** The application, with an offer of a newer version above it where there is one. */
export function SoftUpdateBanner({ update, children }: { update: UpdatePolicy; children: ReactNode }) {
  const container = useContainer()
  const [{ offered }, prompt] = useNotifier(
    () => new SoftUpdatePrompt(container.read(preferencesProvider), container.read(analyticsProvider)),
  )
  useEffect(() => void prompt.showSoftUpdateBanner(update), [prompt, update])
  return (
    <TopBanner
      isOpen={offered !== null}
      banner={offered && <SoftUpdateOffer update={offered} onDismiss={() => prompt.dismiss()} />}
    >
      {children}
    </TopBanner>
  )
}
