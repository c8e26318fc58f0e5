import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { Autosave } from '#features/ai/hub/texts/autosave.ts'
import { keepTyped } from '#features/ai/hub/texts/keep-typed.ts'
import { VersionedDocument } from '#features/ai/hub/texts/versioned-document.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { type CareerFact, type CareerProfile, factsOf, ownLanguage } from '../career-profile.ts'
import { careerProfileProvider, careerProfileRepositoryProvider } from '../career-profile-repository.ts'
import { CareerToolConfig, templateKeyFor } from '../career-tool-config.ts'
import { type NewResume, resumesProvider } from '../resumes-repository.ts'
import { startNewResume } from '../start-new-resume.tsx'
import { type Basics, basicsBody, basicsOf, changedFields, trimmed } from './basics.ts'
import { fieldKindsOf, hasItem } from './item-form.ts'
import { wizardSteps } from './wizard.ts'

export interface CareerProfileValues {
  readonly config: CareerToolConfig
  /** The first step's fields as they stand, and as the server last had them. */
  readonly typed: Basics
  readonly stored: Basics
  /** Sent since the last answer: one of them may have been stored, though no answer came. */
  readonly unanswered: readonly Basics[]
  /** The position of the shown step. */
  readonly step: number
  /** For the new resume: the first one until another is chosen. */
  readonly language?: string
  readonly templateKey?: string
  /** The profile could not be loaded. */
  readonly loadError?: unknown
  /** Something was changed here, and the server has it. */
  readonly isSaved: boolean
}

/** The career profile, step by step. It saves itself while one types. */
export class CareerProfileState extends ToolState<CareerProfileValues> {
  readonly actions: ToolActions
  override readonly document: VersionedDocument<CareerProfile>
  readonly autosave: Autosave

  constructor(container: Container, tool: AiToolDefinition) {
    const config = CareerToolConfig.fromTool(tool)
    super(container, tool, { config, typed: {}, stored: {}, unanswered: [], step: 0, isSaved: false })
    const place = `${tool.slug}/profile`
    // Only what the server doesn't have yet, such as after days without a connection.
    this.keepForm(
      ({ typed, stored, unanswered }) => (changedFields(typed, stored).length > 0 ? { typed, stored, unanswered } : {}),
      undefined,
      place,
    )
    this.actions = new ToolActions(container, tool.slug, { place })
    const repository = container.read(careerProfileRepositoryProvider(config.paths.profile))
    this.document = new VersionedDocument<CareerProfile>(this.actions, {
      read: () => repository.fetchCareerProfile(),
      patch: (open, op, fields) => repository.patchCareerProfile(open, op === 'basics' ? fields : { op, ...fields }),
      isUnfinished: () => false,
      onShow: (profile, before) => this.#show(profile, before),
    })
    this.autosave = new Autosave(container, { pause: 900, save: () => this.#saveBasics() })
  }

  protected override onOpen() {
    this.autosave.open()
    void this.load()
  }

  protected override onClose() {
    this.autosave.close()
    void this.autosave.flush().finally(() => this.#tellOtherPages())
  }

  /** A guest has signed in: their profile is part of the account's now. */
  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: CareerToolConfig.fromTool(tool) })
    void this.load()
  }

  async load({ isRetry = false } = {}) {
    this.update({ loadError: undefined })
    const profile = careerProfileProvider(this.state.config.paths.profile)
    try {
      const loaded = await (isRetry ? this.container.reload(profile) : this.container.load(profile))
      if (this.isOpen) this.document.show(loaded)
    } catch (loadError) {
      if (!(loadError instanceof ApiException)) throw loadError
      this.update({ loadError })
    }
  }

  type(field: string, text: string) {
    this.update({ typed: { ...this.state.typed, [field]: text } })
    this.autosave.change('all')
  }

  async goToStep(step: number) {
    void this.autosave.flush()
    this.update({ step: clamp(step, 0, wizardSteps(this.state.config).length - 1) })
  }

  chooseLanguage(language: string) {
    this.update({ language })
  }

  chooseTemplate(templateKey: string) {
    this.update({ templateKey })
  }

  /** True once the server has it. */
  saveItem(section: string, item: JsonMap): Promise<boolean> {
    const kinds = fieldKindsOf(this.state.config, section)
    return this.#edit('upsert_item', { section, item }, (latest) => hasItem(latest, section, kinds, item))
  }

  async removeItem(section: string, { id }: CareerFact) {
    const isGone = (latest: CareerProfile) => !factsOf(latest, section).some((fact) => fact.id === id)
    if (id) await this.#edit('remove_item', { section, id }, isGone)
  }

  async confirmItem(section: string, { id }: CareerFact) {
    const isConfirmed = (latest: CareerProfile) =>
      factsOf(latest, section).some((fact) => fact.id === id && !fact.needsReview)
    if (id) await this.#edit('confirm_item', { section, id }, isConfirmed)
  }

  /** Nothing while the last word isn't stored: the resume would lack it. */
  async createResume() {
    return (await this.autosave.flush())
      ? startNewResume(this, this.state.config, choiceOf(this.state, this.document.state!))
      : undefined
  }

  async #edit(op: string, fields: JsonMap, isStored: (latest: CareerProfile) => boolean): Promise<boolean> {
    await this.autosave.flush()
    const isDone = await this.document.edit(op, fields, { isStored })
    if (isDone) this.update({ isSaved: true })
    return isDone
  }

  async #saveBasics() {
    const profile = await this.document.save('basics', () => {
      this.update({ unanswered: [...this.state.unanswered, trimmed(this.state.typed)] })
      return basicsBody(this.state.typed)
    })
    this.update({ stored: basicsOf(profile, this.state.config), unanswered: [], isSaved: true })
    if (!this.isOpen) this.#tellOtherPages()
  }

  /** What is typed stays, unless somebody else has changed that very field. */
  #show(profile: CareerProfile, before: CareerProfile | undefined) {
    const { typed, stored, unanswered: sent, config } = this.state
    const now = basicsOf(profile, config)
    const shown = keepTyped(typed, { before: stored, sent, now })
    const isOverwritten = changedFields(typed, stored).some((field) => shown[field]?.trim() !== typed[field]?.trim())
    // What was sent for an older version can't be stored any more.
    const unanswered = before && before.version !== profile.version ? [] : sent
    this.update({ typed: shown, stored: now, unanswered })
    if (isOverwritten && this.isOpen) {
      showToast(copyText('این بخش جای دیگری تغییر کرده بود؛ آخرین نسخه آورده شد.'), 'warning')
    }
    if (changedFields(shown, now).length > 0 && !this.autosave.isUnsaved('all')) this.autosave.change('all')
  }

  /** They would show the name of before. */
  #tellOtherPages() {
    const { paths } = this.state.config
    this.container.invalidate(careerProfileProvider(paths.profile))
    this.container.invalidate(resumesProvider(paths.resumes))
  }
}

/** What the new resume will be like. */
export function choiceOf(
  { config, language: chosen, templateKey }: CareerProfileValues,
  profile: CareerProfile,
): NewResume {
  const language = chosen ?? ownLanguage(config, profile)
  return { language, mode: config.modes[0]?.key, templateKey: templateKeyFor(config, language, templateKey) }
}
