import { type ComponentType, useEffect, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { attachNavigator } from './current-page.ts'
import styles from './layer.module.css'
import { overlayStack } from './overlay-stack.ts'
import { ToastView } from './ToastView.tsx'

/** Shows what `showToast`, `showAppBottomSheet` and the like open. The root view mounts it once. */
export function OverlayHost() {
  const navigator = useNavigator()
  useLayoutEffect(() => attachNavigator(navigator), [navigator])
  const isNeeded = useNotifierState(overlayStack).length > 0
  const Layer = useOverlayLayer(isNeeded)
  return (
    <>
      {Layer ? <Layer /> : isNeeded && <div className={styles.awaited} />}
      {createPortal(<ToastView />, document.body)}
    </>
  )
}

const loadLayer = () => import('./OverlayLayer.tsx')
const quietTime = 3000

/** How sheets and dialogs are drawn is no part of the start: it loads once that is over, or with the first one. */
function useOverlayLayer(isNeeded: boolean): ComponentType | undefined {
  const [layer, setLayer] = useState<{ view: ComponentType }>()
  useEffect(() => {
    const timer = setTimeout(() => void loadLayer().catch(() => {}), quietTime)
    return () => clearTimeout(timer)
  }, [])
  useEffect(() => {
    if (!isNeeded || layer) return
    loadLayer().then(
      ({ OverlayLayer }) => setLayer({ view: OverlayLayer }),
      () => overlayStack.dropAll(),
    )
  }, [isNeeded, layer])
  return layer?.view
}
