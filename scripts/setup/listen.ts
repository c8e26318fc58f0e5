import type { Server } from 'node:http'

const defaultPort = 5173

/** Listens on PORT, or on the first free port from the usual one on. Gives the address. */
export async function listen(server: Server): Promise<string> {
  if (!process.env.PORT) return listenFrom(server, defaultPort)
  const port = Number(process.env.PORT)
  if (await tryPort(server, port)) return addressOf(port)
  console.error(`Port ${port} is in use. Stop what runs there, or choose another one: PORT=${port + 1}`)
  process.exit(1)
}

/** Listens on the first free port from `first` on. */
export async function listenFrom(server: Server, first: number): Promise<string> {
  let port = first
  while (!(await tryPort(server, port))) port += 1
  return addressOf(port)
}

function addressOf(port: number): string {
  return `http://localhost:${port}`
}

function tryPort(server: Server, port: number): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const failed = (error: NodeJS.ErrnoException) => (error.code === 'EADDRINUSE' ? resolve(false) : reject(error))
    server.once('error', failed)
    server.listen(port, 'localhost', () => {
      server.off('error', failed)
      resolve(true)
    })
  })
}
