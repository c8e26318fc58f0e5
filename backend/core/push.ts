import { Hono } from 'hono'
import { streamSSE } from 'hono/streaming'
import type { Customer } from './accounts.ts'

export interface PushMessage {
  /** Shown to the user; without it the message only makes open pages load again. */
  notification?: { title: string; body: string }
  /** Flat, texts only: "type", "route", "order_id", "vps_id", "sale_id". */
  data: Record<string, string>
}

/** Stands in for the push platform: the application in a browser listens at its token's address. */
export class Push {
  readonly #phones = new Map<string, { customer: Customer; isSignedIn: () => boolean }>()
  readonly #listeners = new Map<string, (message: PushMessage, event?: 'opened') => void>()

  constructor(private readonly onSent: (customer: Customer, message: PushMessage) => void) {}

  /** `isSignedIn`: a lost phone hears nothing more once its session has been ended from another one. */
  register(token: string, customer: Customer, isSignedIn = () => true): void {
    this.#phones.set(token, { customer, isSignedIn })
  }

  /** `opened`: the customer taps it in the phone's tray, at once. */
  send(customer: Customer, message: PushMessage, event?: 'opened'): void {
    this.onSent(customer, message)
    for (const [token, phone] of this.#phones) {
      if (phone.customer.id === customer.id && phone.isSignedIn()) this.#listeners.get(token)?.(message, event)
    }
  }

  readonly routes = new Hono().get('/:token', (c) =>
    streamSSE(c, async (stream) => {
      const token = c.req.param('token')
      this.#listeners.set(token, (message, event) => {
        void stream.writeSSE({ data: JSON.stringify(message), ...(event && { event }) })
      })
      // Firefox takes a stream for open only once something has come through it.
      await stream.write(':\n\n')
      await new Promise<void>((resolve) => stream.onAbort(resolve))
      this.#listeners.delete(token)
    }),
  )
}
