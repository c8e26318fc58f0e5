import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import type { SharedFile } from '#core/navigation/hand-off.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ToolState } from '#features/ai/hub/actions/tool-state.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { sentFilesProvider } from '#features/ai/hub/runs/sent-files.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { pickOptionKey } from '#features/ai/hub/tools/tool-option.ts'
import { pickers } from '#platform/pickers.ts'
import { sharedFiles } from '#platform/shared-items.ts'
import { showRemoved } from '#ui/overlays/toast.ts'
import { type AiImage, type AiImageNotice, belongsTo, isBackgroundRemoved, readImageRunResult } from './ai-image.ts'
import { aiImageRepositoryProvider, imageFile } from './ai-image-repository.ts'
import { deletedImageProvider } from './deleted-images.ts'
import { type Region, regionPointsForRun } from './edit/region.ts'
import { ImageToolConfig } from './image-tool-config.ts'
import { type PickedImage, preparePickedImage, validatePickedImage } from './picked-image.ts'

/** What the screen is opened with. */
export interface ImageToolStart {
  /** An image of the user's, mostly from the other tool. */
  readonly imageId?: string
  readonly sharedImage?: SharedFile
}

/** What the tool has made. */
export interface ImageResult {
  readonly image: AiImage
  /** What it is compared with. */
  readonly before?: AiImage
  /** Without its background: other backgrounds begin from there. */
  readonly cutOut?: AiImage
  readonly notices: readonly AiImageNotice[]
  readonly run: AiToolRun
}

interface ImageToolValues {
  readonly config: ImageToolConfig
  /** The photo as it lies on the phone: shown while it is sent, and later in place of a download. */
  readonly picked?: PickedImage
  /** The same on the server. */
  readonly source?: AiImage
  /** The line round what is to stay. */
  readonly region?: Region
  readonly background?: string
  /** "#00c896" */
  readonly customColor: string
  /** Nothing is the photo's own. */
  readonly format?: string
  readonly scale?: string
  readonly mode?: string
  readonly result?: ImageResult
}

const nothingMade = { region: undefined, result: undefined }
const nothingOpen = { picked: undefined, source: undefined, ...nothingMade }

/** Why a run brought nothing; for `copyText`. */
const imageErrorText = (code?: string | null): string => {
  if (code === 'maintenance') return 'این ابزار در حال آماده‌سازی است؛ کمی بعد دوباره سر بزنید.'
  if (code === 'insufficient_credits') return 'اعتبار هوش مصنوعی کافی نیست.'
  return 'انجام نشد؛ دوباره تلاش کنید. اعتباری کم نشد.'
}

/** One photo, from its choice to what the tool has made of it. */
export class ImageToolState extends ToolState<ImageToolValues> {
  readonly actions: ToolActions
  #hasBegun = false
  #stopListening = () => {}

  constructor(
    container: Container,
    tool: AiToolDefinition,
    private readonly start: ImageToolStart,
  ) {
    super(container, tool, { customColor: '#00c896', ...choicesOf(ImageToolConfig.fromTool(tool), {}) })
    const { imageId, sharedImage } = start
    // Those lie elsewhere, too.
    if (!imageId && !sharedImage) this.keepForm(({ picked, source, region }) => ({ picked, source, region }))
    // After a restart it lies in the history.
    if (!this.state.picked) this.update(nothingOpen)
    this.actions = new ToolActions(container, tool.slug, {
      failureText: imageErrorText,
      ending: (run) => (run ? this.#take(run) : this.#learnFromFailure()),
    })
  }

  get repository() {
    return this.container.read(aiImageRepositoryProvider)
  }

  protected override onOpen() {
    this.track('tool_viewed', { screen: 'image_tool', source: this.start.sharedImage && 'share' })
    this.#stopListening = this.container.listen(deletedImageProvider, (id) => id && this.#letGoOf(id))
    this.#begin()
  }

  protected override onClose() {
    this.#stopListening()
  }

  override onToolChanged(tool: AiToolDefinition) {
    super.onToolChanged(tool)
    this.update(choicesOf(ImageToolConfig.fromTool(tool), this.state))
    this.#begin()
  }

  choose(choice: Partial<Pick<ImageToolValues, 'background' | 'format' | 'scale' | 'mode' | 'customColor'>>) {
    this.update(choice)
  }

  setRegion(region: Region | undefined) {
    this.update({ region })
  }

  /** Back to the choice of a photo. */
  startOver() {
    const { picked, source } = this.state
    this.actions.clearError()
    this.update(nothingOpen)
    // What the server has is in the history.
    if (picked && !source) showRemoved(copyText('عکس پاک شد.'), () => this.update({ ...nothingOpen, picked }))
  }

  async pickSource(place: 'camera' | 'gallery') {
    if (this.actions.state.action !== undefined) return
    try {
      const [file] = await (place === 'camera' ? pickers.camera() : pickers.gallery({ limit: 1 }))
      if (file) await this.uploadPicked(file)
    } catch {
      if (this.isOpen) this.actions.refuse(copyText('عکس باز نشد؛ دوباره انتخاب کنید.'), 'picker')
    }
  }

  async uploadPicked(file: File) {
    if (this.actions.state.action !== undefined) return
    const { config } = this.state
    const upload = async ({ signal }: { signal: AbortSignal }) => {
      const picked = await preparePickedImage(file, config.maxFileMb * 1024 * 1024, signal)
      if (signal.aborted) return undefined
      const problem = validatePickedImage(config, picked)
      if (problem) {
        this.actions.refuse(problem, 'invalid_image')
        return undefined
      }
      this.update({ ...nothingOpen, picked })
      const source = await this.repository.upload(picked.file, config, signal)
      await this.container.read(sentFilesProvider).add(source.id, picked.file)
      if (!signal.aborted) this.update({ source })
      return source
    }
    const source = await this.actions.perform('upload', upload, { busyLabel: copyText('در حال بارگذاری عکس…') })
    // One that has just been taken lies nowhere else: a bad connection is no reason to lose it.
    const canSendAgain = this.actions.state.error?.isLost
    if (this.isOpen && !source && !canSendAgain) this.update({ picked: undefined })
  }

  /** After the connection has failed. */
  async sendAgain() {
    const { picked } = this.state
    if (picked) await this.uploadPicked(picked.file)
  }

  async openImage(id: string) {
    const busyLabel = copyText('در حال باز کردن عکس…')
    const source = await this.actions.perform('open', () => this.repository.fetchAiImage(id), { busyLabel })
    if (source) this.takeImage(source)
  }

  takeImage(source: AiImage) {
    this.actions.clearError()
    this.update({ ...nothingOpen, source })
  }

  async runTool() {
    const { source } = this.state
    if (source) await this.actions.run('run', this.#runInput(source), this.tool.busyLabel ?? copyText('در حال انجام…'))
  }

  /** Puts another background behind the result; `color` only belongs to a custom one. */
  async applyBackground(background: string, color?: string) {
    const { result } = this.state
    if (!result) return
    const change = async () => {
      const cutOut = await this.#cutOutOf(result)
      if (!cutOut) return undefined
      const isClear = background === 'transparent'
      const image = isClear ? cutOut : await this.repository.setBackground(cutOut.id, background, color)
      await this.#fetchPreview(image)
      return { cutOut, image }
    }
    const busyLabel = copyText('در حال گذاشتن پس‌زمینه…')
    const changed = await this.actions.perform(`background:${background}`, change, { busyLabel })
    if (!changed || !this.state.result) return
    const { notices } = changed.image
    this.update({ result: { ...result, ...changed, notices: notices.length > 0 ? notices : result.notices } })
  }

  /** Opens what came along, as soon as somebody is signed in: guests have no photos. */
  #begin() {
    if (this.#hasBegun || toolAccess(this.container, this.tool) !== 'customer') return
    this.#hasBegun = true
    const { imageId, sharedImage } = this.start
    if (imageId) void this.openImage(imageId)
    else if (sharedImage) void this.#openSharedImage(sharedImage)
    else {
      void this.#lookForSource()
      void this.actions.resumeLast({})
    }
  }

  /** Whoever has deleted their photo since they left doesn't want to see it again. */
  async #lookForSource() {
    const { source } = this.state
    try {
      if (source) await this.repository.fetchAiImage(source.id)
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (failure.kind === 'NOT_FOUND' && this.state.source === source) this.update(nothingOpen)
    }
  }

  async #openSharedImage(shared: SharedFile) {
    const file = await sharedFiles.open(shared).catch(() => undefined)
    if (!this.isOpen) return
    if (file) await this.uploadPicked(file)
    else this.actions.refuse(copyText('عکس اشتراک‌گذاشته‌شده باز نشد.'), 'picker')
  }

  #runInput({ id }: AiImage): JsonMap {
    const { config, background, customColor, format, scale, mode, region } = this.state
    const options = config.isUpscale
      ? { scale, mode, format }
      : {
          background,
          color: background === 'custom' ? customColor : undefined,
          format,
          region: config.region && region && regionPointsForRun(region),
        }
    const chosen = Object.entries(options).filter(([, choice]) => choice)
    return { image_id: id, ...Object.fromEntries(chosen) }
  }

  async #take(run: AiToolRun) {
    const { image, source, notices } = readImageRunResult(run)
    if (!image) return this.actions.refuse(run.output.trim() || copyText(imageErrorText()), 'unusable')
    await this.#fetchPreview(image)
    const result = {
      image,
      before: source ?? this.state.source,
      cutOut: isBackgroundRemoved(image) ? image : undefined,
      notices: notices.length > 0 ? notices : image.notices,
      run,
    }
    if (this.isOpen) this.update({ result })
    this.endForm()
  }

  /** A photo that was deleted on another phone would be refused for ever. */
  #learnFromFailure() {
    if (this.actions.state.error?.code === 'NOT_FOUND') this.update(nothingOpen)
  }

  async #cutOutOf({ cutOut, image }: ImageResult): Promise<AiImage | undefined> {
    if (cutOut) return cutOut
    return image.parentId ? this.repository.fetchAiImage(image.parentId) : undefined
  }

  /** So that it shows at once when its turn comes. A failure will be told there. */
  async #fetchPreview(image: AiImage) {
    if (image.isReady) await imageFile(this.container, image, 'preview').catch(() => {})
  }

  #letGoOf(deletedId: string) {
    const { source, result } = this.state
    const shown = [source, result?.image, result?.before, result?.cutOut]
    if (shown.some((image) => image && belongsTo(image, deletedId))) this.startOver()
  }
}

/** Keeps of what is chosen whatever the tool still offers. */
function choicesOf(config: ImageToolConfig, { background, format, scale, mode }: Partial<ImageToolValues>) {
  const { backgrounds, outputFormats, scales, modes, isUpscale } = config
  return {
    config,
    background: pickOptionKey(backgrounds, background),
    format: isUpscale && !format ? undefined : pickOptionKey(outputFormats, format),
    scale: pickOptionKey(scales, scale),
    mode: pickOptionKey(modes, mode),
  }
}
