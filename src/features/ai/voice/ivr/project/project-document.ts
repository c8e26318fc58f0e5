import { isRefusal } from '#core/api/is-refusal.ts'
import { draftsProvider } from '#core/api/providers.ts'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { Autosave } from '#features/ai/hub/texts/autosave.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { IvrDetails, IvrMessage, IvrProject } from '../records/ivr-project.ts'
import { IvrProjectConflict, ivrRepositoryProvider } from '../records/ivr-repository.ts'
import { asStored, isSameContent, keepTypedProject } from './keep-typed-project.ts'

interface OpenProject {
  /** The key of what a new project begins with. */
  readonly starter: string
  /** As it stands on the screen. */
  readonly project: IvrProject
  /** As the server last told it; nothing before it was created there. */
  readonly stored?: IvrProject
  /** Sent since then: one of them may have been stored, though no answer came. */
  readonly unanswered: readonly IvrProject[]
  /** The server doesn't know all that stands here. */
  readonly hasChanged: boolean
  /** Rises with every change: what was asked for earlier says nothing of what stands here now. */
  readonly revision: number
}

const placeOf = (projectId = 'new') => `ivr/${projectId}`

/** The next page for a new project begins with an empty one. */
export const forgetNewProject = (container: Container) => container.read(draftsProvider).open(placeOf()).keep(undefined)

/** Lists of files are long, and come again with the next answer. */
const withoutRenders = (project: IvrProject): IvrProject => ({ ...project, renders: [] })

/**
 * The project that one page is about, from the first word on. What users type goes straight into it, stays on the phone
 * until the server has it, and is replaced only where somebody else has changed the very same thing.
 */
export class ProjectDocument extends DraftNotifier<OpenProject> {
  readonly autosave: Autosave

  constructor(
    container: Container,
    blank: IvrProject,
    readonly projectId?: string,
  ) {
    super(container, { starter: 'menu', project: blank, unanswered: [], hasChanged: false, revision: 0 })
    this.keepDraft(placeOf(projectId), ({ starter, project, stored, unanswered, hasChanged }) =>
      hasChanged
        ? {
            starter,
            project: withoutRenders(project),
            stored: stored && withoutRenders(stored),
            unanswered,
            hasChanged,
          }
        : {},
    )
    this.autosave = new Autosave(container, { save: () => this.#save(), pause: 1200 })
  }

  protected override onOpen() {
    this.autosave.open()
    this.#saveSoon()
  }

  protected override onClose() {
    this.autosave.close()
  }

  edit(change: Partial<IvrProject>) {
    const { project, revision } = this.state
    this.update({ project: { ...project, ...change }, hasChanged: true, revision: revision + 1 })
    this.#saveSoon()
  }

  editDetails(change: Partial<IvrDetails>) {
    this.edit({ details: { ...this.state.project.details, ...change } })
  }

  editMessage(position: number, change: Partial<IvrMessage>) {
    const { messages } = this.state.project
    this.edit({
      messages: messages.map((message, index) => (index === position ? { ...message, ...change } : message)),
    })
  }

  chooseStarter(starter: string) {
    this.update({ starter, hasChanged: true })
  }

  /** Begins a new one in place of what the server has never heard of. */
  reset(blank: IvrProject) {
    const { revision } = this.state
    this.state = { starter: 'menu', project: blank, unanswered: [], hasChanged: false, revision: revision + 1 }
  }

  /** Reads what the server has. */
  async load() {
    const id = this.state.stored?.id ?? this.projectId
    if (!id) return
    this.#takeLatest(await this.#repository.fetchProject(id))
    this.#saveSoon()
  }

  /** Has page and server say the same. False where something could not be stored. */
  async store(): Promise<boolean> {
    if (this.state.stored) await this.load()
    else await this.create()
    return this.autosave.flush()
  }

  /** Messages that are there already keep their texts, also what is typed meanwhile. */
  async create() {
    const { starter, project: asked } = this.state
    const created = await this.#repository.createProject(starter, asked)
    const { project: typed, revision } = this.state
    const { messages, ...kept } = keepTypedProject(typed, { before: asStored(asked), sent: [], now: created })
    const project = { ...kept, messages: withIdsByKind(typed.messages, created.messages) }
    const hasChanged = !isSameContent(project, created)
    this.moveDraft(placeOf(created.id))
    this.update({ project, stored: created, hasChanged, revision: revision + 1 })
    this.#saveSoon()
  }

  get #repository() {
    return this.container.read(ivrRepositoryProvider)
  }

  #saveSoon() {
    if (this.state.stored && this.state.hasChanged) this.autosave.change('all')
  }

  /** Fails after a conflict only where something is left to be sent once more. */
  async #save() {
    const { stored, unanswered } = this.state
    if (stored && unanswered.length > 0) this.#takeLatest(await this.#repository.fetchProject(stored.id))
    const { project, hasChanged } = this.state
    if (!stored || !hasChanged) return
    const sent = asStored(project)
    this.update({ unanswered: [...this.state.unanswered, sent] })
    try {
      const answer = await this.#repository.saveProject(project)
      this.#takeOwn(answer, { hasChanged: this.state.project !== project })
    } catch (failure) {
      if (isRefusal(failure)) this.update({ unanswered: this.state.unanswered.filter((other) => other !== sent) })
      if (!(failure instanceof IvrProjectConflict)) throw failure
      this.#takeLatest(failure.project, failure.message)
      if (this.state.hasChanged) throw failure
    }
  }

  #takeLatest(latest: IvrProject, message = 'این پروژه جای دیگری تغییر کرده است؛ آخرین نسخه را می‌بینید.') {
    const { project, stored: before, unanswered: sent, revision } = this.state
    if (!before) {
      this.update({ project: latest, stored: latest, hasChanged: false, revision: revision + 1 })
    } else if ([before, ...sent].some((known) => isSameContent(known, latest))) {
      this.#takeOwn(latest, { hasChanged: !isSameContent(project, latest) })
    } else if (latest.lockVersion >= before.lockVersion) {
      const kept = keepTypedProject(project, { before, sent, now: latest })
      const hasChanged = !isSameContent(kept, latest)
      this.update({ project: kept, stored: latest, unanswered: [], hasChanged, revision: revision + 1 })
      if (this.isOpen) showToast(copyText(message), 'warning')
    }
  }

  /** The server has what stands here, or stood here a moment ago: only what it adds itself is new. */
  #takeOwn(latest: IvrProject, { hasChanged }: Pick<OpenProject, 'hasChanged'>) {
    const { project, stored, unanswered } = this.state
    if (stored && latest.lockVersion < stored.lockVersion) return
    const { id, name, status, statusLabel, lockVersion, renders, recommendedMusic } = latest
    const messages = project.messages.map((message, position) => ({
      ...message,
      id: message.id ?? latest.messages[position]?.id ?? null,
    }))
    this.update({
      project: { ...project, id, name, status, statusLabel, lockVersion, renders, recommendedMusic, messages },
      stored: latest,
      // What was sent for an older version can't be stored any more.
      unanswered: latest.lockVersion === stored?.lockVersion ? unanswered : [],
      hasChanged,
    })
  }
}

/** Each of the user's messages becomes the next stored one of its kind. */
function withIdsByKind(typed: readonly IvrMessage[], stored: readonly IvrMessage[]): readonly IvrMessage[] {
  if (typed.length === 0) return stored
  const left = [...stored]
  return typed.map((message) => {
    const position = left.findIndex(({ kind }) => kind === message.kind)
    const [same] = position < 0 ? [] : left.splice(position, 1)
    return { ...message, id: same?.id ?? null }
  })
}
