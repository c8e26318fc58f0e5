import { Component, type ReactNode, Suspense } from 'react'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import effects from '#ui/effects/late.module.css'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { PageLoadError } from './lazy-page.ts'

/** Surrounds every page: a quiet frame while its code loads, and an error view that keeps a crash inside the page. */
export class PageBoundary extends Component<{ children: ReactNode }> {
  override state: { error?: unknown } = {}

  static getDerivedStateFromError(error: unknown) {
    return { error }
  }

  #retry = async () => {
    if (this.state.error instanceof PageLoadError) await reloadApplication()
    else this.setState({ error: undefined })
  }

  override render() {
    const { error } = this.state
    if (error === undefined) return <Suspense fallback={<LoadingPage />}>{this.props.children}</Suspense>
    return (
      <PageFrame scrolls={false}>
        <Column grow justify="center">
          <ErrorStateView error={error} onRetry={this.#retry} />
        </Column>
      </PageFrame>
    )
  }
}

const LoadingPage = () => (
  <PageFrame scrolls={false}>
    <Column grow align="center" justify="center" className={effects.late}>
      <Spinner size={36} />
    </Column>
  </PageFrame>
)

/**
 * Browsers don't fetch a module again that once failed, so the application starts anew, with the same pages open;
 * but not while the network is down, or nothing at all would be left on the screen.
 */
async function reloadApplication() {
  const answer = await fetch(location.href, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined)
  if (answer?.ok) location.reload()
}
