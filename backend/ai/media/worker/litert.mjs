import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import vm from 'node:vm'

const require = createRequire(import.meta.url)
const folderOf = (name) => dirname(require.resolve(name))
const program = join(folderOf('@litertjs/core'), '../wasm/')

// It knows only a browser's worker. Others may look for one too, so this is gone once it has begun.
const worker = {
  self: globalThis,
  require,
  __dirname: program,
  importScripts: (file) => vm.runInThisContext(readFileSync(file, 'utf8'), { filename: file }),
}
Object.assign(globalThis, worker)
const { error, warn } = console
console.error = console.warn = () => {} // it looks for a graphics card, and tells at length
const { loadLiteRt, loadAndCompile, Tensor } = await import('@litertjs/core')
await loadLiteRt(program)
Object.assign(console, { error, warn })
for (const name of Object.keys(worker)) delete globalThis[name]

/** Gives a function that runs a model of a package: numbers in the given shape become a list of results. */
export async function openModel(name, file, shape) {
  const model = await loadAndCompile(new Uint8Array(readFileSync(join(folderOf(name), file))), { accelerator: 'wasm' })
  return async (input) => {
    const tensor = new Tensor(input, shape)
    const results = []
    for (const output of await model.run([tensor])) {
      const read = await output.moveTo('wasm')
      results.push(read.toTypedArray().slice())
      read.delete()
    }
    tensor.delete()
    return results
  }
}
