import { phone } from './phone.ts'
import { encodedPath } from './phone-files.ts'

/** Something that the user shares to the application from another one. */
export interface SharedItem {
  readonly kind: 'image' | 'video' | 'text' | 'file' | 'url'
  /** The text itself, or the path of the file. */
  readonly value: string
  readonly mediaType?: string
}

export interface SharedItems {
  /** What started the application; none when it was started otherwise. */
  readInitial(): Promise<SharedItem[]>
  /** Has the phone forget what started the application, or it would be delivered again. */
  forgetInitial(): Promise<void>
  /** Calls back for everything shared later. */
  listen(listener: (items: SharedItem[]) => void): () => void
}

/** Browsers share nothing to a page. The phone keeps what started the application until somebody listens. */
export const sharedItems: SharedItems = {
  readInitial: async () => [],
  forgetInitial: async () => {},
  listen(listener) {
    const items = phone?.Files.addListener('shared', ({ text = '', path, type }) =>
      listener([path ? { kind: 'file', value: path, mediaType: type } : { kind: 'text', value: text }]),
    )
    return () => items?.remove()
  },
}

interface SharedFiles {
  /** Reads a shared file. Fails when it is gone. */
  open(file: { readonly name: string; readonly path: string }): Promise<File>
}

export const sharedFiles: SharedFiles = {
  async open({ name, path }) {
    const answer = await fetch(phone ? `/_capacitor_file_${encodedPath(path)}` : path)
    if (!answer.ok) throw new Error(`The shared file answers ${answer.status}`)
    const content = await answer.blob()
    return new File([content], name, { type: content.type })
  },
}
