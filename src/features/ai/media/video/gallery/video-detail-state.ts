/*
 * Keeps the state of a page for one video: the video itself, the error shown in its place, and
 * whether it was deleted here. Opening the page starts `follow`, which reads the video and goes on
 * reading it while it is in work; change events make a finished one be read anew. Saving, sharing,
 * remixing and deleting run through the shared `actions`, which are opened and closed along with
 * the page. Closing aborts the reading, and answers that arrive later are dropped.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { followRecord } from '#core/api/follow-record.ts'
import { changeEventsProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { reloadAiCredits } from '#features/ai/hub/account/providers.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { saveVideo, shareVideo } from '../job/result-files.ts'
import { videoToolLocation } from '../locations.ts'
import { isActive, isPlayable, type VideoGeneration } from '../video-generation.ts'
import { VideoStudioInput } from '../video-remix.ts'
import { videoRepositoryProvider } from '../video-repository.ts'

interface VideoDetailValues {
  readonly generation?: VideoGeneration
  readonly error?: unknown
  readonly isDeleted?: boolean
}

/**
 * Milliseconds between two reads of a video in work.
 */
const readInterval = 10_000

/**
 * Tells a missing video from a failure that may pass, such as a read that went wrong once.
 */
const isGone = (error: unknown) => error instanceof ApiException && error.kind === 'NOT_FOUND'

/** Shows one video, also while it is still in work, and does what the user wants with it. */
export class VideoDetailState extends Notifier<VideoDetailValues> {
  readonly actions: ToolActions
  /**
   * Belongs to the current run of `follow` and is replaced by the next one, so aborting it stops
   * just the latest run.
   */
  #following = new AbortController()
  #stopListening = () => {}

  constructor(
    private readonly container: Container,
    private readonly id: string,
  ) {
    super({})
    this.actions = new ToolActions(container, 'videos')
  }

  protected override onOpen() {
    this.actions.open()
    // Listening starts before the first read; an event that comes before a video is there does
    // nothing in `#renew`.
    this.#stopListening = this.container.read(changeEventsProvider).follow(['all'], () => void this.#renew())
    void this.follow()
  }

  protected override onClose() {
    this.#stopListening()
    this.#following.abort()
    this.actions.close()
  }

  async follow() {
    // The earlier run is stopped before a new signal is made, so that two loops never write to the
    // state side by side. Each run keeps its own `signal`, since the field may point to a later
    // controller by the time an answer comes.
    this.#following.abort()
    const { signal } = (this.#following = new AbortController())
    this.update({ error: undefined })
    // A video that is already known is used without reading it again. After a failure it is
    // `undefined`, so calling `follow` once more starts with a fresh read.
    const { generation } = this.state
    try {
      const first = generation ?? (await this.#repository.fetchVideoGeneration(this.id))
      if (signal.aborted) return
      this.update({ generation: first })
      // A video that was finished from the start has nothing to wait for, and the credits need no
      // reload.
      if (!isActive(first)) return
      const read = () => this.#repository.fetchVideoGeneration(this.id)
      for await (const generation of followRecord(read, { isActive, wait: () => readInterval, signal })) {
        this.update({ generation })
      }
      // The video was in work and the loop has ended, so the credits are read again. An aborted
      // run must leave that to whoever took over.
      if (!signal.aborted) reloadAiCredits(this.container)
    } catch (error) {
      // Errors that did not come from the API are passed on instead of being shown as a failed
      // read.
      if (!(error instanceof ApiException)) throw error
      if (!signal.aborted) this.#showFailure(error)
    }
  }

  /** What shows would go on saying that it is in work, or there. */
  #showFailure(error: unknown) {
    // Both fields change in one update, so the page never shows the old video together with the
    // error.
    this.update({ generation: undefined, error })
    // It was deleted on another phone, and the lists may still name it.
    if (isGone(error)) reloadAiCredits(this.container)
  }

  /** The address of a finished video runs out, and some day the file is gone. */
  async #renew() {
    const { generation } = this.state
    // A video in work is read by the loop in `follow` anyway, and without a video there is nothing
    // to renew.
    if (!generation || isActive(generation)) return
    try {
      const renewed = await this.#repository.fetchVideoGeneration(this.id)
      // The page may have been closed during the read.
      if (this.isOpen) this.update({ generation: renewed })
    } catch (error) {
      // Just a missing video replaces what is shown. Any other failure leaves the present video
      // standing, as this read was not asked for by the user.
      if (this.isOpen && isGone(error)) this.#showFailure(error)
    }
  }

  async save() {
    const { generation } = this.state
    if (generation) await this.actions.perform('save', () => saveVideo(this.container, generation))
  }

  async share() {
    const { generation } = this.state
    if (generation) await this.actions.perform('share', () => shareVideo(this.container, generation))
  }

  /** Begins another one as this was made, in its tool. */
  async remix(name: string, navigator: Navigator) {
    // Without a result there is no remix to open, and the user stays on this page.
    const remix = await this.actions.perform(name, () => this.#repository.requestVideoRemix(this.id), {
      onRefused: tellRefusal,
    })
    if (remix) void navigator.push(videoToolLocation(remix.tool), new VideoStudioInput(remix))
  }

  async deleteVideo() {
    // Taken before the question is asked: if the video is finished while the question stands open,
    // the check below still runs. One that was already seen finished is deleted without that extra
    // read.
    const wasInWork = this.state.generation && isActive(this.state.generation)
    const call = async () => {
      // Has to come before the deletion, because its exception is what keeps the next line from
      // running.
      if (wasInWork) await this.#refuseFinished()
      await this.#repository.deleteVideoGeneration(this.id)
    }
    const isDeleted = await deleteKept(this.actions, {
      question: { title: copyText('حذف این ویدئو؟'), message: copyText('ویدئو و فایل آن پاک می‌شود و برنمی‌گردد.') },
      call,
    })
    // Also ends here when the video turned out to be finished, so the page stays open with it.
    if (!isDeleted) return
    // The lists of videos load again.
    reloadAiCredits(this.container)
    this.update({ isDeleted })
  }

  /** What has come by now is paid for, and nobody has seen it yet. */
  async #refuseFinished() {
    const generation = await this.#repository.fetchVideoGeneration(this.id)
    // Whatever can't be played, still in work or without a result, may be deleted as asked.
    if (!isPlayable(generation)) return
    // Puts the finished video on the page, so the user sees what the message speaks of and a
    // second deletion goes through without this check.
    this.update({ generation })
    showToast(copyText('ویدئو حذف نشد، چون همین حالا آماده شد. اگر آن را نمی‌خواهید، حذفش کنید.'))
    // Stops `call` before its DELETE. The toast has already told the reason, hence the empty
    // message.
    throw new ApiException('CANCELLED', '')
  }

  get #repository() {
    return this.container.read(videoRepositoryProvider)
  }
}
