import { Component, type ComponentType, type ReactNode, useEffect, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { defaultErrorMessage } from '#core/api/api-errors.ts'
import { loadAfterStart } from '#core/load-after-start.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { loadCode } from '#platform/restart.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import effects from '#ui/effects/late.module.css'
import { attachNavigator } from './current-page.ts'
import styles from './layer.module.css'
import { overlayStack } from './overlay-stack.ts'
import { ToastView } from './ToastView.tsx'
import { showToast } from './toast.ts'

/** Shows what `showToast`, `showAppBottomSheet` and the like open. The root view mounts it once. */
export function OverlayHost() {
  const navigator = useNavigator()
  useLayoutEffect(() => attachNavigator(navigator), [navigator])
  const isNeeded = useNotifierState(overlayStack).some(({ isOpen }) => isOpen)
  const Layer = useOverlayLayer(isNeeded)
  return (
    <>
      {Layer ? (
        <OverlayBoundary>
          <Layer />
        </OverlayBoundary>
      ) : (
        isNeeded && <AwaitedLayer />
      )}
      {createPortal(<ToastView />, document.body)}
    </>
  )
}

/** A sheet that can't be drawn closes, with all others: without this it would take the whole application along. */
class OverlayBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch() {
    overlayStack.dropAll()
    showToast(copyText(defaultErrorMessage('UNKNOWN')), 'danger')
    this.setState({ hasFailed: false })
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}

/** On a slow network the first sheet takes a while; the back action gives up on it. */
const AwaitedLayer = () => (
  <div className={`${styles.awaited} ${effects.late}`}>
    <Spinner size={36} />
  </div>
)

const loadLayer = () => import('./OverlayLayer.tsx')
loadAfterStart(loadLayer)

/** How sheets and dialogs are drawn is no part of the start: it loads once that is over, or with the first one. */
function useOverlayLayer(isNeeded: boolean): ComponentType | undefined {
  const [layer, setLayer] = useState<{ view: ComponentType }>()
  useEffect(() => {
    if (!isNeeded || layer) return
    loadCode(loadLayer).then(
      ({ OverlayLayer }) => {
        // What was given up before it was drawn will never have moved out.
        for (const { id, isOpen } of overlayStack.state) if (!isOpen) overlayStack.remove(id)
        setLayer({ view: OverlayLayer })
      },
      () => {
        overlayStack.dropAll()
        showToast(copyText(defaultErrorMessage('NETWORK')), 'danger')
      },
    )
  }, [isNeeded, layer])
  return layer?.view
}
