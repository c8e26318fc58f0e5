import { type ComponentType, lazy } from 'react'
import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { ApiException } from '#core/api/api-exception.ts'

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
      throw new PageLoadError()
    }
  })

const tabLoads: (() => Promise<unknown>)[] = []

/** The page of a tab. Its code loads soon after the start too, so that no first tap waits for the network. */
export const tabPage: typeof lazyPage = (load) => {
  tabLoads.push(load)
  return lazyPage(load)
}

export function loadTabPages() {
  for (const load of tabLoads) load().catch(() => {})
}
