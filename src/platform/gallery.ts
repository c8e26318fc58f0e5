import { fileSaver } from './save-file.ts'

/** Browsers have no gallery: there a file is downloaded. */
export type GalleryOutcome = 'saved' | 'downloaded' | 'refused'

interface Gallery {
  /** Puts a photo or video into the phone's album "Varnelo"; "refused" when the user doesn't let the application. */
  save(file: File): Promise<GalleryOutcome>
}

export const gallery: Gallery = {
  async save(file) {
    await fileSaver.save(file)
    return 'downloaded'
  },
}
