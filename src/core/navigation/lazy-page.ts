import { type ComponentType, createElement, isValidElement, type ReactNode, use } from 'react'
import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { ApiException } from '#core/api/api-exception.ts'
import { loadAfterStart } from '#core/load-after-start.ts'
import { loadCode } from '#platform/restart.ts'

/** The code of a page could not be fetched. */
export class PageLoadError extends ApiException {
  constructor() {
    super('NETWORK', defaultErrorMessage('NETWORK'))
  }
}

/** What fetches the code of each lazy page, as long as that is not there. */
const missingCode = new Map<unknown, () => Promise<unknown>>()

/** A page whose code loads when it is first opened: `lazyPage(async () => (await import('./WalletPage.tsx')).WalletPage)` */
export function lazyPage<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  let view: ComponentType<Props> | undefined
  let opening: Promise<void> | undefined
  const fetchCode = async () => {
    view = await load()
    missingCode.delete(LazyPage)
  }
  const open = () =>
    loadCode(fetchCode).catch(() => {
      throw new PageLoadError()
    })
  function LazyPage(props: Props) {
    'use no memo'
    if (!view) {
      opening ??= open()
      use(opening)
    }
    return createElement(view!, props)
  }
  missingCode.set(LazyPage, fetchCode)
  return LazyPage
}

/** A page that a first tap often opens, such as a tab's: its code loads soon after the start. */
export const earlyPage: typeof lazyPage = (load) => {
  const page = lazyPage(load)
  loadAfterStart(() => fetchCodeOf(createElement(page as ComponentType)) ?? Promise.resolve())
  return page
}

/** Completes when the code of a page that is about to be drawn is there. Nothing if it already is. */
export function fetchCodeOf(page: ReactNode): Promise<unknown> | undefined {
  return isValidElement(page) ? missingCode.get(page.type)?.() : undefined
}
