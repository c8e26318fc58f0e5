/*
 * Holds the state behind the product description screen and carries out what the user does there.
 * The form goes through a check into a run of the tool; the run's end comes back through `#take`,
 * which hands the content to the versioned document and keeps the run with its fact check. Later
 * changes go through that document, either as a rework by the tool or as an edit patched against
 * the version at hand. The values held here concern the form and the last run, while the open
 * description itself lives in `document`.
 */
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { shareText } from '#features/ai/hub/result/share-text.ts'
import { type AiToolRun, isGuestRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { newProductForm, type ProductForm, productProblem, productRequest } from './compose/product-form.ts'
import {
  allSectionsText,
  type ProductContent,
  type ProductFactValidation,
  ProductRunResult,
  sectionPlainText,
} from './product-content.ts'
import { productContentsRepositoryProvider } from './product-contents-repository.ts'
import { ProductDescriptionConfig } from './product-description-config.ts'
import type { SectionValue } from './result/section-text.ts'

/** What the screen is opened with. */
export interface ProductStart {
  /**
   * Takes precedence over resuming the last run when the screen opens.
   */
  readonly contentId?: string
  /** With its kind: "catalog:…", "vps:…" or "number:…". */
  readonly product?: string
  readonly prefill?: string
}

interface ProductDescriptionValues {
  readonly config: ProductDescriptionConfig
  readonly form: ProductForm
  /** The form shows though a description is open. */
  readonly isComposing: boolean
  /** The chosen group of sections. */
  readonly tab?: string
  /** The last run that has brought something, and how it has checked its text. */
  readonly run?: AiToolRun
  /**
   * Null when the run brought no check, undefined when there is no run to speak of or a newer
   * version has replaced the text it was about.
   */
  readonly factValidation?: ProductFactValidation | null
}

/**
 * The keys are named with undefined on purpose: an update merges, so a key left out would keep its
 * old value.
 */
const nothingOfARun = { run: undefined, factValidation: undefined }

/** Describes products with the user, and keeps the description that is open. */
export class ProductDescriptionScreenState extends ToolState<ProductDescriptionValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<ProductContent>

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: ProductStart,
  ) {
    // Worked out before `super`, which needs it for the first values; `this` cannot be used until
    // then.
    const config = ProductDescriptionConfig.fromTool(tool)
    super(container, tool, { config, form: newProductForm(config, start), isComposing: false })
    this.keepForm(({ form }) => ({ form }), start.prefill || start.product)
    // Has to exist before the document, which is built on it.
    this.actions = new ToolActions(container, tool.slug, {
      ending: (run, action) => run && this.#take(run, action),
      openText: (id) => this.openContent(id),
      keepsResult: isGuestRun,
    })
    this.document = new VersionedDocument<ProductContent>(this.actions, {
      read: (id) => this.repository.fetch(id),
      // The operation's name and its fields travel in one flat body, to which the repository adds
      // the version of `open` as `base_version`.
      patch: (open, op, fields) => this.repository.patch(open, { op, ...fields }),
      idField: 'content_id',
      // A description without a single section does not count as whole.
      isWhole: ({ sections }) => Object.keys(sections).length > 0,
      isUnfinished: () => false,
      // Without a description before, whatever is left of an earlier run is dropped. Showing the
      // same version again changes nothing, so its check stays.
      onShow: (open, before) => {
        if (!before) this.update(nothingOfARun)
        // A newer version comes with a check of its own.
        else if (before.version !== open.version) this.update({ factValidation: undefined })
      },
      conflictText: 'این توضیحات جای دیگری تغییر کرده است؛ نسخهٔ تازه آمد.',
    })
  }

  get repository() {
    return this.container.read(productContentsRepositoryProvider)
  }

  /**
   * A given description is opened directly; only without one is the last run looked for. Neither
   * is awaited, so the screen shows meanwhile.
   */
  protected override onOpen() {
    const { prefill, contentId } = this.start
    this.track('tool_viewed', { screen: 'product_description', source: prefill ? 'share' : undefined })
    if (contentId) void this.openContent(contentId)
    else void this.actions.resumeLast(this.start)
  }

  /**
   * Only the config is replaced here and the form keeps what was typed. `sourceOf` judges the
   * form's source against the new config on the next use.
   */
  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: ProductDescriptionConfig.fromTool(tool) })
  }

  /**
   * A shallow merge into a new form object; a member given as undefined is cleared, which is how a
   * chosen product is removed.
   */
  fill(change: Partial<ProductForm>) {
    this.update({ form: { ...this.state.form, ...change } })
  }

  describeAnother() {
    this.update({ isComposing: true })
  }

  selectTab(tab: string) {
    this.update({ tab })
  }

  /** True once there is a description to look at. */
  async submit(): Promise<boolean> {
    // Taken once, so the request is built from the same form that was checked.
    const { config, form } = this.state
    // Comes before the check, so that a second press during a run neither starts another nor
    // reports a problem.
    if (this.actions.state.action !== undefined) return false
    const problem = productProblem(form, config, this.tool)
    if (problem) {
      this.actions.refuse(problem.text, problem.code)
      return false
    }
    const busyLabel = this.tool.busyLabel ?? copyText('در حال ساخت توضیحات…')
    const run = await this.actions.run('generate', productRequest(form, config), busyLabel)
    // A returned run is not enough: with an error in the actions the form stays open and the
    // caller learns that there is nothing to show.
    if (!run || this.actions.state.error) return false
    this.update({ isComposing: false })
    return true
  }

  improve() {
    return this.document.rework('improve', { action: 'improve' }, copyText('در حال بهبود…'))
  }

  shorten() {
    return this.document.rework('shorten', { action: 'shorten' }, copyText('در حال کوتاه کردن…'))
  }

  translate(language: 'fa' | 'en') {
    const input = { action: 'translate', target_language: language }
    return this.document.rework('translate', input, copyText('در حال ساخت نسخهٔ زبان دیگر…'))
  }

  /**
   * The section is part of the action's name, as in `section:faq`, so the state tells which
   * section is being rebuilt.
   */
  rebuildSection(section: string) {
    const input = { action: 'section', section }
    return this.document.rework(`section:${section}`, input, copyText('در حال ساخت دوبارهٔ این بخش…'))
  }

  /** True once it is stored. */
  async editSection(section: string, value: SectionValue): Promise<boolean> {
    // Compared as JSON because a value can be a list, and two lists with equal items are not
    // identical to `===`.
    const text = JSON.stringify(value)
    const isStored = ({ sections }: ProductContent) => JSON.stringify(sections[section]) === text
    const isDone = await this.document.edit('update_section', { section, value }, { isStored })
    if (isDone) showToast(copyText('ذخیره شد.'), 'success')
    return isDone
  }

  /**
   * The run and the form are left alone when loading fails.
   */
  async openContent(id: string) {
    if (await this.document.load(id)) this.update({ ...nothingOfARun, isComposing: false })
  }

  async deleteOpen() {
    const open = this.document.state
    if (!open) return
    const isDeleted = await deleteKept(this.actions, {
      question: {
        title: copyText('حذف این توضیحات؟'),
        message: copyText('همهٔ نسخه‌های آن پاک می‌شود و برنمی‌گردد.'),
      },
      call: () => this.repository.delete(open.id),
      id: open.id,
    })
    // Another description may have been opened during the question or the call; it must not be
    // closed in place of the deleted one.
    if (!isDeleted || this.document.state?.id !== open.id) return
    this.document.show(undefined)
    this.update({ ...nothingOfARun, isComposing: false })
  }

  /**
   * Needs an open description, as do `copySection` and `share`: the `!` only silences the type
   * check.
   */
  async copyAll() {
    await this.#copy(allSectionsText(this.document.state!, this.state.config))
  }

  async copySection(section: string) {
    await this.#copy(sectionPlainText(this.document.state!, section))
  }

  async share() {
    const text = allSectionsText(this.document.state!, this.state.config)
    // Counted only once sharing has gone through, unlike copying, which is recorded up front.
    if (await shareText({ text })) this.record('content_shared')
  }

  /**
   * Does nothing without an open description, and does not make the caller wait for the server.
   */
  record(event: 'content_copied' | 'content_shared' | 'ad_copy_from_product') {
    const open = this.document.state
    if (open) void this.repository.recordEvent(open.id, event)
  }

  async #copy(text: string) {
    this.record('content_copied')
    await ClipboardCopier.copy(text)
  }

  async #take(run: AiToolRun, action: string) {
    const { content, factValidation } = ProductRunResult.fromRun(run)
    // The document takes the content first. Showing a first description runs `onShow`, which
    // clears the run and its check, so setting them earlier would lose them.
    if (!(await this.document.take(run, content))) return
    this.update({ run, factValidation })
    // Only a new description uses up the form; after a rework such as `shorten` what was typed
    // stays.
    if (action === 'generate') this.endForm()
  }
}
