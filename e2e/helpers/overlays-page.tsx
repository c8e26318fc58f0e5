import '#core/theme/theme.css'
import { useState } from 'react'
import { createRoot } from 'react-dom/client'
import { browserHistory, HistoryMirror } from '#core/navigation/history-mirror.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { NavigatorView, useNavigator } from '#core/navigation/react.tsx'
import { cleanCopiedText } from '#platform/clipboard.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import demoVideo from '#ui/media/demo-video.webm?url'
import { InlineVideoPlayer } from '#ui/media/InlineVideoPlayer.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { OverlayHost } from '#ui/overlays/OverlayHost.tsx'
import OverlaysDemo from '#ui/overlays/Overlays.demo.tsx'

function SheetContent() {
  const navigator = useNavigator()
  const [note, setNote] = useState('')
  return (
    <>
      <AppTextField hint="note" value={note} onChange={setNote} minLines={6} maxLines={6} />
      <button type="button" onClick={() => void navigator.push('/terms')}>
        terms
      </button>
    </>
  )
}

function BrokenContent(): never {
  throw new Error('broken')
}

function Home() {
  const open = () => showAppBottomSheet({ title: 'sheet with a link', build: () => <SheetContent /> })
  const openBroken = () => showAppBottomSheet({ title: 'broken sheet', build: () => <BrokenContent /> })
  return (
    <main>
      <h1>home</h1>
      <p data-selectable>{'کد: \u2066AB-12\u2069'}</p>
      <button type="button" onClick={open}>
        open
      </button>
      <button type="button" onClick={openBroken}>
        open broken
      </button>
      <OverlaysDemo />
      <div style={{ blockSize: 180 }}>
        <InlineVideoPlayer source={demoVideo} autoplay={false} startPosition={4} muted />
      </div>
    </main>
  )
}

const Terms = () => (
  <main>
    <h1>terms</h1>
    <input aria-label="search" />
  </main>
)

const pages = new Navigator({
  routes: [
    { path: '/home', tab: 0, build: () => <Home /> },
    { path: '/terms', build: () => <Terms /> },
  ],
  notFound: () => null,
  home: '/home',
})
history.replaceState(null, '', '/')
new HistoryMirror(pages, browserHistory())
cleanCopiedText()
createRoot(document.getElementById('root')!).render(
  <NavigatorView navigator={pages} shell={(tabs) => tabs} frame={(page) => page}>
    <OverlayHost />
  </NavigatorView>,
)
