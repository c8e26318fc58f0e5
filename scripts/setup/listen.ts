import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'

const defaultPort = 5173

/** Listens on PORT, or on the first free port from the usual one on. Gives the address. */
export async function listen(server: Server): Promise<string> {
  const { PORT } = process.env
  if (!PORT) return listenFrom(server, defaultPort)
  const port = /^\d+$/.test(PORT) ? Number(PORT) : Number.NaN
  if (!(port < 65_536)) endWith(`PORT=${PORT} is no port. Choose a number up to 65535, such as PORT=8080.`)
  if (!(await tryPort(server, port)))
    endWith(`Port ${port} is taken or not allowed. Choose another one, such as PORT=8080.`)
  return addressOf(server)
}

/** Listens on the first free port from `first` on. */
export async function listenFrom(server: Server, first: number): Promise<string> {
  let port = first
  while (!(await tryPort(server, port))) port += 1
  return addressOf(server)
}

function addressOf(server: Server): string {
  return `http://localhost:${(server.address() as AddressInfo).port}`
}

function endWith(message: string): never {
  console.error(message)
  process.exit(1)
}

/** False when another program has the port, or the system keeps it for itself. */
function tryPort(server: Server, port: number): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const failed = (error: NodeJS.ErrnoException) =>
      error.code === 'EADDRINUSE' || error.code === 'EACCES' ? resolve(false) : reject(error)
    server.once('error', failed)
    server.listen(port, 'localhost', () => {
      server.off('error', failed)
      resolve(true)
    })
  })
}
