import { mkdirSync, rmSync } from 'node:fs'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { createBackend } from '#backend/create-backend.ts'
import { BackendHost } from '#backend/host.ts'
import { buildApplication } from './setup/build-application.ts'
import { listen } from './setup/listen.ts'
import { modelOfEnvironment } from './setup/model-of-environment.ts'
import { serveBuilt } from './setup/serve-built.ts'

const folder = 'dist'
mkdirSync(folder, { recursive: true })

// The port first: nobody should wait for a build to learn that it is taken, or lose the files of a server that runs.
const host = new BackendHost(createBackend, { print: (line) => console.log(line), ...modelOfEnvironment() })
const address = await listen(serveBuilt(folder, host))
console.log('Building …')
rmSync(folder, { recursive: true, force: true })
if (!(await buildApplication(folder))) process.exit(1)

console.log(`
Varnelo runs at ${address}
Sign in with any mobile number, such as ${sampleMobile} (an account with orders and money). The one-time code appears here.
`)
