import { readFileSync } from 'node:fs'

/** A killed npm tells nobody: without this, a server would live on and hold its port. */
export function endWithNpm() {
  if (!process.env.npm_lifecycle_event) return
  const started = ancestors()
  setInterval(() => ancestors() === started || process.exit(), 500).unref()
}

/** The parent is npm's shell, or npm itself. */
function ancestors() {
  try {
    const shell = readFileSync(`/proc/${process.ppid}/stat`, 'utf8')
    return `${process.ppid} ${shell.slice(shell.lastIndexOf(')')).split(' ')[2]}`
  } catch {
    return String(process.ppid)
  }
}
