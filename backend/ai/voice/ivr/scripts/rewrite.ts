import { inTone, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'

const endings = { formal: 'از شکیبایی شما سپاسگزاریم.', friendly: 'ممنون که با ما هستید.' }

/** Other wordings of a message, each as its lines. Only those that say it differently. */
export function rewriteScript(text: string, mode: string): string[][] {
  const lines = text.split('\n')
  const each = (change: (line: string) => string) => lines.map((line) => (line.trim() ? change(line) : line))
  const versions =
    mode === 'formal' || mode === 'friendly'
      ? [each((line) => inTone(line, mode)), [...each((line) => inTone(line, mode)), endings[mode]]]
      : [each(shortened), lines.filter((line) => line.trim()).slice(0, Math.ceil(lines.length / 2))]
  const known = new Set([text])
  return versions.filter((version) => {
    const isNew = !known.has(version.join('\n'))
    known.add(version.join('\n'))
    return isNew
  })
}
