import { createHash } from 'node:crypto'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import type { Rolldown } from 'vite'

const folder = 'node_modules/.cache/transforms'

/** Keeps what a slow plugin makes of each file: the React compiler takes longer than the rest of a build together. */
export async function cacheTransforms(slow: Promise<Rolldown.Plugin>, version: string): Promise<Rolldown.Plugin> {
  const plugin = await slow
  const { transform } = plugin
  if (typeof transform !== 'object') throw new Error(`${plugin.name} has no transform to keep`)
  mkdirSync(folder, { recursive: true })

  const { handler } = transform
  transform.handler = async function (code, id, options) {
    const file = `${folder}/${hash(id)}.json`
    const source = hash(version + code)
    const kept = readKept(file)
    if (kept?.source === source) return kept.result
    const result = await handler.call(this, code, id, options)
    writeFileSync(file, JSON.stringify({ source, result }))
    return result
  }
  return plugin
}

function hash(text: string): string {
  return createHash('sha1').update(text).digest('hex')
}

/** Nothing also when another build is writing the file right now. */
function readKept(file: string) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return undefined
  }
}
