import type { IncomingMessage, ServerResponse } from 'node:http'
import { getRequestListener, type HttpBindings } from '@hono/node-server'
import type { BackendOptions, createBackend, LocalBackend } from './create-backend.ts'

/** Keeps one back end behind a Node server, and puts a new one in its place on demand. */
export class BackendHost {
  current: LocalBackend
  readonly #options: BackendOptions
  readonly #listener = getRequestListener((request, env) => this.current.fetch(request, env as HttpBindings))

  constructor(
    private create: typeof createBackend,
    options: BackendOptions = {},
  ) {
    this.#options = { ...options, onReset: () => this.reset() }
    this.current = create(this.#options)
  }

  /** True when the request was the back end's. */
  handle(request: IncomingMessage, response: ServerResponse): boolean {
    if (!/^\/(api\/v1|backend)\//.test(request.url ?? '')) return false
    void this.#listener(request, response)
    return true
  }

  /** Everything afresh. */
  reset(): void {
    this.current.stop()
    this.current = this.create(this.#options)
  }

  /** Afresh with changed code; whoever is signed in stays so. */
  reload(create: typeof createBackend): void {
    const earlier = this.current
    this.create = create
    this.current = create({ ...this.#options, earlier })
    earlier.stop()
  }
}
