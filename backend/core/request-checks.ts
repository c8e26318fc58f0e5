import type { Socket } from 'node:net'
import type { HttpBindings } from '@hono/node-server'
import { createMiddleware } from 'hono/factory'
import { ClientFault } from './answers.ts'

const uuid = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/
const printable = /^[\x20-\x7e]+$/

const requiredHeaders: ReadonlyMap<string, RegExp> = new Map([
  ['Accept', /^application\/json$|^text\/event-stream$/],
  ['X-Request-Id', uuid],
  ['X-Client-Platform', /^android$/],
  ['X-App-Version', printable],
  ['X-App-Build', /^\d+$/],
  ['X-Device-Id', /^[0-9a-f]{32}$/],
  ['X-Device-Name', printable],
  ['X-OS-Version', printable],
])

/** Refuses what a strict server would refuse: missing headers, odd tokens, a request id used twice. */
export function checkRequest() {
  /** Each with the connection that it is being answered on, if it is. */
  const seenIds = new Map<string, Socket | undefined>()
  return createMiddleware(async (c, next) => {
    for (const [name, pattern] of requiredHeaders) {
      const value = c.req.header(name)
      if (value === undefined) throw new ClientFault(`the header ${name} is missing`)
      if (!pattern.test(value)) throw new ClientFault(`the header ${name} is "${value}"`)
    }
    // The token refresh names no language.
    if (!c.req.path.endsWith('/auth/refresh') && c.req.header('Accept-Language') !== 'fa') {
      throw new ClientFault('the header Accept-Language is not "fa"')
    }
    const authorization = c.req.header('Authorization')
    if (authorization !== undefined && !/^Bearer \w+$/.test(authorization)) {
      throw new ClientFault('the header Authorization holds no bearer token')
    }
    const id = c.req.header('X-Request-Id')!
    // A browser sends a request again by itself when the connection that it had kept open breaks.
    if (seenIds.has(id) && !seenIds.get(id)?.destroyed) throw new ClientFault('the X-Request-Id was used before')
    const socket = (c.env as Partial<HttpBindings> | undefined)?.incoming?.socket
    seenIds.set(id, socket)
    await next()
    if (!socket?.destroyed) seenIds.set(id, undefined)
  })
}
