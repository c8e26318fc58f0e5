/*
 * Holds the form from which a video is ordered and keeps it in step with its VideoJob, which has
 * the project, the price and the paid run. Changes to the model, the settings or the project pass
 * through one private step that fits the settings to the model and to whether there are reference
 * images; typing goes past it. The job asks back for the order whenever it needs one, so it gets
 * the form as it stands then, and it tells when a video has started. Opening subscribes to the
 * project and the form before a project is brought in, and closing ends both subscriptions.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { ActionWork } from '#features/ai/hub/actions/one-action.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { VideoJob } from '../job/video-job.ts'
import {
  autoModel,
  findOfferedVideoModel,
  initialVideoModelKey,
  offeredVideoModels,
  videoModelCapabilities,
} from '../offered-video-models.ts'
import type { VideoModelCapabilities } from '../video-model.ts'
import type { VideoProject } from '../video-project.ts'
import type { VideoRemix } from '../video-remix.ts'
import { type VideoOrder, videoRepositoryProvider } from '../video-repository.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import {
  aspectOfImage,
  firstSettings,
  fitSettings,
  type GenerationSettings,
  optionsOf,
  withRemixed,
} from './generation-settings.ts'
import { keepPrompt, recentPrompts } from './recent-prompts.ts'
import { referenceVideoObstacle } from './references/reference-rules.ts'
import { ReferenceWork } from './references/reference-work.ts'

/** What the generator is opened with. */
export interface GeneratorStart {
  readonly projectId?: string
  readonly generationId?: string
  readonly remix?: VideoRemix
}

interface GeneratorValues {
  readonly prompt: string
  readonly modelKey: string
  readonly settings: GenerationSettings
  /** Holds the photos and clips that belong to the prompt. */
  readonly projectId?: string
  /** As it was before it was improved. */
  readonly earlierPrompt?: string
  readonly recentPrompts: readonly string[]
  readonly showsSamples: boolean
}

/** What each part of the form gets. */
export interface GeneratorPartProps {
  tool: VideoToolConfig
  state: VideoGeneratorState
}

/** Has a video made from a sentence, photos and clips. */
export class VideoGeneratorState extends ToolState<GeneratorValues, VideoToolConfig> {
  readonly job: VideoJob
  readonly actions: ToolActions
  readonly references: ReferenceWork
  /**
   * Empty until onOpen gets past its sign-in check, so onClose may call it either way.
   */
  #stopListening = () => {}

  constructor(
    container: Container,
    tool: VideoToolConfig,
    private readonly start: GeneratorStart,
  ) {
    const { remix, projectId } = start
    // What a page without a remix starts from. A remix is laid over it, so whatever the remix
    // lacks keeps these values.
    const blank = { prompt: '', modelKey: initialVideoModelKey(tool), settings: firstSettings, projectId }
    const begun = remix ? remixed(tool, blank, remix) : blank
    // The job doesn't exist yet, so whether there are images is judged by the project of the
    // remix, or else by the aspect ratio alone.
    const settings = fitSettings(
      begun.settings,
      videoModelCapabilities(tool, begun.modelKey),
      hasImages(begun, remix?.project),
    )
    super(container, tool, { ...begun, settings, recentPrompts: recentPrompts(container), showsSamples: false })
    // Of the form only these four are handed over: samples, recent prompts and the text before an
    // improvement stay out. The second argument tells a remix, a given project and a blank page
    // apart.
    this.keepForm(
      ({ prompt, modelKey, settings, projectId }) => ({ prompt, modelKey, settings, projectId }),
      remix ? `remix ${remix.project?.id}` : projectId,
    )
    this.job = new VideoJob(container, tool, {
      order: () => this.#order(),
      onStarted: (order) => this.#onStarted(order),
    })
    this.actions = this.job.actions
    this.references = new ReferenceWork(container, tool, this.job, () => this.set({ aspectRatio: aspectOfImage }))
  }

  get model(): VideoModelCapabilities {
    return videoModelCapabilities(this.tool, this.state.modelKey)
  }

  protected override onOpen() {
    const { remix, projectId, generationId } = this.start
    this.track('tool_viewed', { screen: 'video_studio' })
    // The page begins anew when they sign in.
    if (this.container.read(authStateProvider) === 'signedOut') return
    this.job.open()
    // Both subscriptions come before a project is taken or loaded below, so its arrival already
    // runs #onProject. Each change of the form asks the job to keep its price up to date.
    const stops = [this.job.project.subscribe(() => this.#onProject()), this.subscribe(() => this.job.price.keep())]
    this.#stopListening = () => {
      for (const stop of stops) stop()
    }
    if (remix?.project) this.job.takeProject(remix.project)
    else if (this.state.projectId) void this.#openProject(this.state.projectId)
    this.job.price.keep()
    // A named video is opened in any case. Without a name this happens just on a page begun with
    // neither a remix nor a project, as those are there to make something new.
    if (generationId || !(remix || projectId)) this.job.openGeneration(generationId)
  }

  protected override onClose() {
    this.#stopListening()
    this.job.close()
  }

  /**
   * Neither of these two has a part in fitting the settings, so #fit is left out.
   */
  fill(change: Partial<Pick<GeneratorValues, 'prompt' | 'showsSamples'>>) {
    this.update(change)
  }

  /**
   * What is asked for may not be what stands afterwards, since #fit adapts the merged settings to
   * the model.
   */
  set(change: Partial<GenerationSettings>) {
    this.#fit({ settings: { ...this.state.settings, ...change } })
  }

  selectModel(modelKey: string) {
    if (modelKey !== this.state.modelKey) this.#fit({ modelKey })
  }

  async improvePrompt() {
    // The trimmed text is the mark by which the answer is matched. With "boat" sent, a prompt that
    // is now "boat " still gets the improved text, while "red boat" is left alone and a notice
    // says so.
    const text = this.state.prompt.trim()
    if (!text) return
    const repository = this.container.read(videoRepositoryProvider)
    const improve = ({ signal }: ActionWork) => repository.improvePrompt(this.tool.kind, text, signal)
    const improved = await this.job.change('improve', improve, {
      busyLabel: copyText('در حال بهبود پرامپت…'),
      // Its signal has ended, and nothing is to be put back.
      onCallOff() {},
    })
    if (!improved?.trim()) return
    // The earlier prompt is kept untrimmed, so undoing brings back just what was typed.
    if (this.state.prompt.trim() === text) this.update({ prompt: improved.trim(), earlierPrompt: this.state.prompt })
    else this.job.tell(copyText('پرامپت را در این فاصله تغییر دادید و متن تازه ماند. برای بهبودش دوباره بزنید.'))
  }

  undoImprove() {
    const { earlierPrompt } = this.state
    // Compared with undefined and then cleared, so undoing a second time does nothing.
    if (earlierPrompt !== undefined) this.update({ prompt: earlierPrompt, earlierPrompt: undefined })
  }

  /** Begins another video as the one that shows was made. */
  async remix() {
    const { generation } = this.job.state
    if (!generation) return
    const repository = this.container.read(videoRepositoryProvider)
    const remix = await this.job.change('remix', () => repository.requestVideoRemix(generation.id))
    if (!remix) return
    // The order matters: the old job is left first, then the new project goes in, and #fit comes
    // last because it looks at the job's project to tell whether there are images.
    this.job.startNew()
    if (remix.project) this.job.takeProject(remix.project)
    this.#fit(remixed(this.tool, this.state, remix))
  }

  #order(): VideoOrder | undefined {
    const { prompt, modelKey, settings } = this.state
    // Without an order there is nothing to ask a price for. Once this is passed the text may still
    // be empty, if the project has references.
    if (missingForPrice(this.tool, prompt, this.job.project.state)) return undefined
    return { model: modelKey, text: prompt.trim(), options: optionsOf(settings, this.model) }
  }

  #onStarted({ text, model }: VideoOrder) {
    keepPrompt(this.container, text)
    // The text of the order was trimmed, so the prompt is trimmed too before they are compared.
    this.track('video_started', { model })
    // What was typed while it started is the next one's.
    if (this.state.prompt.trim() === text) this.endForm()
    this.update({ recentPrompts: recentPrompts(this.container) })
  }

  async #openProject(id: string) {
    try {
      const { references } = await this.job.project.load(id)
      // Just the project that the page was started with sets the aspect ratio, and just if it has
      // references. For another id the settings of the form stand.
      if (id === this.start.projectId && references.length > 0) this.set({ aspectRatio: aspectOfImage })
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      // Nothing is shown once the page is closed, nor for a project that the page wasn't started
      // with.
      if (this.isOpen && id === this.start.projectId) this.job.refuse(failure)
    }
  }

  /** A model that can't work with the references gives way to one that can. */
  #onProject() {
    const project = this.job.project.state
    const { modelKey } = this.state
    // A key that isn't found among the offered models counts as not blocked and is kept.
    const chosen = findOfferedVideoModel(this.tool, modelKey)
    const isBlocked = chosen !== undefined && referenceVideoObstacle(chosen, project) !== null
    // The first offered model without an obstacle wins: if the chosen one is blocked and the
    // second and third could do it, the second is taken. If none can, the choice falls to
    // autoModel.
    const able = offeredVideoModels(this.tool).find((model) => referenceVideoObstacle(model, project) === null)
    this.#fit({ projectId: project?.id, modelKey: isBlocked ? (able?.key ?? autoModel) : modelKey })
  }

  #fit(change: Partial<GeneratorValues>) {
    const next = { ...this.state, ...change }
    const model = videoModelCapabilities(this.tool, next.modelKey)
    // Model, project and fitted settings are written at once, so no listener sees settings that
    // belong to the model before.
    this.state = { ...next, settings: fitSettings(next.settings, model, hasImages(next, this.job.project.state)) }
  }
}

type Begun = Pick<GeneratorValues, 'prompt' | 'modelKey' | 'settings' | 'projectId'>

/** Also while the project is still on its way. */
const hasImages = ({ settings }: Pick<Begun, 'settings'>, project: VideoProject | null | undefined): boolean =>
  project ? project.references.length > 0 : settings.aspectRatio === aspectOfImage

/** What an earlier video was made with, above what stands there. */
function remixed(tool: VideoToolConfig, now: Begun, { project, model, prompt, settings }: VideoRemix): Begun {
  // A remix that names no aspect ratio but has references took its shape from the image. With one
  // reference and no ratio it gets aspectOfImage; a ratio that is given stays.
  const isShapedByImage = settings.aspect_ratio === undefined && (project?.references.length ?? 0) > 0
  const options = isShapedByImage ? { ...settings, aspect_ratio: aspectOfImage } : settings
  // An empty prompt in the remix still replaces the present one, as just null and undefined fall
  // back.
  return {
    prompt: prompt ?? now.prompt,
    modelKey: findOfferedVideoModel(tool, model)?.key ?? now.modelKey,
    settings: withRemixed(now.settings, options),
    projectId: project?.id ?? now.projectId,
  }
}

/** Why there can be no price yet. */
export function missingForPrice(
  { isAvailable }: Pick<VideoToolConfig, 'isAvailable'>,
  prompt: string,
  project: VideoProject | undefined,
): string | undefined {
  // The first reason that applies is told, and undefined means that nothing is missing. A clip
  // still being prepared holds the price back even when a prompt is there; after that either a
  // prompt or a reference is enough.
  if (!isAvailable) return copyText('این ابزار در حال آماده‌سازی است.')
  if (project?.pendingReferenceVideos.length) {
    return copyText('ویدئوی مرجع هنوز آماده نشده است؛ هزینه را چند لحظهٔ دیگر می‌بینید.')
  }
  if (prompt.trim() || project?.references.length) return undefined
  return copyText('برای دیدن هزینه، ویدئویی را که می‌خواهید توصیف کنید.')
}
