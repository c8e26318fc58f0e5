import { Fragment, type ReactNode } from 'react'
import { sessionCounterProvider } from '#core/api/providers.ts'
import { useWatch } from '#core/state/react.ts'

/** What is in here starts afresh with every sign-in and sign-out, so that nobody finds what another user left open. */
export function PerSession({ children }: { children: ReactNode }) {
  const session = useWatch(sessionCounterProvider)
  return <Fragment key={session}>{children}</Fragment>
}
