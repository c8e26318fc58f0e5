import type { CDPSession } from 'playwright-core'

interface Evaluated {
  result: { value?: unknown }
  exceptionDetails?: { exception?: { description?: string } }
}

/**
 * A browser tab that Playwright leaves alone. In Playwright's own pages V8 notes the place of every function, for which
 * it reads large scripts again: small pages take twice their time there.
 */
export class PlainPage {
  #lastId = 0

  private constructor(
    private readonly devtools: CDPSession,
    private readonly sessionId: string,
  ) {}

  static async open(devtools: CDPSession, browserContextId: string): Promise<PlainPage> {
    const { targetId } = await devtools.send('Target.createTarget', { url: 'about:blank', browserContextId })
    const { sessionId } = await devtools.send('Target.attachToTarget', { targetId })
    return new PlainPage(devtools, sessionId)
  }

  /** Sends the tab a command of the DevTools protocol. */
  send(method: string, params: object = {}): Promise<unknown> {
    this.#lastId += 1
    const id = this.#lastId
    return new Promise((resolve, reject) => {
      const receive = (event: { sessionId: string; message: string }) => {
        const answer = JSON.parse(event.message)
        if (event.sessionId !== this.sessionId || answer.id !== id) return
        this.devtools.off('Target.receivedMessageFromTarget', receive)
        if (answer.error) reject(new Error(`${method}: ${answer.error.message}`))
        else resolve(answer.result)
      }
      this.devtools.on('Target.receivedMessageFromTarget', receive)
      const message = JSON.stringify({ id, method, params })
      void this.devtools.send('Target.sendMessageToTarget', { sessionId: this.sessionId, message })
    })
  }

  async evaluate<Value>(expression: string): Promise<Value> {
    const question = { expression, awaitPromise: true, returnByValue: true }
    const { result, exceptionDetails } = (await this.send('Runtime.evaluate', question)) as Evaluated
    if (exceptionDetails) throw new Error(`${expression}: ${exceptionDetails.exception?.description}`)
    return result.value as Value
  }

  /** Opens an address and waits until the expression gives something there. */
  async openUntil<Value>(address: string, expression: string): Promise<Value> {
    await this.send('Page.navigate', { url: address })
    const end = Date.now() + 30_000
    while (Date.now() < end) {
      // Between two documents there is nobody to ask.
      const value = await this.evaluate<Value | undefined>(expression).catch(() => undefined)
      if (value) return value
      await new Promise((resolve) => setTimeout(resolve, 50))
    }
    throw new Error(`${address} never came to ${expression}`)
  }

  async close() {
    await this.send('Page.close')
  }
}
