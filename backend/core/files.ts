import { createHash } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { fail } from './answers.ts'
import type { ApiEnv } from './api.ts'
import { newId } from './ids.ts'
import { Owner } from './owner.ts'

interface PublicFile {
  content: string | Uint8Array<ArrayBuffer>
  type: string
}

export interface NamedFile {
  name: string
  type: string
  content: Uint8Array<ArrayBuffer>
}

export interface KeptFile extends NamedFile {
  id: string
  isFor: (visitor: Owner) => boolean
}

/** Answers with a file that isn't for everybody. */
export const answerFile = (c: Context, { name, type, content }: NamedFile): Response =>
  answerContent(c, content, {
    'Content-Type': type || 'application/octet-stream',
    'Content-Disposition': `attachment; filename*=UTF-8''${encodeURIComponent(name)}`,
    'Cache-Control': 'private, no-store',
    'X-Content-Type-Options': 'nosniff',
  })

/** With "Range" only the part that is asked for: otherwise nobody could jump to another place of a video. */
function answerContent(c: Context, content: PublicFile['content'], headers: Record<string, string>): Response {
  const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(c.req.header('Range') ?? '') ?? []
  const all = { ...headers, 'Accept-Ranges': 'bytes' }
  if (!first && !last) return c.body(bytes, 200, all)
  const start = first ? Number(first) : Math.max(0, bytes.length - Number(last))
  const end = first && last ? Math.min(Number(last) + 1, bytes.length) : bytes.length
  if (start >= end) return c.body(null, 416, { 'Content-Range': `bytes */${bytes.length}` })
  const range = `bytes ${start}-${end - 1}/${bytes.length}`
  return c.body(bytes.slice(start, end), 206, { ...all, 'Content-Range': range })
}

type LoadFile = () => Promise<Omit<NamedFile, 'name'>>

export class Files {
  readonly #public = new Map<string, PublicFile>()
  readonly #kept = new Map<string, KeptFile>()
  readonly #lent = new Map<string, LoadFile>()

  /** Keeps a picture or another file that anyone may fetch, and gives its address. The same content has the same one. */
  add(content: PublicFile['content'], type = 'image/svg+xml'): string {
    const name = createHash('sha1').update(content).digest('hex')
    this.#public.set(name, { content, type })
    return `/backend/files/${name}`
  }

  /** Keeps a file for its owner, or for whoever `reader` says yes to. */
  keep({ name, type, content }: NamedFile, reader: Owner | KeptFile['isFor']): KeptFile {
    const isFor = reader instanceof Owner ? (visitor: Owner) => visitor.is(reader) : reader
    const file = { id: newId('file'), name, type, content, isFor }
    this.#kept.set(file.id, file)
    return file
  }

  /** Answers with a kept file. For everyone else there is none. */
  send(c: Context<ApiEnv>, id: string): Response {
    const file = this.#kept.get(id)
    if (!file?.isFor(c.var.owner)) fail('NOT_FOUND', 404, 'این فایل پیدا نشد.')
    return answerFile(c, file)
  }

  /**
   * Gives an address for whoever was told it, as storage servers do, until `withdraw` ends it. What `load` gives is made
   * when it is first asked for.
   */
  lend(load: LoadFile): string {
    const id = newId('lent')
    let loading: ReturnType<LoadFile> | undefined
    const loadOnce: LoadFile = () => {
      loading ??= load().catch((fault) => {
        loading = undefined
        throw fault
      })
      return loading
    }
    this.#lent.set(id, loadOnce)
    return `/backend/files/lent/${id}`
  }

  withdraw(address: string): void {
    this.#lent.delete(address.split('/').at(-1)!)
  }

  readonly routes = new Hono()
    .get('/lent/:id', async (c) => {
      const load = this.#lent.get(c.req.param('id'))
      if (!load) return c.notFound()
      const { type, content } = await load()
      return answerContent(c, content, {
        'Content-Type': type,
        'Cache-Control': 'private, max-age=3600',
        'Access-Control-Allow-Origin': '*',
      })
    })
    .get('/:name', (c) => {
      const file = this.#public.get(c.req.param('name'))
      if (!file) return c.notFound()
      return answerContent(c, file.content, {
        'Content-Type': file.type,
        'Cache-Control': 'public, max-age=31536000, immutable',
        'Access-Control-Allow-Origin': '*',
      })
    })
}
