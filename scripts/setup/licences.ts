import { existsSync, readdirSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** Writes the licences of all packages that may be in a build into one file beside it. */
export const licences: Plugin = {
  name: 'licences',
  apply: 'build',
  generateBundle() {
    this.emitFile({ type: 'asset', fileName: 'licences.txt', source: [...shippedPackages()].map(textOf).join('\n\n') })
  },
}

/** The bundler's own list lacks what only workers load. */
function shippedPackages(): Set<string> {
  const packages = new Set(Object.keys(readPackage('.').dependencies))
  // A set also gives what is added meanwhile.
  for (const name of packages) {
    for (const needed of Object.keys(readPackage(`node_modules/${name}`).dependencies ?? {})) {
      if (existsSync(`node_modules/${needed}`) && !needed.startsWith('@types/')) packages.add(needed)
    }
  }
  return packages
}

function textOf(name: string): string {
  const folder = `node_modules/${name}`
  const { version, license } = readPackage(folder)
  const files = readdirSync(folder).filter((file) => /^(?:licen[cs]e|notice|copying)/i.test(file))
  const texts = files.map((file) => readFileSync(`${folder}/${file}`, 'utf8').trim())
  return [`${name} ${version} (${license})`, ...texts].join('\n\n')
}

const readPackage = (folder: string) => JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'))
