import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { type AppBottomSheetOptions, type PanelOptions, showAppBottomSheet, showPanel } from './app-bottom-sheet.ts'
import { type CoverOptions, showCover } from './app-dialog.ts'
import type { CloseOverlay } from './overlay-stack.ts'

/** A sheet with what belongs to one user or guest: it closes with a sign-in too. */
export const showUserSheet = <Result = void>(container: Container, options: AppBottomSheetOptions<Result>) =>
  closeWithSession(container, showAppBottomSheet<Result>, options)

/** The same for a bare panel or side drawer. */
export const showUserPanel = <Result = void>(container: Container, options: PanelOptions<Result>) =>
  closeWithSession(container, showPanel<Result>, options)

/** The same over the whole screen. */
export const showUserCover = <Result = void>(container: Container, options: CoverOptions<Result>) =>
  closeWithSession(container, showCover<Result>, options)

async function closeWithSession<Result, Options extends Pick<AppBottomSheetOptions<Result>, 'build'>>(
  container: Container,
  show: (options: Options) => Promise<Result | undefined>,
  options: Options,
): Promise<Result | undefined> {
  let stopListening = () => {}
  const build = (close: CloseOverlay<Result>) => {
    stopListening = container.listen(sessionCounterProvider, () => close())
    return options.build(close)
  }
  const result = await show({ ...options, build })
  stopListening()
  return result
}
