/*
 * Puts together the cards for an activation that isn't withheld: payment notice, preparation,
 * number, countdown, waiting and received messages. Each has its own condition, so several can
 * stand together, such as number, countdown and messages.
 */
import { NumberActivation } from '../number-activation.ts'
import { ExpiryCountdownCard } from './ExpiryCountdownCard.tsx'
import { NumberCard } from './NumberCard.tsx'
import type { NumberOrderProps } from './number-order-page-state.ts'
import { PreparingNumberCard } from './PreparingNumberCard.tsx'
import { ReceivedSmsList } from './ReceivedSmsList.tsx'
import { UnpaidOrderNotice } from './UnpaidOrderNotice.tsx'
import { WaitingForCodeCard } from './WaitingForCodeCard.tsx'

/** The number with what it waits for or has received. */
export function NumberInUse({ activation, values, page }: NumberOrderProps) {
  const { isTerminal, awaitingPayment, isCancelling, phoneNumber, orderId, sms, canReceiveMoreSms } = activation
  // An unpaid order isn't running yet, so it shows neither preparation nor countdown. A
  // cancellation hides the preparation card but leaves the countdown.
  const isRunning = !isTerminal && !awaitingPayment
  // The page state's end time wins over the activation's, which serves while the former is null or
  // undefined.
  const endsAt = values.endsAt ?? activation.endsAt
  return (
    <>
      {awaitingPayment && <UnpaidOrderNotice orderId={orderId} />}
      {isRunning && !isCancelling && !phoneNumber && <PreparingNumberCard />}
      {phoneNumber && <NumberCard activation={activation} phoneNumber={phoneNumber} />}
      {isRunning && endsAt && <ExpiryCountdownCard endsAt={endsAt} />}
      {NumberActivation.isWaitingForCode(activation) && <WaitingForCodeCard />}
      {sms.length > 0 && (
        <ReceivedSmsList
          sms={sms}
          arrivals={values.arrivals}
          canReceiveMore={canReceiveMoreSms}
          showsCodes={values.showsCodes}
          showCodes={(shows) => page.showCodes(shows)}
        />
      )}
    </>
  )
}
