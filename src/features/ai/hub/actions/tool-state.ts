import { analyticsProvider } from '#core/api/providers.ts'
import { DraftNotifier, type Typed } from '#core/drafts/draft-notifier.ts'
import type { Container } from '#core/state/container.ts'
import type { AnyNotifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showRemoved } from '#ui/overlays/toast.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import type { ToolActions } from './tool-actions.ts'

export type NamedTool = Pick<AiToolDefinition, 'slug'>

/** The state of a tool's screen, beside what its `actions` tell: views follow those with `useNotifierState`. */
export abstract class ToolState<Values, Tool extends NamedTool = AiToolDefinition> extends DraftNotifier<Values> {
  abstract readonly actions: ToolActions
  /** The text that the screen has open, where the server keeps it in versions. */
  readonly document?: AnyNotifier
  /** As it stood when the run began that is followed now. */
  #asked: Values | undefined
  /** An earlier page has begun that run, and more was typed there before it was left. */
  #isTypedSince = false
  #stopWatching = () => {}

  constructor(
    override readonly container: Container,
    protected tool: Tool,
    initial: Values,
  ) {
    super(container, initial)
  }

  /**
   * `keepDraft` for what users fill in here, unless they come with something new, such as a text to go on with. The
   * `ending` of a run that has brought what they wanted calls `endForm`. One of several screens of a tool names its place.
   */
  protected keepForm(typed: (values: Values) => Typed<Values>, startedWith?: string, place = this.tool.slug) {
    this.keepDraft(`tool/${place}`, typed, { startedWith })
  }

  protected endForm() {
    const { error, isRun } = this.actions.state
    if (error) return
    // Beside a result that is shown again stands what was typed while that was being made.
    const isBesideResult = !isRun && this.isDraftHeld
    if (!this.#isTypedSince && !isBesideResult) this.endDraft(this.#asked)
    // What was typed meanwhile stands beside the result, and does so again until more is typed.
    if (this.hasDraft) this.holdDraft()
  }

  /**
   * For "new". Where that takes words or files of the user's from the page, one tap brings them back, and then what was
   * typed since.
   */
  protected replaceTyped(
    next: Partial<Values>,
    wordsOf: (values: Values) => string,
    filesOf: (values: Values) => readonly File[] = () => [],
  ) {
    const before = this.state
    const names = Object.keys(next) as (keyof Values)[]
    const replaced = Object.fromEntries(names.map((name) => [name, before[name]])) as Partial<Values>
    this.update(next)
    const text = removedText(wordsOf(before).trim() !== '', filesOf(before))
    if (text) showRemoved(copyText(text), () => this.replaceTyped(replaced, wordsOf, filesOf))
  }

  /** The tool has another definition now, since somebody has signed in or out. */
  changeTool(tool: Tool) {
    this.changeUntyped(() => this.onToolChanged(tool))
  }

  /** For what else follows from the new definition. */
  onToolChanged(tool: Tool) {
    this.tool = tool
  }

  track(event: string, properties: Readonly<Record<string, string | undefined>> = {}) {
    this.container.read(analyticsProvider).track(event, { tool: this.tool.slug, ...properties })
  }

  override open() {
    this.actions.open()
    this.#stopWatching = this.actions.subscribe(() => this.#watchRun())
    this.document?.open()
    this.actions.isTypedSince = () => this.hasDraft && !this.isDraftHeld
    if (this.actions.isTypedSince()) this.actions.forgetResult()
    super.open()
  }

  override close() {
    super.close()
    this.document?.close()
    this.actions.close()
    this.#stopWatching()
  }

  #watchRun() {
    const { isRun, isResumed = false, textId, error } = this.actions.state
    if (isRun && !this.#asked && textId === undefined) {
      this.#isTypedSince = isResumed && !this.isDraftHeld
      if (!this.#isTypedSince) this.holdDraft()
    }
    // What shows instead was asked for before.
    if (!isRun && this.#asked && error?.onAgain) this.releaseDraft()
    this.#asked = isRun ? (this.#asked ?? this.state) : undefined
  }
}

function removedText(hasWords: boolean, files: readonly File[]): string | undefined {
  if (files.length === 0) return hasWords ? 'متن پاک شد.' : undefined
  if (files.every(({ type }) => type.startsWith('image/'))) return hasWords ? 'متن و عکس پاک شد.' : 'عکس پاک شد.'
  return hasWords ? 'متن و فایل پاک شد.' : 'فایل پاک شد.'
}
