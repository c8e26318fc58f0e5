import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { sameSession } from './session/same-session.ts'

const underWayProvider = provider('sheetCalls', () => new Map<string, SheetCall>())

/** What a sheet is sending. It may be closed meanwhile, opened anew, and its button pressed once more. */
export class SheetCall {
  /** The sheet that is open by now goes on from it, and tells what has come of that. */
  isTakenOver = false
  /** Once it has come. */
  answer: { readonly value: unknown } | undefined
  /** What `sendOnce` has sent last: the sheet that is open by now may have read its draft before that stood there. */
  tried: unknown
  /** Ends it, for whoever waits for that. */
  end = () => {}
  readonly ended: Promise<void>
  readonly isSameUser

  /** `place` is that of the sheet's draft, `text` what stood there when its button was pressed. */
  constructor(
    container: Container,
    place: string,
    readonly text: string,
  ) {
    const underWay = container.read(underWayProvider)
    underWay.set(place, this)
    this.isSameUser = sameSession(container)
    this.ended = new Promise((resolve) => {
      this.end = () => {
        if (underWay.get(place) === this) underWay.delete(place)
        resolve()
      }
    })
  }

  static underWay(container: Container, place: string): SheetCall | undefined {
    return container.read(underWayProvider).get(place)
  }
}
