// Runs one of the tools beside it: `node scripts/run.mjs start`. Plain JavaScript without packages, so that it works
// on a fresh clone: it installs what is missing first.
import { endWithNpm } from './setup/end-with-npm.mjs'

const [major, minor] = process.versions.node.split('.').map(Number)
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Varnelo needs Node 20.19 or newer; this is ${process.version}.`)
  process.exit(1)
}

const [name] = process.argv.splice(2, 1)
endWithNpm()
await import('./setup/install-packages.mjs')
const { register } = await import('tsx/esm/api')
register()
await import(`./${name}.ts`)
