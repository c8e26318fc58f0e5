import type { ApiException } from '#core/api/api-exception.ts'
import { type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { type ToolAccess, toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ToolActions, type ToolWork } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { RunRecord } from '#features/ai/hub/runs/run-record.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { showRemoved, showToast } from '#ui/overlays/toast.ts'
import type { IvrWork, ReplacedScripts } from './ivr-work.ts'
import { IvrOutput } from './output/ivr-output.ts'
import { forgetNewProject, ProjectDocument } from './project/project-document.ts'
import { type IvrBusiness, type IvrProject, musicSettings } from './records/ivr-project.ts'
import { ivrRenderFailureText } from './records/ivr-render.ts'
import { ivrRepositoryProvider } from './records/ivr-repository.ts'
import {
  departmentsOf,
  firstRecommended,
  IvrToolConfig,
  newProjectDraft,
  pickStyle,
  starterKinds,
} from './records/ivr-tool-config.ts'
import { ScriptWriter } from './sound/script-writer.ts'

export const ivrSteps = ['kind', 'business', 'script', 'voice', 'music', 'output'] as const
export type IvrStep = (typeof ivrSteps)[number]

interface IvrGeneratorValues {
  readonly config: IvrToolConfig
  readonly step: IvrStep
  /** Why the project could not be opened. */
  readonly openingFailure?: ApiException
  /** The project that the user's last run belongs to, where that is another one. */
  readonly elsewhere?: string
  /** What the last action has to say. */
  readonly notice?: string
  /** The scripts when the last run began: those that were edited since are not written over. */
  readonly askedScripts?: readonly string[]
  /** What can be brought back. */
  readonly replaced?: ReplacedScripts
  /** The business as the messages tell it, while its form may say something else already. */
  readonly told?: IvrBusiness & Pick<IvrProject, 'id'>
  /** Scripts in the user's own words that tell it as it was. */
  readonly outdated?: readonly string[]
  /** The music shown is of this category. */
  readonly musicCategory?: string
  /** The user has the right to play their own music there. */
  readonly hasMusicRights: boolean
}

/** What each step's view gets. */
export interface IvrStepProps {
  tool: AiToolDefinition
  state: IvrGeneratorState
}

const followInterval = 2000

/** Makes a telephone menu with the user, from the kind of business to the finished files. */
export class IvrGeneratorState extends ToolState<IvrGeneratorValues> implements IvrWork {
  readonly actions: ToolActions
  override readonly document: ProjectDocument
  readonly output: IvrOutput
  readonly scripts: ScriptWriter

  constructor(container: Container, tool: AiToolDefinition, projectId?: string) {
    const config = IvrToolConfig.fromTool(tool)
    const document = new ProjectDocument(container, newProjectDraft(config), projectId)
    const hasMessages = projectId !== undefined || document.state.project.messages.length > 0
    super(container, tool, { config, step: hasMessages ? 'script' : 'kind', hasMusicRights: false })
    this.document = document
    this.keepForm(({ askedScripts, told }) => ({ askedScripts, told }))
    this.actions = new ToolActions(container, tool.slug, {
      failureText: ivrRenderFailureText,
      ending: (run, action) => this.#showOutcome(run, action),
      openText: (id) => this.#leaveFor(id),
    })
    this.output = new IvrOutput(this)
    this.scripts = new ScriptWriter(this)
  }

  get project(): IvrProject {
    return this.document.state.project
  }

  get repository() {
    return this.container.read(ivrRepositoryProvider)
  }

  get access(): ToolAccess {
    return toolAccess(this.container, this.tool)
  }

  protected override onOpen() {
    this.track('tool_viewed')
    this.output.open()
    void this.openProject()
  }

  protected override onClose() {
    this.output.close()
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update({ config: IvrToolConfig.fromTool(tool) })
  }

  /** Opens what the page is about, and follows what the user has under way for it. */
  async openProject() {
    const { projectId } = this.document
    if (!projectId) return this.actions.resumeLast({})
    this.update({ openingFailure: undefined })
    await this.actions.perform('open', () => this.document.load(), {
      onRefused: (openingFailure) => this.update({ openingFailure }),
    })
    await this.#followBusiness()
    const { unseen } = new RunRecord(this.container, this.tool.slug)
    if (!this.project.id || unseen?.textId !== projectId) return
    // Its files show there.
    if (unseen.action === 'build') this.update({ step: 'output' })
    if (unseen.action === 'build' && !unseen.runId) await this.output.awaitBuild()
    else await this.actions.resumeLast({})
  }

  set(
    change: Partial<
      Pick<IvrGeneratorValues, 'notice' | 'musicCategory' | 'hasMusicRights' | 'replaced' | 'told' | 'outdated'>
    >,
  ) {
    this.update(change)
  }

  goTo(step: IvrStep) {
    this.update({ step, notice: undefined, replaced: undefined })
    if (step !== 'business') void this.#followBusiness()
    else if (!this.#told && this.project.messages.length > 0) {
      const { id, businessName, businessType, tone, details } = this.project
      this.update({ told: { id, businessName, businessType, tone, details } })
    }
  }

  /** Goes on to the next step. The first messages are written on the way there. */
  async next() {
    const { step } = this.state
    const needsMessages = step === 'business' && this.project.messages.length === 0
    if (needsMessages) await this.#writeFirstMessages()
    if (needsMessages && this.project.messages.length === 0) return
    if (this.state.step === step) this.goTo(ivrSteps[ivrSteps.indexOf(step) + 1] ?? step)
  }

  back() {
    this.goTo(ivrSteps[ivrSteps.indexOf(this.state.step) - 1] ?? 'kind')
  }

  /** In place of what was never stored; a stored project keeps its page, and the new one begins on another. */
  startNew() {
    const { config } = this.state
    this.actions.letGo()
    const { stored, hasChanged, project } = this.document.state
    if (stored) return forgetNewProject(this.container)
    this.document.reset(newProjectDraft(config))
    if (hasChanged) showRemoved(copyText('پروژهٔ قبلی کنار گذاشته شد.'), () => this.document.edit(project))
    this.output.reset()
    this.state = { config, step: 'kind', hasMusicRights: false }
  }

  /** Departments that the user has named stay. */
  chooseBusinessType(businessType: string) {
    const { details } = this.project
    const isNamed = details.departments?.some(({ name }) => name.trim())
    const departments = isNamed ? details.departments : undefined
    const { config } = this.state
    const { mode, track } = musicSettings(this.project)
    const isSuggested = mode === 'library' && track === firstRecommended(config, this.project)
    this.document.edit({ businessType, details: { ...details, departments } })
    if (isSuggested) this.changeSetting('music', { mode, track: firstRecommended(config, this.project) })
  }

  chooseVoice(voiceId: string) {
    this.document.edit({ voiceId, style: pickStyle(this.state.config, voiceId, this.project.style) })
  }

  changeSetting(name: 'music' | 'mix' | 'export', setting: JsonMap) {
    this.document.edit({ settings: { ...this.project.settings, [name]: setting } })
  }

  perform<Result>(action: string, busyLabel: string, work: (work: ToolWork) => Promise<Result>) {
    if (this.actions.state.action === undefined) this.set({ notice: undefined })
    return this.actions.perform(action, work, { busyLabel })
  }

  async run(action: string, busyLabel: string, input: () => Promise<JsonMap>): Promise<AiToolRun | undefined> {
    if (this.actions.state.action !== undefined) return undefined
    this.update({ notice: undefined, askedScripts: this.project.messages.map(({ script }) => script) })
    const textId = this.project.id || undefined
    return this.actions.run(action, input, busyLabel, { interval: followInterval, textId })
  }

  /** Nothing of another project, whose page had closed too early. */
  get #told() {
    const { told } = this.state
    return told?.id === this.project.id ? told : undefined
  }

  async #followBusiness() {
    if (this.#told) await this.scripts.follow(this.#told)
  }

  async #writeFirstMessages() {
    const { config } = this.state
    const { access } = this
    if (access === 'changing') return
    this.document.editDetails({ departments: departmentsOf(config, this.project) })
    const busyLabel = copyText('در حال آماده کردن پیام‌ها…')
    if (access === 'customer') {
      await this.perform('start', busyLabel, () => this.document.create())
      return
    }
    const kinds = starterKinds(config, this.document.state.starter)
    const write = () => this.repository.composeMessages(kinds, this.project)
    const messages = await this.perform('start', busyLabel, write)
    if (messages) this.document.edit({ messages })
  }

  /** Another project has its own page, which follows its run: here that must not end. */
  async #leaveFor(projectId: string) {
    if (projectId === this.project.id) return
    this.update({ elsewhere: projectId })
    await new Promise(() => {})
  }

  #showOutcome(run: AiToolRun | undefined, action: string) {
    const { askedScripts = [] } = this.state
    this.update({ askedScripts: undefined })
    if (run) {
      const notices = readMapList(run.result, 'notices').map((notice) => readStringField(notice, 'text'))
      this.update({ notice: notices.join(' ') })
    }
    if (action === 'build') this.#showFiles(run)
    else if (run) this.scripts.take(run, action, askedScripts)
  }

  #showFiles(run: AiToolRun | undefined) {
    this.output.takeFiles(run)
    const { step, notice } = this.state
    if (!run || !notice || step === 'output') return
    // Its place is far below the texts.
    showToast(notice, 'success')
    this.update({ notice: undefined })
  }
}
