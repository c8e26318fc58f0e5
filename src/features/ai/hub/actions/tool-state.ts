import { analyticsProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { type AnyNotifier, Notifier } from '#core/state/notifier.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import type { ToolActions } from './tool-actions.ts'

/** The state of a tool's screen, beside what its `actions` tell: views follow those with `useNotifierState`. */
export abstract class ToolState<Values> extends Notifier<Values> {
  abstract readonly actions: ToolActions
  /** The text that the screen has open, where the server keeps it in versions. */
  readonly document?: AnyNotifier

  constructor(
    readonly container: Container,
    protected tool: AiToolDefinition,
    initial: Values,
  ) {
    super(initial)
  }

  /** The tool has another definition now, since a guest has signed in. */
  onToolChanged(tool: AiToolDefinition) {
    this.tool = tool
  }

  track(event: string, properties: Readonly<Record<string, string | undefined>> = {}) {
    this.container.read(analyticsProvider).track(event, { tool: this.tool.slug, ...properties })
  }

  override open() {
    this.actions.open()
    this.document?.open()
    super.open()
  }

  override close() {
    super.close()
    this.document?.close()
    this.actions.close()
  }
}
