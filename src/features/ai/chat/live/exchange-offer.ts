import type { EnvironmentConfig } from '#core/api/environment.ts'
import type { RealtimeTicket } from './live-voice-records.ts'

/** In milliseconds: 15 s for the offer to leave, 20 s for the answer. */
const longestExchange = 35_000
const localHosts = new Set(['localhost', '127.0.0.1', '[::1]'])

/** Gives the speech provider the phone's offer for a call and gets its answer. Nothing else of the application's goes there. */
export async function exchangeOffer(
  { connectUrl, model, secret }: RealtimeTicket,
  offer: string,
  { stage, signal }: { stage: EnvironmentConfig['stage']; signal: AbortSignal },
): Promise<string> {
  const address = new URL(connectUrl)
  const isLocal = stage === 'development' && localHosts.has(address.hostname)
  // The secret and the user's voice go there.
  if (address.protocol !== 'https:' && !isLocal) throw new Error('the speech provider has no secure address')
  address.searchParams.set('model', model)
  const answer = await fetch(address, {
    method: 'POST',
    headers: { Authorization: `Bearer ${secret}`, 'Content-Type': 'application/sdp' },
    body: offer,
    credentials: 'omit',
    referrerPolicy: 'no-referrer',
    redirect: 'error',
    signal: AbortSignal.any([signal, AbortSignal.timeout(longestExchange)]),
  })
  const text = await answer.text()
  if ((answer.status !== 200 && answer.status !== 201) || !text) throw new HandshakeRefused(answer.status)
  return text
}

export class HandshakeRefused extends Error {
  override readonly name = 'HandshakeRefused'

  constructor(status: number) {
    super(`provider handshake failed (${status})`)
  }
}
