import { createHash } from 'node:crypto'
import { Hono } from 'hono'

interface StoredFile {
  content: string | Uint8Array<ArrayBuffer>
  type: string
}

/** Pictures and other files that anyone may fetch. */
export class Files {
  readonly #files = new Map<string, StoredFile>()

  /** Keeps the file and gives its address. The same content has the same address. */
  add(content: StoredFile['content'], type = 'image/svg+xml'): string {
    const name = createHash('sha1').update(content).digest('hex')
    this.#files.set(name, { content, type })
    return `/backend/files/${name}`
  }

  readonly routes = new Hono().get('/:name', (c) => {
    const file = this.#files.get(c.req.param('name'))
    if (!file) return c.notFound()
    return c.body(file.content, 200, {
      'Content-Type': file.type,
      'Cache-Control': 'public, max-age=31536000, immutable',
      'Access-Control-Allow-Origin': '*',
    })
  })
}
