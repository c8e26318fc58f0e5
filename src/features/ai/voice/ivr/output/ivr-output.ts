import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { readIntField, readMapField, readMapOrNull } from '#core/api/json.ts'
import { unlessRefused } from '#core/api/unless-refused.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import type { ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { CreditWatch } from '#features/ai/hub/credits/credit-watch.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { IvrWork } from '../ivr-work.ts'
import { exportSystem, musicSettings } from '../records/ivr-project.ts'
import { type IvrQuote, IvrRender, isUnderWay } from '../records/ivr-render.ts'

/** An answer about the project as it was with that revision. */
type Of<Answer> = Answer & { readonly revision: number }

interface IvrOutputValues {
  /** The title is its message's. */
  readonly preview?: Of<{ readonly runId: string; readonly title: string; readonly durationMs: number }>
  readonly quote?: Of<IvrQuote>
  /** The build whose files the user has chosen to see, or has just got. */
  readonly render?: IvrRender
}

const rereadAfter = 2000

/** What comes of a project: previews, its price, and the files. */
export class IvrOutput extends Notifier<IvrOutputValues> {
  readonly #credits: CreditWatch

  constructor(private readonly generator: IvrWork) {
    super({})
    this.#credits = new CreditWatch(generator.container, () => this.#hasPrice() && void this.requestQuote())
  }

  protected override onClose() {
    this.#credits.stop()
  }

  reset() {
    this.#credits.stop()
    this.state = {}
  }

  async playPreview(position: number) {
    if (this.#lacksMusic()) return
    const { document, project } = this.generator
    const { revision } = document.state
    const { kind, title, script } = project.messages[position]!
    const run = await this.generator.run('preview', copyText('در حال ساخت پیش‌نمایش…'), async () => {
      await document.autosave.flush()
      const { id, voiceId, style, speed, settings } = this.generator.project
      const manner = { voice_profile_id: voiceId, style, speed, settings }
      return { action: 'preview', kind, text: script, ...manner, project_id: id || null }
    })
    if (!run) return
    const durationMs = readIntField(readMapField(run.result, 'preview'), 'duration_ms')
    this.update({ preview: { runId: run.runId, title, durationMs, revision } })
    this.generator.track('ivr_preview_played')
  }

  /** Only for customers, and only for what the server has: nobody pays for an old text. */
  async requestQuote() {
    const { document, repository, access } = this.generator
    this.#credits.stop()
    if (access !== 'customer' || this.#lacksMusic()) return
    const quote = await this.generator.perform('quote', copyText('در حال محاسبهٔ هزینه…'), async () => {
      if (!(await document.store())) {
        throw new ApiException('UNKNOWN', 'تغییرهای شما هنوز ذخیره نشده است؛ دوباره تلاش کنید.', { isNamed: true })
      }
      const { project, revision } = document.state
      return { ...(await repository.fetchQuote(project)), revision }
    })
    if (quote) this.update({ quote })
    if (quote?.hasEnoughCredits === false) this.#credits.start()
  }

  async build() {
    const { project } = this.generator
    const { quote } = this.state
    if (!quote || !this.#hasPrice()) return
    const input = {
      action: 'render',
      project_id: project.id,
      lock_version: project.lockVersion,
      accepted_credits: quote.acceptedCredits,
      system: exportSystem(project),
    }
    await this.generator.run('build', copyText('در حال ساخت…'), async () => input)
  }

  /** The answer to an order got lost with its page: only the project tells what comes of the build. */
  async awaitBuild() {
    const { actions, document } = this.generator
    const isActive = () => this.generator.project.renders.some(isUnderWay)
    if (!isActive()) return
    const follow = async ({ signal }: ToolWork) => {
      const reads = followRecord(() => document.load(), { isActive, wait: () => rereadAfter, signal })
      for await (const _ of reads);
    }
    await actions.perform('build', follow, { busyLabel: copyText('در حال ساخت…'), isRun: true })
  }

  /** While it waits for its turn. The run itself then tells that it has ended. */
  async cancelRender(id: string) {
    try {
      await this.generator.repository.cancelRender(id)
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (this.isOpen) tellRefusal(failure)
    }
  }

  show(render: IvrRender) {
    this.update({ render })
  }

  /** They are there and paid for, whatever becomes of reading the project after that. */
  takeFiles(run: AiToolRun | undefined) {
    const { actions, document } = this.generator
    if (run) {
      const made = readMapOrNull(run.result, 'render')
      const render = made ? IvrRender.fromJson(made) : undefined
      this.update({ render, quote: undefined })
      const charged = render?.chargedCredits || run.chargedCredits || '0'
      this.generator.set({ notice: copyText('فایل‌ها ساخته شد؛ {n} اعتبار کسر شد.', { n: charged }) })
    } else {
      const { code } = actions.state.error ?? {}
      // What was agreed on is no longer so. After any other failure it can be tried again.
      if (code !== 'quote_outdated' && code !== 'conflict') return
      this.update({ quote: undefined })
    }
    void document.load().catch(unlessRefused)
  }

  /** The user wants music of their own, and has brought none. */
  #lacksMusic(): boolean {
    const { actions, project } = this.generator
    const { mode, upload_id: own } = musicSettings(project)
    if (actions.state.action !== undefined || mode !== 'upload' || own) return false
    const text = 'فایل موسیقی خودتان را هنوز انتخاب نکرده‌اید؛ در مرحلهٔ «موسیقی» انتخابش کنید یا «بدون موسیقی» را بزنید.'
    actions.refuse(copyText(text), 'validation')
    return true
  }

  /** One for just what stands here. */
  #hasPrice(): boolean {
    return this.state.quote?.revision === this.generator.document.state.revision
  }
}
