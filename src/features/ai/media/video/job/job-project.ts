import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { unlessGone } from '#features/ai/hub/runs/unless-gone.ts'
import type { VideoToolKind } from '#features/ai/hub/video-tool-kind.ts'
import { isAnalyzing, isPreparing, type VideoProject } from '../video-project.ts'
import { videoRepositoryProvider } from '../video-repository.ts'

const readInterval = 2500

/** The server works on it, so it changes by itself. */
export const isAtWork = (project: VideoProject): boolean =>
  isPreparing(project) || isAnalyzing(project) || project.pendingReferenceVideos.length > 0

/** The one project that a page's price, files and paid job belong to. While the server works on it, it is read again. */
export class JobProject extends Notifier<VideoProject | undefined> {
  #creation: Promise<VideoProject> | undefined
  /** Begun before, and not read yet. */
  #earlier: string | undefined
  /** A read that began before the last change says what is no longer so. */
  #changes = 0
  #reading: AbortController | undefined
  /** The last change got no answer that tells whether it was made. */
  #isUncertain = false

  constructor(
    private readonly container: Container,
    private readonly kind: VideoToolKind,
    /** It can't be read any more. */
    private readonly onLost: (failure: ApiException) => void,
  ) {
    super(undefined)
  }

  /** Created when somebody first needs it: once for all who ask meanwhile. */
  ensure(): Promise<VideoProject> {
    if (this.state && !this.#isUncertain) return Promise.resolve(this.state)
    this.#creation ??= this.#obtain().finally(() => {
      this.#creation = undefined
    })
    return this.#creation
  }

  /** Shows a project that came with another answer, such as of an upload. */
  show(project: VideoProject) {
    this.#changes += 1
    this.#earlier = undefined
    this.#isUncertain = false
    if (project.id !== this.state?.id) this.#stopReading()
    this.state = project
    this.#watch()
  }

  /** Makes a change whose answer is the project as it stands then; after a failure it is read again. */
  async change(call: (projectId: string) => Promise<VideoProject>): Promise<VideoProject> {
    const { id } = await this.ensure()
    this.#changes += 1
    try {
      const project = await call(id)
      if (this.state?.id === id) this.show(project)
      return project
    } catch (failure) {
      if (this.state?.id === id) {
        this.#isUncertain = true
        this.#watch()
      }
      throw failure
    }
  }

  /** Opens one that was begun before. As long as that fails nobody gets another one, unless it is gone. */
  async load(id: string): Promise<VideoProject> {
    this.#earlier = id
    try {
      const project = await this.#repository.fetchVideoProject(id)
      if (this.#earlier === id) this.show(project)
      return project
    } catch (failure) {
      if (failure instanceof ApiException && failure.kind === 'NOT_FOUND') this.#earlier = undefined
      throw failure
    }
  }

  async reload(): Promise<void> {
    const id = this.state?.id
    if (id === undefined) return
    const changes = this.#changes
    const project = await this.#repository.fetchVideoProject(id)
    if (this.#changes !== changes || this.state?.id !== id) return
    this.#isUncertain = false
    this.state = project
    this.#watch()
  }

  /** The next one who needs a project gets a new one. */
  forget() {
    this.#changes += 1
    this.#earlier = undefined
    this.#isUncertain = false
    this.#stopReading()
    this.state = undefined
  }

  protected override onOpen() {
    this.#watch()
  }

  protected override onClose() {
    this.#stopReading()
  }

  get #repository() {
    return this.container.read(videoRepositoryProvider)
  }

  async #obtain(): Promise<VideoProject> {
    if (this.state) await this.reload()
    else if (this.#earlier !== undefined) await this.load(this.#earlier).catch(unlessGone)
    if (this.state) return this.state
    const project = await this.#repository.createVideoProject(this.kind)
    // Another one may have been opened meanwhile.
    if (!this.state) this.show(project)
    return this.state ?? project
  }

  #stopReading() {
    this.#reading?.abort()
    this.#reading = undefined
  }

  async #watch() {
    const isActive = () => this.state !== undefined && (this.#isUncertain || isAtWork(this.state))
    if (!this.isOpen || this.#reading || !isActive()) return
    const reading = new AbortController()
    this.#reading = reading
    const wait = (reads: number) => (this.#isUncertain && reads === 0 ? 0 : readInterval)
    const reads = followRecord(() => this.reload(), { isActive, wait, signal: reading.signal })
    try {
      for await (const _ of reads);
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      this.forget()
      this.onLost(failure)
    } finally {
      if (this.#reading === reading) this.#reading = undefined
    }
  }
}
