import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'

// Installs the packages of package-lock.json when one is missing or has another version.
if (!hasAll()) install()

function install() {
  console.log('Installing packages …')
  const fresh = !existsSync('node_modules')
  const { status } = spawnSync('npm', [fresh ? 'ci' : 'install', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status !== 0) {
    console.error('The packages could not be installed. Is there a network connection?')
    process.exit(1)
  }
}

function hasAll() {
  if (!existsSync('node_modules/.package-lock.json')) return false
  const installed = readPackages('node_modules/.package-lock.json')
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  )
}

function readPackages(lockFile) {
  return JSON.parse(readFileSync(lockFile, 'utf8')).packages
}
