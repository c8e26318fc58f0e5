import { createServer } from 'node:http'
import { createServer as createVite } from 'vite'
import { createBackend } from '#backend/create-backend.ts'
import { BackendHost } from '#backend/host.ts'
import { modelOfEnvironment } from './model-of-environment.ts'

interface DevServerOptions {
  listen: (server: ReturnType<typeof createServer>) => Promise<string>
  print?: (line: string) => void
}

/** The application with live reload and the local back end, on one address. */
export async function startDevServer({ listen, print }: DevServerOptions) {
  const host = new BackendHost(createBackend, { print, ...modelOfEnvironment() })
  const server = createServer()
  const address = await listen(server)
  const vite = await createVite({
    appType: 'spa',
    // A cache for each port: two servers that share one rewrite each other's files.
    cacheDir: `node_modules/.vite/${new URL(address).port}`,
    server: { middlewareMode: true, hmr: { server }, watch: { ignored: ['**/.cache/**', '**/dist/**'] } },
    clearScreen: false,
  })
  server.on('request', (request, response) => {
    if (!host.handle(request, response)) vite.middlewares(request, response)
  })

  let reload: NodeJS.Timeout | undefined
  vite.watcher.on('all', (_event, path) => {
    if (!path.includes('/backend/') || path.endsWith('.test.ts')) return
    clearTimeout(reload)
    reload = setTimeout(reloadBackend, 300)
  })
  async function reloadBackend() {
    try {
      const module = await vite.ssrLoadModule('/backend/create-backend.ts')
      host.reload(module.createBackend as typeof createBackend)
    } catch (error) {
      print?.(`The back end keeps its old code: ${error instanceof Error ? error.message : error}`)
    }
  }

  async function close() {
    host.current.stop()
    await vite.close()
    server.closeAllConnections()
    server.close()
  }
  return { address, close }
}
