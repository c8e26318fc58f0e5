import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { type AppBottomSheetOptions, showAppBottomSheet } from './app-bottom-sheet.ts'

/** A sheet with what belongs to one user: it closes with their session too. */
export async function showUserSheet<Result = void>(
  container: Container,
  { build, ...options }: AppBottomSheetOptions<Result>,
): Promise<Result | undefined> {
  let stopListening = () => {}
  const result = await showAppBottomSheet<Result>({
    ...options,
    build: (close) => {
      stopListening = container.listen(sessionCounterProvider, () => close())
      return build(close)
    },
  })
  stopListening()
  return result
}
