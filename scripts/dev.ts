import { startDevServer } from './setup/dev-server.ts'
import { listen } from './setup/listen.ts'

const { address } = await startDevServer({ listen, print: (line) => console.log(line) })
console.log(`Varnelo with live reload: ${address}`)
