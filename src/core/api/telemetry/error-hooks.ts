import type { ErrorInfo } from 'react'
import type { CrashReporter } from './crash-reporter.ts'

/** Browsers note this as an error whenever a long list measures its rows anew; nothing is wrong then. */
const harmlessNote = 'ResizeObserver loop'

/** Reports what nobody caught. The result goes into the options of React's root. */
export function installErrorHooks(reporter: CrashReporter) {
  addEventListener('error', ({ error, message }) => {
    if (!message.startsWith(harmlessNote)) void reporter.report(error ?? message, { isFatal: true })
  })
  addEventListener('unhandledrejection', ({ reason }) => reporter.report(reason, { isFatal: true }))

  const reportView = (error: unknown, { componentStack }: ErrorInfo) => {
    console.error(error, componentStack)
    void reporter.report(error)
  }
  return { onCaughtError: reportView, onUncaughtError: reportView }
}
