import { Suspense, useState } from 'react'
import { BrowserTransport } from '#core/api/http/browser-transport.ts'
import { AppImageLoader } from '#core/api/pictures/image-loader.ts'
import { PictureStore } from '#core/api/pictures/picture-store.ts'
import { authStateProvider, imageLoaderProvider } from '#core/api/providers.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { NavigatorView } from '#core/navigation/react.tsx'
import { Container } from '#core/state/container.ts'
import { ContainerContext } from '#core/state/react.ts'
import { OverlayHost } from '#ui/overlays/OverlayHost.tsx'
import { ScreenBackdrop } from '#ui/surfaces/ScreenBackdrop.tsx'
import { type Demo, demos } from './demos.tsx'
import styles from './dev.module.css'

const imageLoader = new AppImageLoader(new BrowserTransport(location.origin), new PictureStore(), () => {})

/** Demos stand on a page of a navigator, as the real screens do. */
export function DemoPage({ name }: { name: string | null }) {
  const shown = name ? demos.filter((demo) => demo.name === name) : demos
  const [container] = useState(() =>
    new Container().override(imageLoaderProvider, imageLoader).override(authStateProvider, 'signedOut'),
  )
  const [navigator] = useState(() => {
    const page = () => <DemoList shown={shown} />
    return new Navigator({ routes: [{ path: '/demo', tab: 0, build: page }], notFound: page, home: '/demo' })
  })
  return (
    <ContainerContext value={container}>
      <div className={styles.screen}>
        <NavigatorView
          navigator={navigator}
          shell={(tabs) => tabs}
          frame={(page) => (
            <ScreenBackdrop>
              <Suspense>{page}</Suspense>
            </ScreenBackdrop>
          )}
        >
          <OverlayHost />
        </NavigatorView>
      </div>
    </ContainerContext>
  )
}

function DemoList({ shown }: { shown: readonly Demo[] }) {
  return (
    <div className={styles.list}>
      {shown.map(({ name, View }) => (
        <View key={name} />
      ))}
      {shown.length === 0 && <p>No demo has this name.</p>}
    </div>
  )
}
