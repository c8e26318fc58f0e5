interface TextRun {
  readonly text: string
  /** Where a tap on the run leads; absent on plain text. */
  readonly address?: string
}

const addressEnd = '(?:[/?#][^\\s<>"«»]*)?'
const topLevelDomains =
  'com|ir|app|net|org|io|me|co|info|dev|xyz|shop|store|link|ai|gg|tv|to|ly|tc|biz|online|site|top|cc|us|uk|de|eu|pro|cloud|live|news|tech|space|website|page|blog'

const linkPattern = new RegExp(
  [
    'https?://[^\\s<>"«»/]+[^\\s<>"«»]*',
    `www\\.[a-z0-9][a-z0-9-]*(?:\\.[a-z0-9-]+)+${addressEnd}`,
    `(?<![a-z0-9_@./-])(?:[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?\\.)+(?:${topLevelDomains})(?![a-z0-9_-])${addressEnd}`,
  ].join('|'),
  'gi',
)

/** Cuts a text into plain runs and web addresses, also those written without "https://". */
export function splitLinks(text: string): TextRun[] {
  const runs: TextRun[] = []
  let from = 0
  for (const { 0: match, index } of text.matchAll(linkPattern)) {
    const link = trimLinkPunctuation(match)
    if (!link) continue
    if (index > from) runs.push({ text: text.slice(from, index) })
    runs.push({ text: link, address: /^https?:\/\//i.test(link) ? link : `https://${link}` })
    from = index + link.length
  }
  if (from < text.length) runs.push({ text: text.slice(from) })
  return runs
}

/** An address ends before the punctuation of its sentence, but keeps a parenthesis that it opened itself. */
function trimLinkPunctuation(text: string): string {
  let link = text
  while (/[.,;:!?،؛…'")\]}»]$/.test(link)) {
    if (link.endsWith(')') && link.split('(').length >= link.split(')').length) break
    link = link.slice(0, -1)
  }
  return link
}
