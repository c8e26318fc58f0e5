/*
 * Draws a document's title and blocks as an A4 PDF. `drawDocument` settles the direction of the
 * whole, `Block` picks the drawing for each block and may replace that direction, and every piece
 * of text, down to list marks and table cells, ends in `Line`. There the spans get their order
 * marks, weight and links, so a change to how text reads belongs in that one place.
 */
import { Document, Link, Page, renderToBuffer, StyleSheet, Text, type TextProps, View } from '@react-pdf/renderer'

import {
  addressOf,
  type Direction,
  type DocumentBlock,
  type DocumentContent,
  directionOf,
  inOrder,
  type RichText,
  spansOf,
} from '#backend/documents/document-blocks.ts'
import { fontFamily } from './pdf-fonts.ts'
import { PageNumber, rowIn } from './pdf-page.tsx'

const [ink, textColor] = ['#1f2a44', '#20242c']

// A text without a line height overlaps what follows, and line heights go by the font size beside them.
const styles = StyleSheet.create({
  page: { paddingVertical: 56, paddingHorizontal: 62, fontFamily, fontSize: 10.5, color: textColor },
  title: { fontSize: 19, fontWeight: 700, lineHeight: 1.5, color: ink, marginBottom: 10 },
  heading1: { fontSize: 14.5, fontWeight: 700, lineHeight: 1.5, color: ink, marginTop: 14, marginBottom: 4 },
  heading2: { fontSize: 12.5, fontWeight: 700, lineHeight: 1.5, color: ink, marginTop: 11, marginBottom: 3 },
  heading3: { fontSize: 11, fontWeight: 700, lineHeight: 1.5, color: ink, marginTop: 8, marginBottom: 2 },
  paragraph: { fontSize: 10.5, lineHeight: 1.7, marginBottom: 7 },
  item: { fontSize: 10.5, lineHeight: 1.7, marginBottom: 3, flex: 1 },
  mark: { fontSize: 10.5, lineHeight: 1.7, width: 18 },
  table: { borderTopWidth: 0.5, borderLeftWidth: 0.5, borderColor: '#c9cfdb', marginTop: 4, marginBottom: 12 },
  cell: { flex: 1, padding: 5, borderBottomWidth: 0.5, borderRightWidth: 0.5, borderColor: '#c9cfdb' },
  cellText: { fontSize: 9.5, lineHeight: 1.5 },
  link: { color: '#1d5fd1', textDecoration: 'underline' },
})

/**
 * Both are needed: `direction` orders the words within a line, `textAlign` says at which edge the
 * line begins.
 */
const textIn = (direction: Direction) => ({ direction, textAlign: direction === 'rtl' ? 'right' : 'left' }) as const

export async function drawDocument(document: DocumentContent): Promise<Uint8Array<ArrayBuffer>> {
  const direction = directionOf(document)
  const file = await renderToBuffer(
    <Document title={document.title} language={direction === 'rtl' ? 'fa' : 'en'}>
      <Page size="A4" style={styles.page}>
        <Line text={document.title} style={styles.title} direction={direction} />
        {document.blocks.map((block, index) => (
          <Block key={index} block={block} outer={direction} />
        ))}
        <PageNumber direction={direction} color={textColor} />
      </Page>
    </Document>,
  )
  // Copies the bytes out of Node's `Buffer` into an array with memory of its own.
  return new Uint8Array(file)
}

/**
 * Tells the kinds of block apart by the member they have; what is left at the end must be a list.
 */
function Block({ block, outer }: { block: DocumentBlock; outer: Direction }) {
  // Has to come before `direction` is read, which this kind of block lacks.
  if ('newPage' in block) return <View break />
  // A block's own direction wins, so a left-to-right paragraph can stand in a Persian document.
  const { direction = outer } = block
  if ('heading' in block) {
    return <Line text={block.heading} style={styles[`heading${block.level ?? 1}`]} direction={direction} isHeading />
  }
  if ('paragraph' in block) return <Line text={block.paragraph} style={styles.paragraph} direction={direction} />
  if ('table' in block) return <Table rows={block.table} direction={direction} />
  // Each item is a row of a narrow mark and a text that takes the remaining width, so wrapped
  // lines stay clear of the mark. The first number is "۱." from right to left and "1." otherwise.
  return block.list.map((item, index) => (
    <View key={index} style={rowIn(direction)}>
      <Line
        text={block.numbered ? `${(index + 1).toLocaleString(direction === 'rtl' ? 'fa' : 'en')}.` : '•'}
        style={styles.mark}
        direction={direction}
      />
      <Line text={item} style={styles.item} direction={direction} />
    </View>
  ))
}

/**
 * The table draws its top and left border and each cell its bottom and right one, so neighbours
 * share a single line. A row never splits across two pages.
 */
function Table({ rows, direction }: { rows: readonly (readonly RichText[])[]; direction: Direction }) {
  // As many columns as the longest row has: beside a row of three, a row of two gets an empty
  // third cell and the grid stays whole. Without rows the maximum is -Infinity, which `Array.from`
  // takes as no columns.
  const columns = Array.from({ length: Math.max(...rows.map((row) => row.length)) }, (_, index) => index)
  return (
    <View style={styles.table}>
      {rows.map((row, index) => (
        <View key={index} wrap={false} style={[rowIn(direction), index === 0 ? { backgroundColor: '#eef1f7' } : {}]}>
          {columns.map((column) => (
            <View key={column} style={styles.cell}>
              <Line
                text={row[column] ?? ''}
                style={[styles.cellText, index === 0 ? { fontWeight: 700 } : {}]}
                direction={direction}
              />
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

interface LineProps {
  text: RichText
  style: Exclude<TextProps['style'], undefined>
  direction: Direction
  /** Stays on the page of what follows it. */
  isHeading?: boolean
}

/**
 * `style` may be one style or a list of them, as table cells pass it, hence the `flat`. A heading
 * asks for 40 points of what follows on its page, or it moves on to the next.
 */
function Line({ text, style, direction, isHeading = false }: LineProps) {
  return (
    <Text style={[style, textIn(direction)].flat()} minPresenceAhead={isHeading ? 40 : undefined}>
      {spansOf(text).map((span, index) => {
        // In a right-to-left line "C++ را" gets a left-to-right mark after the pluses, which would
        // otherwise jump to the other side of the C.
        const letters = inOrder(span.text, direction)
        const address = addressOf(span)
        // An address that can't be parsed counts as none: its text is still drawn, only without a
        // link.
        if (!address && !span.bold) return letters
        const look = { direction, ...(span.bold && { fontWeight: 700 as const }) }
        if (!address) {
          return (
            <Text key={index} style={look}>
              {letters}
            </Text>
          )
        }
        // The link's colour and underline are added to `look`, so a bold link stays bold.
        return (
          <Link key={index} src={address} style={{ ...look, ...styles.link }}>
            {letters}
          </Link>
        )
      })}
    </Text>
  )
}
