import type { Navigator } from '#core/navigation/navigator.ts'

let navigator: Navigator | undefined

/** The overlay host gives the navigator, so that notices and sheets can be opened by code that is no view. */
export function attachNavigator(attached: Navigator) {
  navigator = attached
}

export interface OpenPage {
  readonly id: number | undefined
  /** False once the user has left it. */
  isOpen(): boolean
  /** Has the back action close something before the page; returns what to call once it has closed otherwise. */
  closeOnBack(close: () => unknown): () => void
}

/** The page that shows now. */
export function currentPage(): OpenPage {
  const id = navigator?.current.id
  return {
    id,
    isOpen() {
      if (!navigator) return true
      const { pages, tabs } = navigator.state
      return [...tabs, ...pages].some((page) => page?.id === id)
    },
    closeOnBack: (close) => navigator?.openOverlay(close, id) ?? (() => {}),
  }
}
