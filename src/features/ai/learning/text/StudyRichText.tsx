import type { ReactNode } from 'react'
import { FormulaView } from '#ui/text/FormulaView.tsx'
import { protectLtrSegments, segmentMarkerPattern } from '#ui/text/protect-ltr-segments.ts'
import { stripMarkupForDirection } from '#ui/text/strip-markup-for-direction.ts'
import { Text, type TextProps } from '#ui/text/Text.tsx'
import { readingDirection } from '#ui/text/text-direction.ts'
import styles from './StudyRichText.module.css'
import { wrapFormulas } from './wrap-formulas.ts'

interface StudyRichTextProps extends Omit<TextProps, 'as' | 'children' | 'dir'> {
  text: string
  /** By default as its letters read. */
  dir?: 'rtl' | 'ltr'
}

/** The text of a question, a solution or a card. What stands between two dollars of a line is a formula. */
export function StudyRichText({ text, dir, ...look }: StudyRichTextProps) {
  const direction = dir ?? directionOf(text)
  return (
    <Text as="div" dir={direction} align="start" {...look}>
      {drawPieces(text, direction)}
    </Text>
  )
}

/** A formula that nobody has marked stands at the side where a marked one does. */
const directionOf = (text: string) => (/\p{L}{2}/u.test(text) ? readingDirection(stripMarkupForDirection(text)) : 'rtl')

function drawPieces(text: string, direction: 'rtl' | 'ltr'): ReactNode[] {
  const { text: marked, segments } = protectLtrSegments(text, { permissive: true })
  // Every second piece is the number of a formula.
  return marked.split(segmentMarkerPattern).map((piece, index) => {
    if (index % 2 === 0) return direction === 'rtl' ? wrapFormulas(piece) : piece
    const { content, display } = segments[Number(piece)]!
    return (
      <span key={index} className={display ? styles.display : styles.formula}>
        <FormulaView tex={content} display={display} />
      </span>
    )
  })
}
