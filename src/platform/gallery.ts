import { phone } from './phone.ts'
import { handOver } from './phone-files.ts'
import { fileSaver } from './save-file.ts'

/** Browsers have no gallery: there a file is downloaded. */
type GalleryOutcome = 'saved' | 'downloaded' | 'refused'

interface Gallery {
  /** Puts a photo or video into the phone's album "Varnelo"; "refused" when the user doesn't let the application. */
  save(file: File): Promise<GalleryOutcome>
}

export const gallery: Gallery = {
  async save(file) {
    if (phone) {
      const { isSaved } = await phone.Saving.keep({ path: await handOver(phone, file), type: file.type })
      return isSaved ? 'saved' : 'refused'
    }
    await fileSaver.save(file)
    return 'downloaded'
  },
}
