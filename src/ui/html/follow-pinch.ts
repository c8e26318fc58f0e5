import { doubleTaps } from '#ui/attachments/double-tap.ts'
import { PictureZoom } from '#ui/attachments/picture-zoom.ts'

/**
 * Enlarges the page in a view that scrolls: `view` holds its room, and that the page. One finger scrolls as everywhere,
 * only what two fingers or two taps do is done here. It changes no more than styles, since each move does so.
 */
export function followPinch(view: HTMLElement): () => void {
  const room = view.firstElementChild as HTMLElement
  const page = room.firstElementChild as HTMLElement
  const zoom = new PictureZoom(
    () => ({ width: view.clientWidth, height: view.clientHeight }),
    () => ({ width: page.offsetWidth, height: page.offsetHeight }),
  )
  const listeners = new AbortController()
  const options = { signal: listeners.signal }
  const isDoubleTap = doubleTaps()

  const pointOf = ({ clientX, clientY }: Pick<Touch, 'clientX' | 'clientY'>) => {
    const { left, top } = view.getBoundingClientRect()
    return { x: clientX - left, y: clientY - top }
  }
  const change = (turn: () => void) => {
    zoom.transform = { ...zoom.transform, x: -view.scrollLeft, y: -view.scrollTop }
    turn()
    const { scale, x, y } = zoom.transform
    room.style.inlineSize = `${page.offsetWidth * scale}px`
    room.style.blockSize = `${page.offsetHeight * scale}px`
    page.style.transform = `scale(${scale})`
    view.scrollTo({ left: -x, top: -y, behavior: 'instant' })
  }

  view.addEventListener(
    'touchstart',
    ({ changedTouches }) => {
      for (const touch of changedTouches) zoom.press(touch.identifier, pointOf(touch))
    },
    { ...options, passive: true },
  )
  view.addEventListener(
    'touchmove',
    (event) => {
      const isPinch = event.touches.length > 1
      if (isPinch && event.cancelable) event.preventDefault()
      for (const touch of event.changedTouches) {
        if (isPinch) change(() => zoom.move(touch.identifier, pointOf(touch)))
        else zoom.press(touch.identifier, pointOf(touch))
      }
    },
    { ...options, passive: false },
  )
  for (const end of ['touchend', 'touchcancel'] as const) {
    view.addEventListener(
      end,
      ({ changedTouches }) => {
        for (const touch of changedTouches) zoom.lift(touch.identifier)
      },
      options,
    )
  }
  view.addEventListener(
    'click',
    (event) => {
      if (isDoubleTap(event)) change(() => zoom.toggle(pointOf(event)))
    },
    options,
  )
  return () => listeners.abort()
}
