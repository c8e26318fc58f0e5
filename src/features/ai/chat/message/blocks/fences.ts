import { mdFencePattern } from './line-patterns.ts'

/** Whether a line ends the code that a fence began. */
export function closesFence(line: string, fence: string): boolean {
  const text = line.trim()
  return text.length >= fence.length && text === fence[0]!.repeat(text.length)
}

const listMarkers = /^(?:(?:[-+*]|\d{1,9}[.)])\s+)+/

/** The fence that is open after a line of a list item or quote, given the one that was open before it. */
export function fenceAfter(line: string, open: string | null): string | null {
  if (open !== null) return closesFence(line, open) ? null : open
  return mdFencePattern.exec(line.trimStart().replace(listMarkers, ''))?.[2] ?? null
}

/** Ends code that was left open in a list item or quote. */
export function closeOpenFence(text: string): string {
  const open = text.split('\n').reduce<string | null>((fence, line) => fenceAfter(line, fence), null)
  if (open === null) return text
  return text.endsWith('\n') ? text + open : `${text}\n${open}`
}

/** The text outside its code. */
export function withoutFencedCode(text: string): string {
  let fence: string | null = null
  const isProse = (line: string) => {
    const wasOpen = fence !== null
    fence = fenceAfter(line, fence)
    return !wasOpen && fence === null
  }
  return text.split('\n').filter(isProse).join('\n')
}
