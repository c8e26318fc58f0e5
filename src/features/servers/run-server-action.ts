import { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { vpsRepositoryProvider, vpsServiceProvider } from './providers.ts'

interface ServerActionRequest {
  readonly serviceId: string
  /** The action's key. */
  readonly action: string
  /** The user knows what will be lost. */
  readonly confirm?: boolean
}

/** In place of "try again": who installs a server once more loses what they have put on it since. */
const unansweredText = 'پاسخی نرسید؛ شاید این کار انجام شده باشد. پیش از تکرار، وضعیت سرور را ببینید.'

const mayBeOver = (failure: unknown): failure is ApiException =>
  failure instanceof ApiException && failure.isUnanswered && failure.kind !== 'RATE_LIMITED'

/** Has something done to a server. Completes once it is known how the server stands now. */
export async function runServerAction(
  container: Container,
  { serviceId, action, confirm }: ServerActionRequest,
  isWanted: () => boolean,
) {
  const servers = container.read(vpsRepositoryProvider)
  const hasBegun = async () => (await servers.fetchService(serviceId)).hasOpenOperation
  const message = await unlessDone(servers.runServiceAction(serviceId, action, { confirm }), hasBegun)
    .catch((failure: unknown) => {
      throw mayBeOver(failure) ? new ApiException(failure.kind, unansweredText) : failure
    })
    .finally(() => {
      // Also when no answer comes it may have begun.
      container.read(appEventBusProvider).emit(new ChangeEvent('vps', serviceId))
    })
  if (!isWanted()) return
  showSuccessToast(message, copyText('درخواست شما ثبت شد.'))
  await container.load(vpsServiceProvider(serviceId)).catch(() => {})
}
