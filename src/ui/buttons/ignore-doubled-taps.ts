import { controls } from './Pressable.tsx'

/** How soon and how near a second tap follows when a finger has slipped or its owner is impatient. */
const doubledWithin = 400
const reach = 30

/** What a tap on an element presses, and what that is called: a form's button takes on the next step. */
function pressed(element: Element | null) {
  const target = element?.closest(controls) ?? element
  const named = target?.matches('[data-cover]') ? target.parentElement : target
  return { target, name: target?.ariaLabel ?? (named?.textContent || target?.getAttribute('title')) }
}

/**
 * A quick second tap is meant for what lay there at the first. Once that has changed, it would press something unseen:
 * the amount behind a closed sheet, the payment that an order leads to, the sale whose price has just arrived.
 */
export function ignoreDoubledTaps() {
  let last = { time: -Infinity, x: 0, y: 0, ...pressed(null) }
  const judge = (event: MouseEvent) => {
    if ((event as PointerEvent).pointerType !== 'touch') return
    const { timeStamp: time, clientX: x, clientY: y } = event
    const isQuick = time - last.time < doubledWithin && Math.hypot(x - last.x, y - last.y) < reach
    const now = pressed(isQuick ? document.elementFromPoint(last.x, last.y) : null)
    if (isQuick && (now.target !== last.target || now.name !== last.name)) {
      event.preventDefault()
      event.stopImmediatePropagation()
      last.time = time
    } else last = { time, x, y, ...pressed(event.target as Element) }
  }
  addEventListener('click', judge, { capture: true })
}
