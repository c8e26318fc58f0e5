import { clipboard } from './clipboard.ts'
import { withoutDirectionMarks } from './direction-marks.ts'
import { type PhonePlugins, phone } from './phone.ts'
import { encodedPath, handOver } from './phone-files.ts'
import { fileSaver } from './save-file.ts'

interface SharedContent {
  /** Goes along with the content where the receiving application has a place for it, such as a subject. */
  title?: string
  text?: string
  file?: File
}

/** A dismissed share sheet is no failure. Without a share sheet a file is saved and a text copied. */
export type ShareOutcome = 'shared' | 'dismissed' | 'saved' | 'copied'

interface ShareSheet {
  share(content: SharedContent): Promise<ShareOutcome>
}

export const shareSheet: ShareSheet = {
  async share({ title, text, file }) {
    const content: ShareData = {
      ...(title && { title: withoutDirectionMarks(title) }),
      ...(text && { text: withoutDirectionMarks(text) }),
      ...(file && { files: [file] }),
    }
    if (phone) return shareFromPhone(phone, content)
    if (navigator.canShare?.(content)) {
      try {
        await navigator.share(content)
        return 'shared'
      } catch (error) {
        if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed'
        // Refused, mostly because a download took longer than the browser remembers the press.
      }
    }
    if (file) {
      await fileSaver.save(file)
      return 'saved'
    }
    await clipboard.write(text ?? '')
    return 'copied'
  },
}

async function shareFromPhone(plugins: PhonePlugins, { title, text, files }: ShareData): Promise<ShareOutcome> {
  const paths = await Promise.all((files ?? []).map((file) => handOver(plugins, file)))
  const addresses = paths.map((path) => `file://${encodedPath(path)}`)
  // Without a heading of ours an older phone's sheet has an English one.
  const sharing = plugins.Share.share({ title, text, files: addresses, dialogTitle: title ?? '' })
  // It fails when the user closes it.
  return sharing.then(
    () => 'shared',
    () => 'dismissed',
  )
}
