import { createServer, type Server } from 'node:http'
import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import type { BackendHost } from '#backend/host.ts'

/** Until the application is built; it looks again by itself. */
const buildingPage = `<!doctype html><html lang="fa" dir="rtl"><meta charset="utf-8"><meta name="color-scheme" content="light dark">
<meta name="viewport" content="width=device-width"><meta http-equiv="refresh" content="2"><title>وارنلو</title>
<body style="font-family:sans-serif;text-align:center;padding-top:40vh">وارنلو در حال آماده شدن است…`

/** A server, not listening yet, for the built application and its back end. */
export function serveBuilt(folder: string, host: BackendHost): Server {
  const files = new Hono()
  files.use('/assets/*', async (c, next) => {
    await next()
    if (c.res.ok) c.header('Cache-Control', 'public, max-age=31536000, immutable')
  })
  files.use(serveStatic({ root: folder }))
  // Every other address is a page of the application; a missing file stays missing.
  files.get('*', async (c, next) => (/\.\w+$/.test(c.req.path) ? c.notFound() : next()))
  files.get('*', serveStatic({ root: folder, path: 'index.html' }))
  files.get('*', (c) => c.html(buildingPage, 503))

  const listener = getRequestListener(files.fetch)
  return createServer((request, response) => {
    if (!host.handle(request, response)) void listener(request, response)
  })
}
