import { Document, Page, renderToBuffer, StyleSheet, Text, type TextProps, View } from '@react-pdf/renderer'
import type { Deck } from '#backend/ai/learning/flashcards/decks.ts'
import { directionOf, inOrder } from '#backend/documents/document-blocks.ts'
import { fontFamily } from '#backend/documents/pdf/pdf-fonts.ts'
import { PageNumber } from '#backend/documents/pdf/pdf-page.tsx'
import {
  type PrintedCard,
  type PrintedSheet,
  type PrintedSide,
  printedCards,
  sheetsForBothSides,
  sheetsToFold,
} from './printed-deck.ts'
import type { PrintChoices } from './printed-quiz.ts'

const [ink, muted, rule, cut] = ['#1d2433', '#5d6573', '#cfd5df', '#9aa3b2']
const paper = { width: 595, height: 841 }
const [sideMargin, headHeight, footHeight, cardPadding] = [30, 52, 30, 14]
const sideWidth = (paper.width - 2 * sideMargin) / 2

// Line heights go by the font size beside them, and texts without one overlap what follows.
const styles = StyleSheet.create({
  page: { fontFamily, color: ink },
  sheet: { paddingTop: headHeight, paddingHorizontal: sideMargin },
  head: { position: 'absolute', top: 24, left: sideMargin, right: sideMargin, flexDirection: 'row-reverse' },
  deck: { flex: 1, fontSize: 11, fontWeight: 700, lineHeight: 1.5 },
  note: { fontSize: 8.5, lineHeight: 1.9, color: muted },
  row: { flexDirection: 'row-reverse' },
  side: { width: sideWidth, padding: cardPadding, justifyContent: 'center', borderColor: cut },
  list: { paddingTop: 46, paddingBottom: 56, paddingHorizontal: 46 },
  title: { fontSize: 17, fontWeight: 700, lineHeight: 1.5, marginBottom: 10 },
  item: { flexDirection: 'row-reverse', paddingVertical: 7, borderTopWidth: 0.6, borderColor: rule },
  number: { width: 26, fontSize: 9, lineHeight: 1.9, color: muted },
  front: { width: 180, paddingLeft: 14 },
  back: { flex: 1 },
  text: { fontSize: 10.5, lineHeight: 1.7 },
  explanation: { fontSize: 9, lineHeight: 1.7, color: muted },
})

/** Flashcards on paper: to cut out and fold, to print on both sides, or as a list. */
export async function drawDeck(deck: Deck, { layout, explanations }: PrintChoices): Promise<Uint8Array<ArrayBuffer>> {
  const cards = printedCards(deck, explanations)
  const rows = rowsFor(cards)
  const sheets = layout === 'duplex' ? sheetsForBothSides(cards, rows) : sheetsToFold(cards, rows)
  const file = await renderToBuffer(
    <Document title={deck.title} language="fa">
      {layout === 'list' ? (
        <List title={deck.title} cards={cards} />
      ) : (
        sheets.map((sheet, index) => (
          <Sheet key={index} title={deck.title} sheet={sheet} rows={rows} isFolded={layout !== 'duplex'} />
        ))
      )}
    </Document>,
  )
  return new Uint8Array(file)
}

interface WordsProps {
  children: string
  style: Exclude<TextProps['style'], readonly unknown[] | undefined>
  align?: 'center'
}

/** A text without Persian letters reads from left to right, and yet begins where the others do. */
function Words({ children, style, align }: WordsProps) {
  const direction = directionOf({ title: children, blocks: [] })
  return <Text style={{ direction, textAlign: align ?? 'right', ...style }}>{inOrder(children, direction)}</Text>
}

interface SheetProps {
  title: string
  sheet: PrintedSheet
  /** On a full page. */
  rows: number
  isFolded: boolean
}

function Sheet({ title, sheet, rows, isFolded }: SheetProps) {
  const height = heightOf(rows)
  return (
    <Page size="A4" style={[styles.page, styles.sheet]}>
      <View style={styles.head}>
        <Words style={styles.deck}>{title}</Words>
        <Words style={styles.note}>{sheet.note}</Words>
      </View>
      {sheet.rows.map((sides, index) => (
        <View key={index} style={styles.row}>
          {sides.map((side, column) => (
            <View
              key={column}
              style={[
                styles.side,
                {
                  height,
                  borderTopWidth: index === 0 ? 0.8 : 0,
                  borderBottomWidth: 0.8,
                  borderRightWidth: column === 0 ? 0.8 : 0,
                  borderLeftWidth: 0.8,
                  borderLeftStyle: isFolded && column === 0 ? 'dashed' : 'solid',
                },
              ]}
            >
              {side && <Side side={side} rows={rows} />}
            </View>
          ))}
        </View>
      ))}
    </Page>
  )
}

function Side({ side, rows }: { side: PrintedSide; rows: number }) {
  const { text, explanation, isFront } = side
  const size = sizeFor(side, rows) ?? smallest
  return (
    <>
      <Words align="center" style={{ fontSize: size, lineHeight: 1.7, fontWeight: isFront ? 700 : 400 }}>
        {text}
      </Words>
      {explanation && (
        <Words align="center" style={{ fontSize: size * 0.8, lineHeight: 1.7, marginTop: 4, color: muted }}>
          {explanation}
        </Words>
      )}
    </>
  )
}

const heightOf = (rows: number) => (paper.height - headHeight - footHeight) / rows
const smallest = 7
const sizes = [17, 15, 13, 11.5, 10, 9, 8, smallest]

/** The largest letters with which a side fits into its card; they are about half as wide as high. */
function sizeFor({ text, explanation }: PrintedSide, rows: number): number | undefined {
  const room = { width: sideWidth - 2 * cardPadding, height: heightOf(rows) - 2 * cardPadding }
  const heightAt = (words: string, size: number) => {
    const lines = words.split('\n').map((line) => Math.ceil((line.length * size * 0.46) / room.width) || 1)
    return lines.reduce((sum, count) => sum + count, 0) * size * 1.7
  }
  return sizes.find(
    (size) => heightAt(text, size) + (explanation ? heightAt(explanation, size * 0.8) + 4 : 0) <= room.height,
  )
}

/** Fewer on a page where a card says so much that it would be hard to read. */
const rowsFor = (cards: readonly PrintedCard[]) =>
  cards.every(({ front, back }) => [front, back].every((side) => (sizeFor(side, 5) ?? 0) > 8)) ? 5 : 3

const List = ({ title, cards }: { title: string; cards: readonly PrintedCard[] }) => (
  <Page size="A4" style={[styles.page, styles.list]}>
    <Words style={styles.title}>{title}</Words>
    {cards.map(({ front, back }, index) => (
      <View key={index} wrap={false} style={styles.item}>
        <Words style={styles.number}>{(index + 1).toLocaleString('fa')}</Words>
        <View style={styles.front}>
          <Words style={{ ...styles.text, fontWeight: 700 }}>{front.text}</Words>
        </View>
        <View style={styles.back}>
          <Words style={styles.text}>{back.text}</Words>
          {back.explanation && <Words style={styles.explanation}>{back.explanation}</Words>}
        </View>
      </View>
    ))}
    <PageNumber direction="rtl" color={muted} />
  </Page>
)
