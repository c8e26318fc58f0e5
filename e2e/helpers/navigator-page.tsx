import { useEffect, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { browserHistory, HistoryMirror } from '#core/navigation/history-mirror.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { NavigatorView, useNavigator, usePage } from '#core/navigation/react.tsx'

declare global {
  interface Window {
    pages: Navigator
  }
}

/** A page that scrolls and holds a typed text and a sheet. */
function TestPage() {
  const navigator = useNavigator()
  const { id, path } = usePage()
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => (isOpen ? navigator.openOverlay(() => setIsOpen(false), id) : undefined), [isOpen, navigator, id])
  return (
    <main style={{ overflow: 'auto', blockSize: '100%' }} data-path={path}>
      <h1 tabIndex={-1}>{path}</h1>
      <input aria-label="note" />
      <button type="button" onClick={() => setIsOpen(true)}>
        open
      </button>
      {isOpen && <dialog open>sheet of {path}</dialog>}
      <div style={{ blockSize: 3000 }} />
    </main>
  )
}

const build = () => <TestPage />
const pages = new Navigator({
  routes: [
    { path: '/home', tab: 0, build },
    { path: '/orders', tab: 1, build, children: [{ path: ':id', build }] },
    { path: '/market', build, children: [{ path: ':id', build }] },
  ],
  notFound: build,
  home: '/home',
})
history.replaceState(null, '', '/')
new HistoryMirror(pages, browserHistory())
window.pages = pages
createRoot(document.getElementById('root')!).render(
  <NavigatorView navigator={pages} shell={(tabs) => tabs} frame={(page) => page} />,
)
