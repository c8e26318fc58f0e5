import { controls } from './Pressable.tsx'

/** How soon and how near a second tap follows when a finger has slipped or its owner is impatient. */
const doubledWithin = 400
const reach = 30

const pressed = (element: Element | null) => element?.closest(controls) ?? element

/**
 * A quick second tap is meant for what lay there at the first. Once a page or a sheet has come or gone, it would press
 * something unseen: the amount behind a closed sheet, or the payment that an order leads to.
 */
export function ignoreDoubledTaps() {
  let last = { time: -Infinity, x: 0, y: 0, target: null as Element | null }
  const judge = (event: MouseEvent) => {
    if ((event as PointerEvent).pointerType !== 'touch') return
    const { timeStamp: time, clientX: x, clientY: y } = event
    const isQuick = time - last.time < doubledWithin && Math.hypot(x - last.x, y - last.y) < reach
    if (isQuick && pressed(document.elementFromPoint(last.x, last.y)) !== last.target) {
      event.preventDefault()
      event.stopImmediatePropagation()
      last.time = time
    } else last = { time, x, y, target: pressed(event.target as Element) }
  }
  addEventListener('click', judge, { capture: true })
}
