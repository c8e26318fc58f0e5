import { ChangeEvent } from '#core/api/event-bus.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'

/** Passes on a call that makes an order; then the lists of orders load again. */
export const tellOfOrder = <Answer>(container: Container, call: Promise<Answer>): Promise<Answer> =>
  // Also when no answer comes the order may be there.
  call.finally(() => container.read(appEventBusProvider).emit(new ChangeEvent('order')))
