import { protectLtrSegments, segmentMarkerPattern } from './protect-ltr-segments.ts'

/** Leaves of a Markdown text the words that a reader sees, from which its direction is decided. */
export function stripMarkupForDirection(text: string): string {
  const words = text
    .replace(/!\[[^\]]*\]\([^)]*\)/g, ' ')
    .replace(/`[^`\n]*`/g, ' ')
    .replace(/\]\([^)\s]*(?:\s+"[^"]*")?\)/g, ']')
    .replace(/<[^>\n]+>/g, ' ')
    .replace(/^\s{0,3}(?:>\s?)*(?:#{1,6}\s+|[-+*]\s+(?:\[[ xX]\]\s+)?|\d{1,9}[.)]\s+)?/gm, '')
  return protectLtrSegments(words).text.replace(segmentMarkerPattern, ' ')
}
