/*
 * Carries out what the user does with reference photos and clips: choosing, checking, uploading,
 * ordering, labelling and removing. A new file goes from a picker through the job's uploads; other
 * changes run as actions of the job and reach the repository from there. The list of photos is
 * read from the project's state each time, never kept here, so steps that build on each other must
 * be awaited in order. Pickers and sheets can outlast the job, which is why `isOpen` is checked
 * after several of them.
 */
import { analyticsProvider } from '#core/api/providers.ts'
import { clamp } from '#core/clamp.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { pickers } from '#platform/pickers.ts'
import { formatCompactDecimal } from '#ui/format/numbers.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { videoDeviceProvider } from '../../device/video-device.ts'
import type { VideoJob } from '../../job/video-job.ts'
import { askVideoSource } from '../../parts/ask-video-source.tsx'
import { choosePhoto } from '../../parts/choose-photo.tsx'
import type { VideoAsset } from '../../video-asset.ts'
import { videoRepositoryProvider } from '../../video-repository.ts'
import type { ReferenceVideoRules, VideoToolConfig } from '../../video-tool-config.ts'
import { nearlySeconds, referenceSecondsLeft } from './reference-rules.ts'

/**
 * File endings for each MIME type, because the file picker filters by ending. A type that isn't
 * listed here adds no endings.
 */
const extensions = new Map([
  ['video/mp4', ['mp4', 'm4v']],
  ['video/quicktime', ['mov']],
  ['video/webm', ['webm']],
])

/** The photos and clips that a new video is made from. */
export class ReferenceWork {
  constructor(
    private readonly container: Container,
    private readonly tool: VideoToolConfig,
    private readonly job: VideoJob,
    /** The first photo decides how wide and high the video is. */
    private readonly onFirstImage: () => void,
  ) {}

  async addImage() {
    const photo = await this.#choosePhoto()
    if (!photo) return
    // Must be read before the upload, which adds the photo to the project; afterwards the list
    // would no longer be empty.
    const isFirst = !this.#images.length
    const upload = await this.#sendImage(photo)
    if (upload && isFirst && this.#images.length > 0) this.onFirstImage()
  }

  /** The new photo takes the place and the label of the old one. */
  async replaceImage(old: VideoAsset) {
    const photo = await this.#choosePhoto()
    if (!photo) return
    // The old photo's place is noted before anything changes, and the old one goes only after the
    // new one has arrived, so a failed upload loses nothing.
    const place = this.#images.findIndex(({ id }) => id === old.id)
    const upload = await this.#sendImage(photo)
    if (!upload) return
    const added = upload.asset.id
    // One action covers all the steps. Replacing B in A, B, C: the upload gives A, B, C, N,
    // removing B leaves A, C, N, and N is then put at place 1, for A, N, C.
    await this.job.actions.perform('reference', async () => {
      await this.#change(old.id, { remove: true })
      // Read again after the removal, so the order sent no longer names the old photo.
      const others = this.#images.map(({ id }) => id).filter((id) => id !== added)
      // The clamp keeps the place inside the list if it has become shorter, and turns a -1 for a
      // photo not found into 0.
      await this.#order(others.toSpliced(clamp(place, 0, others.length), 0, added))
      if (old.label !== null) await this.#change(added, { label: old.label })
    })
  }

  moveImage({ id }: VideoAsset, step: 1 | -1) {
    const ids = this.#images.map((image) => image.id)
    const place = ids.indexOf(id) + step
    // A step past either end does nothing.
    if (place < 0 || place >= ids.length) return
    // The photo is taken out before it is put back, so `place` is its final position: moving C by
    // -1 in A, B, C gives A, C, B.
    const order = ids.filter((other) => other !== id).toSpliced(place, 0, id)
    void this.job.change('reference', () => this.#order(order))
  }

  labelImage({ id, label: current }: VideoAsset, label: string) {
    // Choosing the label it already has sends nothing.
    if (label !== current) void this.job.change('reference', () => this.#change(id, { label }))
  }

  async removeImage({ id }: VideoAsset) {
    if (!(await this.#isSureToRemove(copyText('حذف این عکس؟')))) return
    void this.job.change('reference', () => this.#change(id, { remove: true }))
  }

  async addVideo(rules: ReferenceVideoRules) {
    const file = await this.#chooseVideo(rules)
    if (!file) return
    // The length is measured on the device before sending, so that an unfit clip is refused
    // without an upload.
    const seconds = await this.container.read(videoDeviceProvider).duration(file)
    if (!this.job.isOpen || !this.#isFit(rules, file, seconds)) return
    const label = copyText('در حال بارگذاری ویدئو…')
    const upload = await this.job.uploads.send(file, { purpose: 'reference_video', label })
    if (!upload) return
    this.container.read(analyticsProvider).track('video_reference_added', {
      tool: this.tool.slug,
      file_mb: (file.size / 1024 / 1024).toFixed(1),
      clip_seconds: seconds?.toFixed(1) ?? '',
    })
  }

  async removeVideo({ id }: VideoAsset) {
    if (!(await this.#isSureToRemove(copyText('حذف این ویدئو؟')))) return
    // Deleting goes straight to the repository and not through `project.change`, so the project
    // has to be reloaded to show it.
    void this.job.change('reference-video', async () => {
      await this.#repository.deleteVideoAsset(id)
      await this.job.project.reload()
    })
  }

  get #images(): readonly VideoAsset[] {
    return this.job.project.state?.references ?? []
  }

  get #repository() {
    return this.container.read(videoRepositoryProvider)
  }

  async #isSureToRemove(title: string): Promise<boolean> {
    const isSure = await showConfirmSheet({
      title,
      message: copyText('اگر باز لازم شد، باید دوباره بارگذاری‌اش کنید.'),
      confirmLabel: copyText('حذف'),
      danger: true,
    })
    // The job may have closed while the sheet was up; a yes then counts as a no.
    return isSure && this.job.isOpen
  }

  #choosePhoto() {
    const { maxImageMb } = this.tool
    return choosePhoto(this.job, { title: copyText('انتخاب عکس'), name: 'video-pick', maxImageMb })
  }

  #sendImage(photo: File) {
    return this.job.uploads.send(photo, { purpose: 'reference_image', label: copyText('در حال بارگذاری عکس…') })
  }

  /**
   * Expects the ids of all the photos in their new order, as its callers build it.
   */
  #order(order: readonly string[]) {
    return this.job.project.change((project) => this.#repository.orderReferences(project, order))
  }

  #change(id: string, change: { remove: true } | { label: string }) {
    return this.job.project.change((project) => this.#repository.changeReference(project, id, change))
  }

  /**
   * Gives undefined when the user backs out, the job closes, the type is refused or the picker
   * fails; the last two also leave a notice.
   */
  async #chooseVideo({ mimeTypes }: ReferenceVideoRules): Promise<File | undefined> {
    const source = await askVideoSource(copyText('ویدئوی مرجع'), 'refvideo', ['gallery', 'files'])
    if (!source || !this.job.isOpen) return undefined
    // Old notices go only once a source has been picked, so backing out of the first question
    // leaves them in place.
    this.job.clearNotices()
    try {
      const endings = mimeTypes.flatMap((type) => extensions.get(type) ?? [])
      const [file] = await (source === 'files'
        ? pickers.files({ extensions: endings, isMultiple: false })
        : pickers.video({ isFilmedNow: false }))
      if (!file || !this.job.isOpen) return undefined
      // `Clip.MOV` gives `mov`; a name without a dot gives an empty ending.
      const [, ending = ''] = /\.([^.]*)$/.exec(file.name.toLowerCase()) ?? []
      // Only a known, wrong ending is refused. A file without one passes, as does everything when
      // the rules lead to no endings at all. The gallery picker isn't given the endings, so this
      // is where its files are checked.
      if (ending === '' || endings.length === 0 || endings.includes(ending)) return file
      this.#refuse('unsupported_type', copyText('این نوع فایل پشتیبانی نمی‌شود؛ ویدئوی MP4، MOV یا WebM انتخاب کنید.'))
    } catch {
      if (this.job.isOpen) this.#refuse('picker', copyText('انتخاب ویدئو ممکن نشد.'))
    }
    return undefined
  }

  #isFit(rules: ReferenceVideoRules, file: File, seconds: number | undefined): boolean {
    const { maxMb, minSeconds, maxTotalSeconds } = rules
    if (file.size > maxMb * 1024 * 1024) {
      const n = formatCompactDecimal(maxMb)
      const text = 'حجم هر ویدئوی مرجع حداکثر {n} مگابایت است؛ ویدئوی کوتاه‌تر یا کم‌حجم‌تری انتخاب کنید.'
      return this.#refuse('too_large', copyText(text, { n }))
    }
    // A length that couldn't be measured is no reason to refuse; the size has been checked by
    // then.
    if (seconds === undefined) return true
    if (minSeconds > seconds + nearlySeconds) {
      const n = formatCompactDecimal(minSeconds)
      return this.#refuse('trim_too_short', copyText('هر ویدئوی مرجع باید دست‌کم {n} ثانیه باشد.', { n }))
    }
    // With a total of 15, 8 seconds ready and 4 being prepared, 3 are left: a clip of 3.04 seconds
    // fits and one of 3.1 does not.
    const left = referenceSecondsLeft(rules, this.job.project.state)
    if (seconds <= left + nearlySeconds) return true
    const text = 'مجموع ویدئوهای مرجع حداکثر {max} ثانیه است؛ این ویدئو {s} ثانیه است و {left} ثانیه جا مانده.'
    // What is left can be below 0 when the clips already exceed the total; the message then says
    // 0.0.
    const room = clamp(left, 0, maxTotalSeconds).toFixed(1)
    const values = { max: formatCompactDecimal(maxTotalSeconds), s: seconds.toFixed(1), left: room }
    return this.#refuse('reference_videos_too_long', copyText(text, values))
  }

  /**
   * Returns false so that `#isFit` can report and answer in one statement.
   */
  #refuse(code: string, text: string): false {
    this.job.actions.refuse(text, code)
    return false
  }
}
