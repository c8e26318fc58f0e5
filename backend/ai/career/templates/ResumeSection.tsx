/*
 * Draws one section of a resume, its heading and then its entries, from the parts it is given, so
 * the same code serves PDF and preview. Templates choose a Theme, pass it through fitted and hand
 * the result to ResumeSection, which gives it on to Heading and Entry. The section's key decides
 * between the short form of an entry and the full one, and an estimate of lines decides what may
 * be split between pages.
 */
import type { Parts } from './parts.ts'
import type { PrintedEntry, PrintedSection } from './printed-resume.ts'
import { brokenAddress } from './words.ts'

/**
 * Letter sizes are multiples of size, so fitted can shrink a whole section by changing two
 * numbers: 9.3 becomes about 8.93, and a gap of 11 becomes 7.7.
 */
export interface Theme {
  /** Of running text; everything else follows. */
  size: number
  ink: string
  muted: string
  accent: string
  /** Between sections. */
  gap: number
  /** How a section begins: with a line below its name, a mark before it, or its name alone. */
  heading: 'line' | 'mark' | 'plain'
  /** Dates stand below what they belong to. */
  isNarrow?: boolean
}

/** With smaller letters and gaps where it has to fit. */
export const fitted = (theme: Theme, isTight = false): Theme =>
  isTight ? { ...theme, size: theme.size * 0.96, gap: theme.gap * 0.7 } : theme

interface SectionProps {
  parts: Parts
  section: PrintedSection
  theme: Theme
}

export function ResumeSection({ parts, section, theme }: SectionProps) {
  const { Box } = parts
  const { key, heading, entries } = section
  // These entries become a single row of title and text; their detail, period, lines and link are
  // not drawn. A section that needs the full form must come with another key, as Sidebar does for
  // skills.
  const isShort = ['skills', 'languages', 'links'].includes(key)
  const gap = isShort ? 2 : theme.gap * 0.7
  // The first entry shares a box with the heading. With no entries the heading is drawn alone,
  // which Sidebar uses for its contact block.
  const [first, ...others] = entries
  const entryOf = (entry: PrintedEntry) => <Entry parts={parts} theme={theme} entry={entry} isShort={isShort} />
  return (
    <Box look={{ marginTop: theme.gap }}>
      {/* A heading stays with what it names, unless that alone fills half a page. */}
      <Box isWhole={!first || linesIn(first) < 12}>
        <Heading parts={parts} theme={theme} text={heading} />
        {first && entryOf(first)}
      </Box>
      {others.map((entry, index) => (
        <Box key={index} look={{ marginTop: gap }}>
          {entryOf(entry)}
        </Box>
      ))}
    </Box>
  )
}

/**
 * An estimate, with 80 letters to a line and each bullet as one line however long it is. Five
 * bullets and 400 letters make 5 + 5 = 10 and stay whole; with seven bullets it is 12, and a page
 * may end inside the entry.
 */
const linesIn = ({ text = '', lines = [] }: PrintedEntry) => lines.length + text.length / 80

function Heading({ parts: { Box, Words }, theme, text }: { parts: Parts; theme: Theme; text: string }) {
  const { size, accent, heading } = theme
  const words = <Words look={{ fontSize: size * 1.24, fontWeight: 700, color: accent, lineHeight: 1.5 }}>{text}</Words>
  if (heading === 'mark') {
    return (
      <Box isRow look={{ gap: 7, alignItems: 'center', marginBottom: 5 }}>
        <Box look={{ width: 3.5, height: size * 1.3, backgroundColor: accent, borderRadius: 1.5 }} />
        {words}
      </Box>
    )
  }
  // Only 'line' gets a border; 'plain' falls through to the same box without one and with less
  // space below.
  const line = heading === 'line' ? { borderBottomWidth: 0.75, borderColor: '#c8cdd6', paddingBottom: 2 } : {}
  return <Box look={{ marginBottom: heading === 'line' ? 6 : 3, ...line }}>{words}</Box>
}

interface EntryProps {
  parts: Parts
  theme: Theme
  entry: PrintedEntry
  isShort: boolean
}

function Entry({ parts: { Box, Words }, theme, entry, isShort }: EntryProps) {
  const { size, ink, muted, accent, isNarrow = false } = theme
  const { title, detail, period, text, lines = [], link } = entry
  const running = { fontSize: size, color: ink }
  // Made once and placed in one of two spots: beside the title, or below the detail if the theme
  // is narrow. An entry with an empty title shows its date only in the narrow form.
  const date = period && <Words look={{ fontSize: size * 0.92, color: muted }}>{period}</Words>
  if (isShort) {
    // The colon appears only if a text follows the title. The text's box takes the remaining
    // width, so long text wraps beside the title and not under it.
    return (
      <Box isRow isWhole look={{ gap: 4 }}>
        {title !== '' && <Words look={{ ...running, fontWeight: 700 }}>{text ? `${title}:` : title}</Words>}
        {text && (
          <Box look={{ flexGrow: 1, flexShrink: 1, flexBasis: 0 }}>
            <Words look={running}>{text}</Words>
          </Box>
        )}
      </Box>
    )
  }
  return (
    <Box isWhole={linesIn(entry) < 12}>
      {title !== '' && (
        <Box isRow look={{ gap: 12, alignItems: 'baseline' }}>
          <Box look={{ flexGrow: 1, flexShrink: 1, flexBasis: 0 }}>
            <Words look={{ fontSize: size * 1.08, fontWeight: 700, color: ink, lineHeight: 1.5 }}>{title}</Words>
          </Box>
          {!isNarrow && date}
        </Box>
      )}
      {detail && <Words look={{ fontSize: size, fontWeight: 500, color: muted }}>{detail}</Words>}
      {isNarrow && date}
      {text && <Words look={running}>{text}</Words>}
      {lines.map((line, index) => (
        <Box key={index} isRow look={{ gap: 6, marginTop: 1 }}>
          <Words look={{ fontSize: size, fontWeight: 700, color: accent }}>•</Words>
          <Box look={{ flexGrow: 1, flexShrink: 1, flexBasis: 0 }}>
            <Words look={running}>{line}</Words>
          </Box>
        </Box>
      ))}
      {link && <Words look={{ fontSize: size * 0.95, color: muted }}>{brokenAddress(link, 76)}</Words>}
    </Box>
  )
}

/** What people rarely put on a resume, in one line. */
export const personalLine = (entries: readonly PrintedEntry[]): string =>
  entries.map(({ title, text }) => `${title}: ${text}`).join('  ·  ')
