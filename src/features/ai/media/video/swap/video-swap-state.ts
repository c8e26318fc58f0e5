/*
 * Joins the parts of a swap: it holds the settings itself, while the job, the clip and the people
 * each have their own state. The clip and the people work through the job, whose project they
 * share. Settings and project come together in #order, which the job calls for what to price and
 * make. Opening starts the parts, then listens, then loads; closing goes the other way round.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { type JsonMap, readStringOrNull } from '#core/api/json.ts'
import { authStateProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import { isAtWork } from '../job/job-project.ts'
import { initialVideoModelKey, videoModelCapabilities } from '../offered-video-models.ts'
import type { VideoGeneration } from '../video-generation.ts'
import { hasReplacement, type VideoProject } from '../video-project.ts'
import type { VideoRemix } from '../video-remix.ts'
import { type VideoOrder, videoConfigProvider, videoRepositoryProvider } from '../video-repository.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import { SourceClip } from './clip/source-clip.ts'
import { PeopleWork } from './people/people-work.ts'
import { SwapJob } from './swap-job.ts'
import { isFaceSwap, type TrackSwap } from './swap-tool.ts'

/** What a swap is opened with. */
export interface SwapStart {
  readonly projectId?: string
  readonly generationId?: string
  readonly remix?: VideoRemix
}

interface SwapSettings {
  readonly modelKey: string
  /**
   * Null until one is chosen; chosenQuality then takes the first that the clip offers.
   */
  readonly quality: string | null
  /** The sound of the clip stays. */
  readonly keepsAudio: boolean
  readonly enhances: boolean
  readonly style: string | null
}

interface SwapValues extends SwapSettings {
  /** Holds the clip, its people and their photos. */
  readonly projectId?: string
  /** Why it can't be opened now. */
  readonly projectFailure?: ApiException
  /**
   * Covers only a consent given since this state was built, as it starts out false and isn't kept
   * with the form.
   */
  readonly hasConsented: boolean
  readonly showsSamples: boolean
}

/** Gives people in a clip of the user's own another face, or has others take their place. */
export class VideoSwapState extends ToolState<SwapValues, VideoToolConfig> {
  readonly job: SwapJob
  readonly actions: ToolActions
  readonly clip: SourceClip
  readonly people: PeopleWork
  #stopListening = () => {}

  constructor(
    container: Container,
    tool: VideoToolConfig,
    private readonly start: SwapStart,
  ) {
    // Read from the parameter, since "this" can't be used before super has run.
    const { remix, projectId } = start
    const settings = {
      modelKey: initialVideoModelKey(tool),
      quality: null,
      keepsAudio: true,
      enhances: false,
      style: tool.styles[0]?.key ?? null,
    }
    super(container, tool, {
      ...(remix ? remixed(settings, remix.settings) : settings),
      projectId: remix?.project?.id ?? projectId,
      hasConsented: false,
      showsSamples: false,
    })
    // The samples, the consent and a failure are left out of what is kept. The second argument
    // tells the starts apart: "remix p1" for a remix of project p1, "p1" for a link to it,
    // undefined for a plain start.
    this.keepForm(
      ({ modelKey, quality, keepsAudio, enhances, style, projectId }) => ({
        modelKey,
        quality,
        keepsAudio,
        enhances,
        style,
        projectId,
      }),
      remix ? `remix ${remix.project?.id}` : projectId,
    )
    const track: TrackSwap = (event, properties) => this.track(event, properties)
    // These must be functions that are called later: #order reads this.job, which is assigned only
    // after SwapJob has been built.
    const screen = { order: () => this.#order(), onStarted: () => this.endForm() }
    this.job = new SwapJob(container, tool, screen, track)
    this.actions = this.job.actions
    this.clip = new SourceClip(container, tool, this.job, track)
    this.people = new PeopleWork(container, tool, this.job, track, () => this.maxFaces)
  }

  protected override onOpen() {
    const { remix, projectId, generationId } = this.start
    this.job.open()
    this.clip.open()
    this.people.open()
    // The first copies the id of the open project into this state, the second has the price looked
    // after whenever this state changes. Both must be in place before the loading below, or its
    // result could pass unnoticed.
    const stops = [
      this.job.project.subscribe(() => this.update({ projectId: this.job.project.state?.id })),
      this.subscribe(() => this.job.price.keep()),
    ]
    this.#stopListening = () => {
      for (const stop of stops) stop()
    }
    // The page begins anew when they sign in.
    if (this.container.read(authStateProvider) === 'signedOut') return
    // A remix brings its project along. Otherwise the id in the state counts, which may come from
    // the kept form as well as from the start.
    if (remix?.project) this.job.takeProject(remix.project)
    else void this.openProject()
    // A generation that is named gets opened, and a plain start calls this without an id; a
    // project or remix alone skips it. Only the plain start also takes back a clip from before.
    if (generationId || !(remix || projectId)) this.job.openGeneration(generationId)
    if (!(generationId || remix || projectId)) this.clip.takeBack()
  }

  protected override onClose() {
    // Comes first, so that changes made while the parts close no longer reach this state or the
    // price. The job closes last because the other two work through it.
    this.#stopListening()
    for (const part of [this.people, this.clip, this.job]) part.close()
  }

  set(change: Partial<SwapSettings & Pick<SwapValues, 'showsSamples'>>) {
    this.update(change)
  }

  async consent() {
    const { kind } = this.tool
    // The true tells a consent that went through from a change that gave nothing back.
    const hasConsented = await this.job.change('consent', async () => {
      await this.container.read(videoRepositoryProvider).sendVideoConsent(kind)
      return true
    })
    if (!hasConsented) return
    this.update({ hasConsented })
    // The configuration was read before the consent, so it has to be fetched again.
    this.container.invalidate(videoConfigProvider(kind.apiWord))
  }

  /** A link's video may have been made from another project than the one that is open here. */
  isLinked({ id }: Pick<VideoGeneration, 'id'>): boolean {
    return id === this.start.generationId
  }

  get canEnhance(): boolean {
    const { tool } = this
    return isFaceSwap(tool) && tool.hasFaceEnhancement && this.#model.hasEnhancement
  }

  /** How many people can be replaced; 0 is no limit. */
  get maxFaces(): number {
    // Anything below 1 means no limit and must go before the minimum is taken: 0 and 3 give 3, not
    // 0. With none left Math.min would give Infinity, hence the 0.
    const limits = [this.#model.maxFaces, this.tool.maxFaces].filter((limit) => limit >= 1)
    return limits.length > 0 ? Math.min(...limits) : 0
  }

  get #model() {
    return videoModelCapabilities(this.tool, this.state.modelKey)
  }

  #order(): VideoOrder | undefined {
    const project = this.job.project.state
    // Without an order there is nothing to price: no project, one still being worked on, or nobody
    // replaced yet.
    if (!project || isAtWork(project) || !project.people.some(hasReplacement)) return undefined
    const { modelKey, keepsAudio, enhances, style } = this.state
    // The key in the state may come from another clip or a remix, so it is checked against this
    // project and left unchanged in the state.
    const quality = chosenQuality(project, this.state.quality)
    // Options that don't apply are left out altogether instead of being sent as false or null.
    const options = {
      ...(quality !== undefined && { quality }),
      keep_audio: keepsAudio,
      ...(this.canEnhance && { enhance: enhances }),
      ...(isFaceSwap(this.tool) && style !== null && { style }),
    }
    return { model: modelKey, text: '', options }
  }

  async openProject() {
    const { projectId: id } = this.state
    if (id === undefined) return
    this.update({ projectFailure: undefined })
    try {
      await this.job.project.load(id)
    } catch (failure) {
      // Only failures of the API become part of the state; anything else is a programming error or
      // the like and goes on to the caller.
      if (!(failure instanceof ApiException)) throw failure
      // An old draft may be gone without a word; what a link names may not.
      const isForgotten = failure.kind === 'NOT_FOUND' && id !== this.start.projectId
      // If a kept draft p1 is not found, its id is dropped and the page starts empty. The same
      // answer for a linked p1, or another failure such as a lost connection reported as an
      // ApiException, is shown.
      this.update(isForgotten ? { projectId: undefined } : { projectFailure: failure })
    }
  }
}

/** The chosen one if this clip can be had in it, else the first. */
export const chosenQuality = ({ qualities }: Pick<VideoProject, 'qualities'>, key: string | null): string | undefined =>
  (qualities.find((quality) => quality.key === key) ?? qualities[0])?.key

function remixed(settings: SwapSettings, json: JsonMap): SwapSettings {
  // Only real booleans are taken over: a missing value or the text "true" gives the fallback.
  const flag = (key: string, fallback: boolean) => (typeof json[key] === 'boolean' ? json[key] : fallback)
  // The model key is not read from the remix, so it stays the tool's initial one.
  return {
    ...settings,
    quality: readStringOrNull(json, 'quality') ?? settings.quality,
    keepsAudio: flag('keep_audio', settings.keepsAudio),
    enhances: flag('enhance', settings.enhances),
    style: readStringOrNull(json, 'style') ?? settings.style,
  }
}
