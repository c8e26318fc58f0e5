import { ApiException } from '#core/api/api-exception.ts'
import type { ApiClient } from '#core/api/client.ts'
import { asIs } from '#core/api/json.ts'
import { redactLogText } from './redact.ts'

const mostReports = 10
const longestMessage = 1900
const longestStack = 60

/** Reports errors to the back end, each once in a run: a failed call's message holds another request id each time. */
export class CrashReporter {
  readonly #sent = new Set<string>()

  constructor(
    private readonly api: ApiClient,
    private readonly tokenPrefixes: readonly string[],
  ) {}

  /** Never fails. The stack is the error's own unless another is given. */
  async report(error: unknown, { stack = stackOf(error), isFatal = false } = {}) {
    const message = this.#redact(String(error))
    const fault = error instanceof ApiException ? `${error.kind} ${error.status}` : message
    if (this.#sent.size >= mostReports || this.#sent.has(fault)) return
    this.#sent.add(fault)
    const body = {
      kind: isFatal ? 'crash' : 'error',
      message: message.slice(0, longestMessage),
      stack: this.#redact(stack).split('\n').slice(0, longestStack).join('\n'),
    }
    await this.api.post('/diagnostics/errors', asIs, { body }).catch(() => {})
  }

  #redact(text: string): string {
    return redactLogText(text, this.tokenPrefixes)
  }
}

/** Where it happened. Browsers put the message above it, which may name the user's own data. */
function stackOf(error: unknown): string {
  return error instanceof Error ? (error.stack ?? '').replace(error.message, '') : ''
}
