/*
 * Holds the files of the next message, uploads them as soon as they are added, and keeps them as a
 * draft for their place. A file goes from uploading to uploaded or failed, and `retry` starts it
 * over. Sending is done in two steps: `take` moves the files aside, then either `bringBack`
 * returns them or `letGo` drops them. Edits of the visible list go by attachment id, because
 * uploads end while the list may have changed.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { failureMessage } from '#core/api/failures.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import { DraftNotifier } from '#core/drafts/draft-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { hasImageName, quoted } from '#ui/attachments/attachment-rules.ts'
import { removeOne, showToast } from '#ui/overlays/toast.ts'
import { attachmentPreviewCacheProvider } from '../attachment-preview-cache.ts'
import type { AiUploadedFile } from '../records/message-records.ts'
import { uploadFiles } from '../upload-files.ts'
import { pickComposerFiles } from './pick-composer-files.ts'

/** A file for the next message. It uploads until it has a record or has failed. */
export interface ComposerAttachment {
  /**
   * Made here when the file is added, and kept through a retry. The server's id is the one in
   * `uploaded`.
   */
  readonly id: string
  readonly file: File
  readonly uploaded?: AiUploadedFile
  readonly failed: boolean
}

interface ComposerFiles {
  readonly files: readonly ComposerAttachment[]
  /** Those of the message that was sent, until the server is known to have it. */
  readonly onTheirWay: readonly ComposerAttachment[]
}

const mostAttachments = 5
const mostBytes = 20 * 1024 * 1024

export const isUploading = ({ uploaded, failed }: ComposerAttachment) => !uploaded && !failed

/** What goes out with the next message: `useNotifier(() => new ComposerAttachments(container, place))`. */
export class ComposerAttachments extends DraftNotifier<ComposerFiles> {
  constructor(container: Container, place: string) {
    super(container, { files: [], onTheirWay: [] })
    // The draft joins both lists, so a page opened before the server has confirmed the message
    // offers its files again.
    this.keepDraft(draftPlace(place), ({ files, onTheirWay }) => ({ files: [...onTheirWay, ...files] }))
  }

  protected override onOpen() {
    // Files from the draft whose upload had not ended have neither a record nor a failure. Without
    // a new upload they would stay in that state.
    const unfinished = this.state.files.filter(isUploading)
    if (unfinished.length > 0) void this.#upload(unfinished)
  }

  async openAttachmentSheet() {
    if (this.#room === 0) return sayTooMany()
    // Remembered before the picker opens: by the time it closes, the page may be gone or another
    // user signed in, and then the files are dropped.
    const isSameUser = sameSession(this.container)
    const files = await pickComposerFiles(this.#room)
    if (this.isOpen && isSameUser()) await this.addComposerFiles(files)
  }

  async addComposerFiles(files: readonly File[]) {
    // Cut to the room first and then checked for size, so a file beyond the room brings no toast
    // about its size.
    const fitting = files.slice(0, this.#room).filter(isSmallEnough)
    if (files.length > this.#room) sayTooMany()
    // What was removed before has no room to come back.
    else if (files.length === this.#room) toastQueue.hide()
    if (fitting.length === 0) return
    const added = fitting.map((file) => ({ id: newRequestId(), file, failed: false }))
    this.#change((files) => [...files, ...added])
    await this.#upload(added)
  }

  /** For a file whose upload has failed. */
  async retry(failed: ComposerAttachment) {
    // Clearing `failed` makes it count as uploading again; the id stays, so the result finds its
    // entry.
    const again = { ...failed, failed: false }
    this.#change((files) => files.map((attachment) => (attachment.id === failed.id ? again : attachment)))
    await this.#upload([again])
  }

  remove(id: string) {
    const { files } = this.state
    const removed = files.find((attachment) => attachment.id === id)
    if (!removed) return
    // The callback gets an edit of the list, also when the removal is undone. Each edit is applied
    // to the list of that moment, so files added in between are kept.
    removeOne(files, removed, (edit) => {
      this.#change(edit)
      // Its upload may have ended while it was gone.
      if (isUploading(removed) && this.state.files.includes(removed)) void this.#upload([removed])
    })
  }

  /** Hands over what goes out with a message; `bringBack` returns it if that fails. */
  take(): AiUploadedFile[] {
    const { files } = this.state
    this.update({ files: [], onTheirWay: files })
    // Files without a record give nothing to the message, yet they too were moved aside and return
    // with `bringBack`.
    return files.flatMap(({ uploaded }) => uploaded ?? [])
  }

  bringBack() {
    const { files, onTheirWay } = this.state
    // Those of the failed message go first, before what was added since.
    this.update({ files: [...onTheirWay, ...files], onTheirWay: [] })
  }

  /** The server has the message, in that conversation. */
  letGo(place: string) {
    // Emptied before the draft moves, so that only files added since the sending go along to the
    // conversation.
    if (this.state.onTheirWay.length > 0) this.update({ onTheirWay: [] })
    this.moveDraft(draftPlace(place))
  }

  get #room(): number {
    // `bringBack` can exceed the limit: four returned files and three new ones make 7, and 5 - 7 =
    // -2. A negative number would make `slice` count from the end, so it stops at 0.
    return Math.max(mostAttachments - this.state.files.length, 0)
  }

  #change(edit: (files: ComposerFiles['files']) => ComposerFiles['files']) {
    this.update({ files: edit(this.state.files) })
  }

  async #upload(added: readonly ComposerAttachment[]) {
    const isSameUser = sameSession(this.container)
    try {
      const records = await uploadFiles(
        this.container,
        added.map(({ file }) => file),
      )
      // Records that belong to an earlier user's upload are not put into the list.
      if (isSameUser()) this.#settle(added, records)
    } catch (failure) {
      // Without any records the whole batch counts as failed, which ends the uploading state
      // before the error is told or thrown on.
      this.#settle(added, [])
      if (!(failure instanceof ApiException)) throw failure
      if (this.isOpen && isSameUser()) showToast(copyText(failureMessage(failure)), 'danger')
    }
  }

  /** A file without a record has not arrived. */
  #settle(added: readonly ComposerAttachment[], records: readonly AiUploadedFile[]) {
    const previews = this.container.read(attachmentPreviewCacheProvider)
    const settled = new Map<string, ComposerAttachment>()
    for (const [index, attachment] of added.entries()) {
      // Records are matched by position: with files a, b, c and two records, c gets undefined and
      // has failed.
      const uploaded = records[index]?.id ? records[index] : undefined
      settled.set(attachment.id, { ...attachment, uploaded, failed: !uploaded })
      if (uploaded && hasImageName(attachment.file.name)) previews.add(uploaded.id, attachment.file)
    }
    // Maps the present list and not `added`: files that were removed meanwhile stay away, and
    // those added meanwhile are left as they are.
    this.#change((files) => files.map((attachment) => settled.get(attachment.id) ?? attachment))
  }
}

const draftPlace = (place: string) => `${place}/files`

const sayTooMany = () =>
  showToast(copyText('حداکثر {n} فایل را می‌توانید پیوست کنید.', { n: mostAttachments }), 'warning')

function isSmallEnough({ name, size }: File): boolean {
  if (size <= mostBytes) return true
  showToast(copyText('حجم «{name}» بیش از 20 مگابایت است.', quoted(name)), 'warning')
  return false
}
