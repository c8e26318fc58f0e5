import { readMapOrNull, readStringList } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { type RunOptions, ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { shareText } from '#features/ai/hub/result/share-text.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { brandProfilesProvider } from '../brand-profiles.ts'
import { contentLocation } from '../locations.ts'
import type { PrePublishNotice } from './check/pre-publish-check.ts'
import { emptyForm, type SocialForm, withNewChoices } from './compose/social-form.ts'
import { buildRequest, formProblem, handedTopic } from './compose/social-request.ts'
import { editedPart, hasUsableResult, type ReelScene, type ScenePart, SocialContent } from './social-content.ts'
import { SocialContentConfig } from './social-content-config.ts'
import { socialContentRepositoryProvider } from './social-content-repository.ts'

/** What the screen is opened with. */
export interface SocialContentStart {
  readonly contentId?: string
  readonly runId?: string
  /** The run whose result is the source of the next post. */
  readonly from?: string
  readonly prefill?: string
}

interface SocialContentValues {
  readonly config: SocialContentConfig
  readonly form: SocialForm
  readonly from?: string
  /** Posts can be written in the name of a brand. */
  readonly offersBrands: boolean
  /** The run that has written the open post, if that was just now. */
  readonly run?: AiToolRun
  /** Other invitations that the last run has thought of. */
  readonly ctaAlternatives: readonly string[]
  /** Where a text shows that belongs to another tool. */
  readonly elsewhere?: string
}

/** An earlier version of a certain post. */
interface Earlier {
  readonly id: string
  readonly version: number
}

/** Writes captions or scripts for reels with the user, and keeps the one that is open. */
export class SocialContentScreenState extends ToolState<SocialContentValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<SocialContent>
  /** The topic was handed over with the source. */
  readonly hasPrefill: boolean
  /** The last run on the open post that has failed, the post before it, and the version that then stood there. */
  #failed?: { readonly request: string; readonly before: SocialContent; readonly version?: number }
  #dropBrands = () => {}

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: SocialContentStart,
  ) {
    const { from } = start
    const offer = offerOf(tool, container)
    const prefill = handedTopic(start, offer.config)
    super(container, tool, { ...offer, form: emptyForm(offer.config, prefill), from, ctaAlternatives: [] })
    this.hasPrefill = Boolean(prefill)
    this.keepForm(({ form }) => ({ form }), prefill || from)
    this.actions = new ToolActions(container, tool.slug, {
      failureText: socialFailureText,
      ending: (run, action) => this.#take(run, action),
      openText: (id) => this.openContent(id),
      keepsResult: isGuestRun,
    })
    this.document = new VersionedDocument<SocialContent>(this.actions, {
      read: (id) => this.repository.fetch(id),
      patch: (open, operation, fields) => this.repository.patch(open, operation, fields),
      idField: 'social_content_id',
      isWhole: hasUsableResult,
      isUnfinished: ({ isGenerating }) => isGenerating,
      showsElsewhere: (content) => this.#showElsewhere(content),
      onGone: () => this.update({ run: undefined, ctaAlternatives: [] }),
      onShow: (open, before) => {
        if (!before) this.update({ run: undefined, ctaAlternatives: [] })
        const hasFailed = !open.isGenerating && open.failureCode !== null && !hasUsableResult(open)
        if (hasFailed && !this.actions.state.error) {
          this.actions.refuse(copyText(socialFailureText(open.failureCode)), open.failureCode ?? undefined)
        }
      },
      conflictText: 'این محتوا جای دیگری تغییر کرده بود؛ آخرین نسخه بارگذاری شد. دوباره امتحان کنید.',
    })
  }

  get repository() {
    return this.container.read(socialContentRepositoryProvider)
  }

  get busyLabel(): string {
    const { isReel } = this.state.config
    return this.tool.busyLabel ?? copyText(isReel ? 'در حال نوشتن سناریو…' : 'در حال ساخت کپشن…')
  }

  protected override onOpen() {
    const { contentId, runId, from } = this.start
    this.track('tool_viewed', { screen: 'social', source: from && 'handoff' })
    if (contentId) void this.openContent(contentId)
    else if (runId) void this.actions.resume('generate', runId, this.busyLabel)
    else void this.actions.resumeLast(this.start)
    this.#keepBrands()
  }

  protected override onClose() {
    this.#dropBrands()
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    const offer = offerOf(tool, this.container)
    this.update({ ...offer, form: withNewChoices(this.state.form, offer.config) })
    this.#keepBrands()
  }

  fill(change: Partial<SocialForm>) {
    this.update({ form: { ...this.state.form, ...change } })
  }

  /** Back to the form, which keeps what was said in it. */
  startNew() {
    this.actions.letGo()
    this.#close()
  }

  /** True once there is a post to look at. */
  async generate(): Promise<boolean> {
    if (this.actions.state.action !== undefined) return false
    const problem = formProblem(this.state)
    if (problem) {
      this.actions.refuse(problem, 'validation')
      return false
    }
    const brands = this.container.read(brandProfilesProvider).value?.profiles
    const input = buildRequest(
      this.state,
      brands?.map(({ id }) => id),
    )
    return (await this.actions.run('generate', input, this.busyLabel)) !== undefined
  }

  openContent(id: string) {
    return this.document.load(id)
  }

  /** True once there are new first lines to choose from. */
  async writeHooks(): Promise<boolean> {
    return (await this.#change('hooks', {}, copyText('در حال ساخت هوک‌های تازه…'))) !== undefined
  }

  async writeCta() {
    const before = await this.#change('cta', {}, copyText('در حال ساخت CTA تازه…'))
    if (before) this.#offerUndo(copyText('CTA تازه جایگزین شد.'), before)
  }

  async writeHashtags() {
    const before = await this.#change('hashtags', {}, copyText('در حال ساخت هشتگ‌های تازه…'))
    if (before) this.#offerUndo(copyText('هشتگ‌های تازه جایگزین شد.'), before)
  }

  /** Has the part rewritten that a notice is about, and nothing else. Gives the post as it was before. */
  fix({ fixTarget, key }: PrePublishNotice): Promise<SocialContent | undefined> {
    const fields = { target: fixTarget, notices: [key] }
    return this.#change('fix', fields, copyText('در حال اصلاح…'), { isFurther: true })
  }

  dismissNotice({ key }: PrePublishNotice): Promise<boolean> {
    const isStored = ({ guidance }: SocialContent) => guidance.dismissed.includes(key)
    return this.document.edit('dismiss_notice', { notice: key }, { isStored })
  }

  selectVariant(variant: string) {
    const isStored = ({ caption }: SocialContent) => caption?.selected === variant
    return this.document.edit('select_variant', { variant }, { isStored })
  }

  async takeHook(index: number) {
    const hook = this.document.state?.hooks[index]?.text
    const isStored = (latest: SocialContent) => editedPart(latest, 'hook') === hook
    if (await this.document.edit('use_hook', { index }, { isStored })) {
      showToast(copyText('هوک جایگزین شد؛ نسخهٔ قبلی در «نسخه‌ها» هست.'), 'success')
    }
  }

  async takeCta(text: string) {
    if (!(await this.#storePart('cta', text))) return
    this.update({ ctaAlternatives: this.state.ctaAlternatives.filter((alternative) => alternative !== text) })
  }

  /** True once the text is stored, or when it is there already. */
  async editPart(part: string, text: string): Promise<boolean> {
    const value = text.trim()
    const open = this.document.state
    if (open && editedPart(open, part).trim() === value) return true
    const isDone = await this.#storePart(part, value)
    if (isDone) showToast(copyText('ذخیره شد.'))
    return isDone
  }

  /** Sends only what was changed: somebody else may have worked on the rest of the scene. */
  async editScene(scene: ReelScene, edited: Readonly<Record<ScenePart, string>>): Promise<boolean> {
    const changes = Object.entries(edited).flatMap(([part, text]) =>
      text.trim() === scene[part as ScenePart].trim() ? [] : [[part as ScenePart, text.trim()] as const],
    )
    if (changes.length === 0) return true
    const value = Object.fromEntries(changes.map(([part, text]) => [sceneMembers[part], text]))
    const isStored = ({ reel }: SocialContent) => {
      const latest = reel?.scenes.find(({ order }) => order === scene.order)
      return latest !== undefined && changes.every(([part, text]) => latest[part] === text)
    }
    const fields = { part: 'scene', scene: scene.order, value }
    const isDone = await this.document.edit('update_part', fields, { isStored })
    if (isDone) showToast(copyText('صحنه ذخیره شد.'))
    return isDone
  }

  /** Also for a post that is no longer open: an offer to undo stands for a while. */
  async restore({ id, version }: Earlier) {
    if (this.document.state?.id !== id && !(await this.openContent(id))) return
    if (await this.document.restore(version)) showToast(copyText('نسخهٔ {n} بازگردانده شد.', { n: version }))
  }

  async deleteContent({ id }: SocialContent) {
    const { isReel } = this.state.config
    const isDeleted = await deleteKept(this.actions, {
      question: {
        title: copyText(isReel ? 'حذف سناریو' : 'حذف کپشن'),
        message: copyText('این محتوا و همهٔ نسخه‌هایش حذف شود؟'),
      },
      call: () => this.repository.delete(id),
      id,
    })
    // A run may still be writing another one.
    if (isDeleted && this.document.state?.id === id) this.#close()
  }

  async copy(text = this.document.state?.text ?? '') {
    if (text.trim()) await ClipboardCopier.copy(text)
  }

  async shareContent() {
    const text = this.document.state?.text ?? ''
    this.track('social_content_shared')
    await shareText({ text })
  }

  #close() {
    this.document.show(undefined)
    this.update({ run: undefined, ctaAlternatives: [], from: undefined })
  }

  async #storePart(part: string, value: string): Promise<boolean> {
    const isStored = (latest: SocialContent) => editedPart(latest, part) === value
    return this.document.edit('update_part', { part, value }, { isStored })
  }

  /**
   * Gives the post as it was before. Where an answer got lost, the same request brings what has changed the post
   * already.
   */
  async #change(
    action: string,
    fields: object,
    busyLabel: string,
    options?: Pick<RunOptions, 'isFurther'>,
  ): Promise<SocialContent | undefined> {
    const open = this.document.state
    if (!open) return undefined
    const request = JSON.stringify([open.id, action, fields])
    const isRepeated = this.#failed?.request === request && this.#failed.version === open.version
    const before = isRepeated ? this.#failed!.before : open
    const run = await this.document.rework(action, { action, ...fields }, busyLabel, options)
    this.#failed = run ? undefined : { request, before, version: this.document.state?.version }
    return run && before
  }

  async #take(run: AiToolRun | undefined, action: string) {
    const social = run && readMapOrNull(run.result, 'social')
    const hasCome = await this.document.take(run, social && SocialContent.fromJson(social))
    if (!run || !hasCome) return
    if (action === 'cta') this.update({ ctaAlternatives: readStringList(run.result, 'alternatives') })
    if (action !== 'generate') {
      const { chargedCredits } = run
      // The rest of what shows belongs to the post, not to one change of it.
      return this.update({ run: this.state.run && { ...this.state.run, chargedCredits } })
    }
    this.update({ run })
    this.endForm()
  }

  #offerUndo(done: string, before: Earlier) {
    showToast(`${done} ${copyText('نسخهٔ قبلی در «نسخه‌ها» هست.')}`, 'success', {
      label: copyText('برگردان'),
      onPress: () => void this.restore(before),
    })
  }

  #showElsewhere({ id, tool }: SocialContent): boolean {
    const elsewhere = tool === this.tool.slug ? undefined : contentLocation(tool, id)
    if (elsewhere) this.update({ elsewhere })
    return elsewhere !== undefined
  }

  /** They load beside the screen, so that the form has them at once. */
  #keepBrands() {
    this.#dropBrands()
    this.#dropBrands = this.state.offersBrands ? this.container.listen(brandProfilesProvider, () => {}) : () => {}
  }
}

const sceneMembers: Record<ScenePart, string> = {
  visual: 'visual',
  spokenText: 'spoken_text',
  onScreenText: 'on_screen_text',
  notes: 'notes',
}

function offerOf(tool: AiToolDefinition, container: Container) {
  const config = SocialContentConfig.fromTool(tool)
  return { config, offersBrands: config.features.brandProfiles && toolAccess(container, tool) === 'customer' }
}

/** Why nothing was written; for `copyText`. */
function socialFailureText(code?: string | null): string {
  if (code === 'insufficient_credits') return 'اعتبار هوش مصنوعی شما برای این کار کافی نیست.'
  if (code === 'invalid_model_output') return 'محتوا ساخته نشد؛ دوباره تلاش کنید.'
  return 'ساخت محتوا انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید.'
}
