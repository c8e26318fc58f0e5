/*
 * Turns the events of one streamed request into a single finished run, telling the text through a
 * callback on the way. Text events update what is shown, a finishing event ends the loop with the
 * run, and a queued one hands over to watching by run id. Failures leave as an ApiException whose
 * meta holds a tool code.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { type JsonMap, readStringField, readStringOrNull } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import type { Container } from '#core/state/container.ts'
import type { ToolWork } from '../actions/tool-actions.ts'
import { AiToolRun } from '../runs/ai-tool-run.ts'
import { aiToolsRepositoryProvider } from '../runs/ai-tools-repository.ts'
import { watchAiToolRun } from '../runs/watch-ai-tool-run.ts'

/**
 * Starts a run and tells its text as it grows; one that has to wait for its turn is read again until it has finished.
 * The input carries its "idempotency_key". Gives nothing once the signal has ended it.
 */
export async function streamRun(
  container: Container,
  slug: string,
  input: JsonMap,
  { signal, onRun, onText }: Pick<ToolWork, 'signal' | 'onRun'> & { onText: (text: string) => void },
): Promise<AiToolRun | undefined> {
  const repository = container.read(aiToolsRepositoryProvider)
  let text = ''
  const show = (next: string) => {
    text = next
    onText(next)
  }
  for await (const { name, data } of repository.streamAiToolRun(slug, input, { signal })) {
    // A delta adds to what is shown, a replace discards it: "ab" and delta "c" show "abc"; after
    // replace "x", delta "y" shows "xy".
    if (name === 'delta') show(text + readStringField(data, 'text'))
    else if (name === 'replace') show(readStringField(data, 'text'))
    else if (name === 'done') return AiToolRun.fromJson(readMadeRecord({ run: data }, 'run', 'run_id'))
    else if (name === 'error') {
      const message = readStringField(data, 'message', 'انجام نشد. دوباره تلاش کنید.')
      const meta = { tool_code: readStringOrNull(data, 'code') }
      throw new ApiException('UNKNOWN', message, { isNamed: true, meta })
    } else if (name === 'queued') {
      const queued = AiToolRun.fromJson(data)
      onRun(queued)
      const startFast = queued.progress !== null
      for await (const run of watchAiToolRun(repository, queued.runId, { startFast, signal })) {
        // The finished run is only returned; onRun hears of the queued run and those still active.
        if (!run.isActive) return run
        onRun(run)
      }
      // Without this return, a watch that ends early would fall through to the network error
      // below.
      return undefined
    }
  }
  // Reached when the stream closes without a final or queued event, even if text was already
  // shown.
  throw new ApiException('NETWORK', 'ارتباط قطع شد. دوباره تلاش کنید؛ اعتباری بی‌دلیل کم نمی‌شود.', {
    meta: { tool_code: 'network' },
  })
}
