import type { Navigator } from './navigator.ts'

/** A press that opens a page, and can have its code loaded before. */
interface Opening {
  (): void
  readonly prepare: () => void
}

/** For a control that opens a page: `onPress={opening(navigator, location)}`. The page loads from when a finger goes down. */
export const opening = (navigator: Navigator, location: string, extra?: unknown): Opening =>
  Object.assign(() => void navigator.push(location, extra), { prepare: () => navigator.prepare(location) })

/** To be called by whatever can be pressed when a finger goes down on it. */
export function prepareOpening(press: ((...event: never[]) => void) | undefined) {
  if (press && 'prepare' in press) (press as Opening).prepare()
}
