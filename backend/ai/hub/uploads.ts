import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { NamedFile } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { documentText } from './document-text.ts'

interface Upload {
  id: string
  owner: Owner
  /** The application's idempotency key. */
  key: string
  name: string
  status: string
}

interface Recording extends Upload {
  type: string
  content: Uint8Array
}

interface ToolDocument extends Upload {
  /** All of it; what marks its headings, lists and tables is told by `documentText`. */
  text: string
  /** The same by pages. */
  pageTexts: readonly string[]
  pages: number
  failure?: string
}

const stages = [
  ['uploaded', 1],
  ['validating', 1],
  ['extracting', 2],
  ['processing', 1],
] as const

const keptHours = 24
const lettersOnPage = 1800

/** What users give AI tools to work on: documents, which take a while to be read, and recordings. */
export class ToolUploads {
  readonly #documents = new OwnedThings<ToolDocument>('این فایل پیدا نشد.')
  readonly #recordings = new OwnedThings<Recording>('این فایل صوتی پیدا نشد.')

  constructor(private readonly clock: Clock) {}

  async addDocument(owner: Owner, key: string, file: NamedFile): Promise<ToolDocument> {
    const pageTexts = await documentText(file)
    const known = this.#documents.of(owner).find((document) => document.key === key)
    if (known) return known
    const text = pageTexts?.join('\n') ?? ''
    const document = this.#documents.add({
      id: newId('doc'),
      owner,
      key,
      name: file.name,
      status: 'uploaded',
      text,
      pageTexts: pageTexts ?? [],
      // Word processors only know their pages once they have laid them out.
      pages: Math.max(pageTexts?.length ?? 1, Math.ceil(text.length / lettersOnPage)),
    })
    this.#process(document, pageTexts ? undefined : 'متنی در این فایل پیدا نشد؛ فایل دیگری بفرستید.')
    return document
  }

  findDocument(owner: Owner, id: string): ToolDocument {
    return this.#documents.find(owner, id)
  }

  /** For a tool's work: ends the call unless the document can be read now. */
  readDocument(owner: Owner, id: string): ToolDocument {
    const document = this.#documents.get(owner, id)
    if (document?.status === 'ready') return document
    fail('VALIDATION_FAILED', 422, 'این فایل دیگر در دسترس نیست؛ دوباره آن را انتخاب کنید.', {
      meta: { tool_code: 'document_expired' },
    })
  }

  documentJson({ id, name, status, pages, failure }: ToolDocument): Json {
    return {
      id,
      name,
      status,
      page_count: status === 'ready' ? pages : null,
      failure: failure ? { message: failure } : null,
    }
  }

  addRecording(owner: Owner, key: string, { name, type, content }: NamedFile): Recording {
    const known = this.#recordings.of(owner).find((recording) => recording.key === key)
    const status = content.length > 0 ? 'ready' : 'failed'
    return known ?? this.#recordings.add({ id: newId('aud'), owner, key, name, status, type, content })
  }

  findRecording(owner: Owner, id: string): Recording {
    return this.#recordings.find(owner, id)
  }

  #process(document: ToolDocument, failure: string | undefined): void {
    let seconds = 0
    for (const [status, length] of stages) {
      this.clock.after(seconds, () => (document.status = status))
      seconds += length
    }
    this.clock.after(seconds, () =>
      Object.assign(document, failure ? { status: 'failed', failure } : { status: 'ready' }),
    )
    this.clock.after(keptHours * 3600, () => (document.status = 'expired'))
  }
}
