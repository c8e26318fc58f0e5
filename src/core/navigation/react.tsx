import {
  createContext,
  type MouseEvent,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useDrawnPages } from './drawn-pages.ts'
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
  const { tab, tabs, pages } = useDrawnPages(asked)
  const [motion, endMotion] = usePageMotion(pages)
  const drawn = motion?.kind === 'leave' ? [...pages, motion.page] : pages
  // Beneath a moving page one can see the next one.
  const firstShown = drawn.length - (motion ? 2 : 1)
  const shown = pages.at(-1) ?? tab
  // While the asked page is not drawn yet, nothing on the old one can be pressed any more.
  const next = asked.pages.at(-1) ?? asked.tab
  const isActive = (page: Page) => page === shown && page.id === next.id
  return (
    <NavigatorContext value={navigator}>
      <div className={styles.root}>
        <Layer isActive={pages.length + asked.pages.length === 0} isShown={firstShown < 0}>
          {shell(
            tabs.map(
              (root) =>
                root && (
                  <PageLayer
                    key={root.id}
                    page={root}
                    isActive={pages.length > 0 ? root === tab : isActive(root)}
                    isShown={root === tab && firstShown < 0}
                    frame={frame}
                  />
                ),
            ),
            asked.tab.route.tab!,
          )}
        </Layer>
        {drawn.map((page, index) => (
          <PageLayer
            key={page.id}
            page={page}
            isActive={isActive(page)}
            isShown={index >= firstShown}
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

interface LayerProps {
  readonly isActive: boolean
  readonly isShown?: boolean
  readonly motion?: 'enter' | 'leave'
  readonly onMotionEnd?: () => void
  readonly children?: ReactNode
}

function PageLayer({ page, frame, ...layer }: LayerProps & { page: Page; frame: NavigatorViewProps['frame'] }) {
  return (
    <Layer {...layer}>
      <PageContext value={page}>{frame(page.route.build(page))}</PageContext>
    </Layer>
  )
}

function ignoreClick(event: MouseEvent) {
  event.preventDefault()
  event.stopPropagation()
}

function Layer({ isActive, isShown = isActive, motion, onMotionEnd, children }: LayerProps) {
  const layer = useRef<HTMLDivElement>(null)
  const lastFocused = useRef<HTMLElement>(null)
  // A page that a reload or a link put beneath the asked one is first drawn when one comes back to it.
  const [wasShown, setWasShown] = useState(isShown)
  if (isShown && !wasShown) setWasShown(true)
  // Before the frame is drawn: the page's title then looks whether it may begin there.
  useLayoutEffect(() => {
    if (!isActive || layer.current?.contains(document.activeElement)) return
    const { current: left } = lastFocused
    layer.current?.focus({ preventScroll: true })
    // Who comes back goes on where the next page was opened; a text field would open the phone's keyboard.
    if (!left?.matches('input, textarea')) left?.focus({ preventScroll: true })
  }, [isActive])
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only notes which control has the focus
    <div
      ref={layer}
      className={motion ? `${styles.layer} ${styles[motion]}` : styles.layer}
      tabIndex={-1}
      data-shown={isShown || undefined}
      // `inert` would do the same, but has the browser work out the style of everything on the page anew.
      onClickCapture={isActive ? undefined : ignoreClick}
      onFocus={({ target }) => {
        lastFocused.current = target
      }}
      onAnimationEnd={(event) => event.target === event.currentTarget && onMotionEnd?.()}
    >
      {wasShown && children}
    </div>
  )
}
