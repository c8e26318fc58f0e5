import { useEffect } from 'react'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { BackoffPoller } from '#core/api/poller.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { type PaymentRecord, waitsForUser } from '#features/payments/payment-record.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { paymentsRepositoryProvider } from '#features/payments/providers.ts'
import { walletSummaryProvider } from './providers.ts'

/** Payments into the wallet that the user has made and the bank has yet to confirm. */
const confirmingTopUpsProvider = userDataProvider('confirmingTopUps', async (ref) => {
  const { container } = ref
  const pending = container.read(pendingPaymentsProvider)
  // The phone knows only its own, and none from before a sign-out.
  const known = ref.watch(walletSummaryProvider, ({ value }) => value?.confirming)
  for (const payment of known ?? []) pending.note(payment)
  const ids = pending.topUps
  const payments = await Promise.all(ids.map((id) => fetchUnderWay(container, id)))
  return payments.filter((payment) => payment !== undefined && !waitsForUser(payment)) as PaymentRecord[]
})

async function fetchUnderWay(container: Container, id: string): Promise<PaymentRecord | undefined> {
  const pending = container.read(pendingPaymentsProvider)
  try {
    const payment = await container.read(paymentsRepositoryProvider).fetchPayment(id)
    pending.note(payment)
    if (!payment.terminal) return payment
    container.read(appEventBusProvider).emit(new ChangeEvent('wallet'))
  } catch (failure) {
    pending.noteFailure(id, failure)
    if (pending.topUps.includes(id)) throw failure
  }
  return undefined
}

/** They are looked at again and again until they are final. */
export function useConfirmingTopUps() {
  const container = useContainer()
  const topUps = useWatch(confirmingTopUpsProvider)
  const isAwaited = (topUps.value ?? []).length > 0
  useEffect(() => {
    if (!isAwaited) return
    const poller = new BackoffPoller({
      check: async () => (await container.reload(confirmingTopUpsProvider)).length === 0,
      initial: 3_000,
      maximum: 15_000,
      cap: 30 * 60_000,
    })
    poller.begin()
    return () => poller.stop()
  }, [container, isAwaited])
  return topUps
}
