import type { Navigator } from '#core/navigation/navigator.ts'
import { supportLocation } from '../locations.ts'

/** From the form to the list of tickets, also when the form was opened from elsewhere. */
export function showTickets(navigator: Navigator) {
  if (navigator.state.pages.at(-2)?.path === supportLocation) navigator.pop()
  else navigator.replaceTop(supportLocation)
}
