import { provider } from '#core/state/providers.ts'
import { ApiException } from './api-exception.ts'
import type { ApiClient } from './client.ts'
import { EventParser, type StreamedEvent } from './event-parser.ts'
import type { JsonMap } from './json.ts'
import { openStream } from './open-stream.ts'
import { apiClientProvider } from './providers.ts'

/** Reads answers that arrive as events while the server still works on them. */
export class EventStreamReader {
  constructor(private readonly api: ApiClient) {}

  /**
   * Sends the request once the first event is asked for. It fails with an `ApiException` until the answer has begun, and
   * when the signal ends it, which is the only way to end it while it waits. A connection lost later just ends the
   * events early: whoever reads them looks whether the last one came.
   */
  async *post(path: string, body: JsonMap, { signal }: { signal: AbortSignal }): AsyncGenerator<StreamedEvent> {
    const stream = await openStream(this.api, path, { body, type: 'text/event-stream', signal })
    const reader = stream.getReader()
    const parser = new EventParser()
    const readOn = async () => {
      const { value } = await reader.read()
      return value && parser.read(value)
    }
    try {
      for (;;) {
        const events = await readOn().catch(() => undefined)
        if (signal.aborted) throw new ApiException('CANCELLED', '')
        yield* events ?? parser.end()
        if (!events) return
      }
    } finally {
      // Whoever has read enough lets go of the connection.
      reader.cancel().catch(() => {})
    }
  }
}

export const eventStreamReaderProvider = provider(
  'eventStreamReader',
  (ref) => new EventStreamReader(ref.watch(apiClientProvider)),
)
