import { documentText } from '#backend/ai/hub/document-text.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Files, NamedFile } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'

export interface ChatFile extends NamedFile {
  id: string
  owner: Owner
  address: string
  /** What it says, where that can be read. */
  text?: string
}

const allowedTypes = ['image/jpeg', 'image/png', 'image/webp', 'application/pdf', 'text/plain']
const largestFile = 20 * 1024 * 1024

/** What users add to their messages or give AI tools to look at, and pictures that replies have made. */
export class ChatFiles {
  readonly #files = new OwnedThings<ChatFile>('این فایل پیدا نشد.')

  constructor(private readonly store: Files) {}

  async upload(owner: Owner, file: NamedFile): Promise<ChatFile> {
    if (!allowedTypes.includes(file.type)) fail('VALIDATION_FAILED', 422, 'این نوع فایل پشتیبانی نمی‌شود.')
    if (file.content.length > largestFile) fail('VALIDATION_FAILED', 422, 'حجم فایل بیش از 20 مگابایت است.')
    return this.add(owner, file, await textOf(file))
  }

  add(owner: Owner, { name, type, content }: NamedFile, text?: string): ChatFile {
    const address = this.store.add(content, type)
    return this.#files.add({ id: newId('file'), owner, name, type, content, address, text })
  }

  find(owner: Owner, id: string): ChatFile {
    return this.#files.find(owner, id)
  }

  /** Each time another one, as signed addresses are. */
  addressOf(file: ChatFile): string {
    return `${file.address}?signature=${newId()}`
  }
}

/** By its type: phones send files whose names don't tell. */
async function textOf({ type, content }: NamedFile): Promise<string | undefined> {
  if (type.startsWith('image/')) return undefined
  const pages = await documentText({ name: type === 'application/pdf' ? 'file.pdf' : 'file.txt', type, content })
  return pages?.join('\n')
}

export const fileJson = ({ id, name, type, content }: ChatFile): Json => ({
  id,
  name,
  kind: type.startsWith('image/') ? 'image' : 'document',
  mime_type: type,
  size_bytes: content.length,
  status: 'ready',
})
