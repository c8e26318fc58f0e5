import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useDrawnPages } from './drawn-pages.ts'
import { Layer, type LayerProps } from './Layer.tsx'
import type { Navigator, Page } from './navigator.ts'
import { usePageMotion } from './page-motion.ts'
import styles from './react.module.css'

const NavigatorContext = createContext<Navigator | null>(null)
const PageContext = createContext<Page | null>(null)

export function useNavigator(): Navigator {
  const navigator = useContext(NavigatorContext)
  if (!navigator) throw new Error('No navigator above this view')
  return navigator
}

/** The page that holds this view. For what lies above the pages, a sheet for instance, the shown one. */
export function usePage(): Page {
  const page = useContext(PageContext)
  if (!page) throw new Error('No page above this view')
  return page
}

/** False while another page covers the one that holds this view. */
export function useIsOnTop(): boolean {
  const navigator = useNavigator()
  const { id } = usePage()
  return useSyncExternalStore(navigator.subscribe, () => navigator.current.id === id)
}

/** Each open page takes memory, and loads anew whenever the application comes back: who never closes it has many. */
const mostBeneath = 10

interface NavigatorViewProps {
  readonly navigator: Navigator
  /** Draws what surrounds the tabs. It gives them a positioned box to fill. */
  readonly shell: (tabs: ReactNode, selected: number) => ReactNode
  /** Draws what surrounds each page: what shows while it loads or when it fails. */
  readonly frame: (page: ReactNode) => ReactNode
  /** Lies above the pages and can use the navigator. */
  readonly children?: ReactNode
}

export function NavigatorView({ navigator, shell, frame, children }: NavigatorViewProps) {
  const asked = useNotifierState(navigator)
  const { tab, tabs, pages, coming, showComing } = useDrawnPages(asked)
  const [motion, endMotion] = usePageMotion(pages)
  const drawn = motion?.kind === 'leave' ? [...pages, motion.page] : pages
  const isNew = coming?.route.tab === undefined && !drawn.some(({ id }) => id === coming?.id)
  const layers = coming && isNew ? [...drawn, coming] : drawn
  // Beneath a moving page one can see the next one.
  const firstShown = drawn.length - (motion ? 2 : 1)
  const shown = pages.at(-1) ?? tab
  // While the asked page is not drawn yet, nothing on the old one can be pressed any more.
  const next = asked.pages.at(-1) ?? asked.tab
  const isActive = (page: Page) => page === shown && page.id === next.id
  return (
    <NavigatorContext value={navigator}>
      <div className={styles.root}>
        <Layer
          isActive={pages.length + asked.pages.length === 0}
          isShown={firstShown < 0}
          isComing={coming?.route.tab !== undefined}
        >
          {shell(
            tabs.map(
              (root) =>
                root && (
                  <PageLayer
                    key={root.id}
                    page={root}
                    isActive={isActive(root)}
                    isShown={root.id === tab.id && firstShown < 0}
                    isComing={root.id === coming?.id}
                    onLaidOut={showComing}
                    frame={frame}
                  />
                ),
            ),
            asked.tab.route.tab!,
          )}
        </Layer>
        {layers.map((page, index) => (
          <PageLayer
            key={page.id}
            page={page}
            isActive={isActive(page)}
            isShown={index >= firstShown && page.id !== coming?.id}
            // What was handed to a page would begin a second time, a paid run for instance.
            isBuried={index < firstShown - mostBeneath && page.extra === undefined}
            isComing={page.id === coming?.id}
            onLaidOut={showComing}
            motion={page.id === motion?.page.id ? motion.kind : undefined}
            onMotionEnd={endMotion}
            frame={frame}
          />
        ))}
      </div>
      <PageContext value={shown}>{children}</PageContext>
    </NavigatorContext>
  )
}

function PageLayer({ page, frame, ...layer }: LayerProps & { page: Page; frame: NavigatorViewProps['frame'] }) {
  return (
    <Layer {...layer}>
      <PageContext value={page}>{frame(page.route.build(page))}</PageContext>
    </Layer>
  )
}
