import { ApiException } from '#core/api/api-exception.ts'
import { failureMessage } from '#core/api/failures.ts'
import { sessionCounterProvider } from '#core/api/providers.ts'
import { newRequestId } from '#core/api/request-id.ts'
import { sameSession } from '#core/api/session/same-session.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { LastTaken } from '#features/ai/hub/input/last-taken.ts'
import { hasImageName, quoted } from '#ui/attachments/attachment-rules.ts'
import { removeOne, showToast } from '#ui/overlays/toast.ts'
import { attachmentPreviewCacheProvider } from '../attachment-preview-cache.ts'
import type { AiUploadedFile } from '../records/message-records.ts'
import { uploadFiles } from '../upload-files.ts'
import { pickComposerFiles } from './pick-composer-files.ts'

/** A file for the next message. It uploads until it has a record or has failed. */
export interface ComposerAttachment {
  readonly id: string
  readonly file: File
  readonly uploaded?: AiUploadedFile
  readonly failed: boolean
}

const mostAttachments = 5
const mostBytes = 20 * 1024 * 1024

export const isUploading = ({ uploaded, failed }: ComposerAttachment) => !uploaded && !failed

/** What goes out with the next message: `useNotifier(() => new ComposerAttachments(container))`. */
export class ComposerAttachments extends Notifier<readonly ComposerAttachment[]> {
  #sent: readonly ComposerAttachment[] = []
  /** All that the server has not got with a message: a photo that was just taken lies nowhere else. */
  #taken: LastTaken<readonly ComposerAttachment[]>
  #leaveSession = () => {}

  constructor(
    private readonly container: Container,
    private place: string,
  ) {
    super([])
    this.#taken = new LastTaken(container, place)
    this.subscribe(() => this.#keep())
  }

  protected override onOpen() {
    this.#takeBack()
    this.#leaveSession = this.container.listen(sessionCounterProvider, () => {
      this.#taken = new LastTaken(this.container, this.place)
      this.#takeBack()
    })
  }

  protected override onClose() {
    this.#leaveSession()
  }

  async openAttachmentSheet() {
    if (this.#room === 0) return sayTooMany()
    const isSameUser = sameSession(this.container)
    const files = await pickComposerFiles(this.#room)
    if (this.isOpen && isSameUser()) await this.addComposerFiles(files)
  }

  async addComposerFiles(files: readonly File[]) {
    const fitting = files.slice(0, this.#room).filter(isSmallEnough)
    if (files.length > this.#room) sayTooMany()
    if (fitting.length === 0) return
    const added = fitting.map((file) => ({ id: newRequestId(), file, failed: false }))
    this.state = [...this.state, ...added]
    await this.#upload(added)
  }

  /** For a file whose upload has failed. */
  async retry(failed: ComposerAttachment) {
    const again = { ...failed, failed: false }
    this.state = this.state.map((attachment) => (attachment.id === failed.id ? again : attachment))
    await this.#upload([again])
  }

  remove(id: string) {
    const removed = this.state.find((attachment) => attachment.id === id)
    if (!removed) return
    removeOne(this.state, removed, (edit) => {
      this.state = edit(this.state)
      // Its upload may have ended while it was gone.
      if (isUploading(removed) && this.state.includes(removed)) void this.#upload([removed])
    })
  }

  /** Hands over what goes out with a message; `bringBack` returns it if that fails. */
  take(): AiUploadedFile[] {
    this.#sent = this.state
    this.state = []
    return this.#sent.flatMap(({ uploaded }) => uploaded ?? [])
  }

  bringBack() {
    const sent = this.#sent
    this.#sent = []
    this.state = [...sent, ...this.state]
  }

  /** The server has the message, in that conversation. */
  letGo(place: string) {
    if (this.#sent.length === 0 && place === this.place) return
    this.#sent = []
    this.#taken.forget()
    this.place = place
    this.#taken = new LastTaken(this.container, place)
    this.#keep()
  }

  get #room(): number {
    return Math.max(mostAttachments - this.state.length, 0)
  }

  #keep() {
    const all = [...this.#sent, ...this.state]
    if (all.length > 0) this.#taken.keep(all)
    else this.#taken.forget()
  }

  #takeBack() {
    const { value: taken = [] } = this.#taken
    this.#sent = []
    this.state = taken
    const unfinished = taken.filter(isUploading)
    if (unfinished.length > 0) void this.#upload(unfinished)
  }

  async #upload(added: readonly ComposerAttachment[]) {
    const isSameUser = sameSession(this.container)
    try {
      const records = await uploadFiles(
        this.container,
        added.map(({ file }) => file),
      )
      if (isSameUser()) this.#settle(added, records)
    } catch (failure) {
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
      const uploaded = records[index]?.id ? records[index] : undefined
      settled.set(attachment.id, { ...attachment, uploaded, failed: !uploaded })
      if (uploaded && hasImageName(attachment.file.name)) previews.add(uploaded.id, attachment.file)
    }
    this.state = this.state.map((attachment) => settled.get(attachment.id) ?? attachment)
  }
}

const sayTooMany = () =>
  showToast(copyText('حداکثر {n} فایل را می‌توانید پیوست کنید.', { n: mostAttachments }), 'warning')

function isSmallEnough({ name, size }: File): boolean {
  if (size <= mostBytes) return true
  showToast(copyText('حجم «{name}» بیش از 20 مگابایت است.', quoted(name)), 'warning')
  return false
}
