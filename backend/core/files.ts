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
  c.body(content, 200, {
    'Content-Type': type || 'application/octet-stream',
    'Content-Disposition': `attachment; filename*=UTF-8''${encodeURIComponent(name)}`,
    'Cache-Control': 'private, no-store',
    'X-Content-Type-Options': 'nosniff',
  })

export class Files {
  readonly #public = new Map<string, PublicFile>()
  readonly #kept = new Map<string, KeptFile>()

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

  readonly routes = new Hono().get('/:name', (c) => {
    const file = this.#public.get(c.req.param('name'))
    if (!file) return c.notFound()
    return c.body(file.content, 200, {
      'Content-Type': file.type,
      'Cache-Control': 'public, max-age=31536000, immutable',
      'Access-Control-Allow-Origin': '*',
    })
  })
}
