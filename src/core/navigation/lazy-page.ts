import { type ComponentType, lazy } from 'react'
import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { ApiException } from '#core/api/api-exception.ts'
import { loadAfterStart } from '#core/load-after-start.ts'
import { startNewVersion } from '#platform/restart.ts'

/** The code of a page could not be fetched. */
export class PageLoadError extends ApiException {
  constructor() {
    super('NETWORK', defaultErrorMessage('NETWORK'))
  }
}

/** A page whose code loads when it is first opened: `lazyPage(async () => (await import('./WalletPage.tsx')).WalletPage)` */
export const lazyPage = <Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> =>
  lazy(async () => {
    try {
      return { default: await load() }
    } catch {
      await startNewVersion()
      throw new PageLoadError()
    }
  })

/** The page of a tab. */
export const tabPage: typeof lazyPage = (load) => {
  loadAfterStart(load)
  return lazyPage(load)
}
