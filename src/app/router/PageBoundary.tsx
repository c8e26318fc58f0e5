import { Component, type ReactNode, Suspense, useEffect } from 'react'
import { connectivityProvider } from '#core/api/providers.ts'
import { PageLoadError } from '#core/navigation/lazy-page.ts'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { restart } from '#platform/restart.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import effects from '#ui/effects/late.module.css'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'

/** Surrounds every page: a quiet frame while its code loads, and an error view that keeps a crash inside the page. */
export class PageBoundary extends Component<{ children: ReactNode }> {
  override state: { error?: unknown } = {}

  static getDerivedStateFromError(error: unknown) {
    return { error }
  }

  #retry = async () => {
    // Not every browser fetches a module again that once failed.
    if (this.state.error instanceof PageLoadError) await restart()
    else this.setState({ error: undefined })
  }

  override render() {
    const { error } = this.state
    if (error === undefined) return <Suspense fallback={<LoadingPage />}>{this.props.children}</Suspense>
    return (
      <PageFrame scrolls={false}>
        <Column grow justify="center">
          <ErrorStateView error={error} onRetry={this.#retry} />
          {error instanceof PageLoadError && <RetryOnceOnline retry={this.#retry} />}
        </Column>
      </PageFrame>
    )
  }
}

const LoadingPage = () => (
  <PageFrame scrolls={false}>
    <Column grow align="center" justify="center" className={effects.late} data-awaited>
      <Spinner size={36} />
    </Column>
  </PageFrame>
)

/** Not while another page is shown: what was typed there would be lost. */
function RetryOnceOnline({ retry }: { retry: () => void }) {
  const container = useContainer()
  const navigator = useNavigator()
  const { id } = usePage()
  useEffect(
    () =>
      container.listen(connectivityProvider, (isOnline) => {
        if (isOnline && navigator.current.id === id) retry()
      }),
    [container, navigator, id, retry],
  )
  return null
}
