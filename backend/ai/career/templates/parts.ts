import type { ReactNode } from 'react'

/** What both a PDF and a browser understand. Lengths are points. */
export interface Look {
  width?: number
  height?: number
  minHeight?: number
  flexGrow?: number
  flexShrink?: number
  flexBasis?: number
  gap?: number
  rowGap?: number
  columnGap?: number
  padding?: number
  paddingTop?: number
  paddingBottom?: number
  paddingHorizontal?: number
  paddingVertical?: number
  marginTop?: number
  marginBottom?: number
  backgroundColor?: string
  borderRadius?: number
  borderTopWidth?: number
  borderBottomWidth?: number
  borderColor?: string
  flexWrap?: 'wrap'
  justifyContent?: 'center'
  alignItems?: 'center' | 'flex-start' | 'flex-end' | 'baseline'
}

interface LetterLook extends Look {
  fontSize: number
  fontWeight?: 400 | 500 | 700
  lineHeight?: number
  color?: string
  align?: 'start' | 'center' | 'end'
}

interface BoxProps {
  look?: Look
  /** Side by side, in reading direction. */
  isRow?: boolean
  /** Never parted by the end of a page. */
  isWhole?: boolean
  children?: ReactNode
}

interface PageProps {
  look: Look
  /** Where lines end, which is also where the page's number stands. */
  margin: number
  /** Fills this column on every page, behind the text. */
  column?: { width: number; color: string }
  children: ReactNode
}

/** What templates are made of, so that each is written once and drawn twice: as a PDF and as its preview. */
export interface Parts {
  Page: (props: PageProps) => ReactNode
  Box: (props: BoxProps) => ReactNode
  Words: (props: { look: LetterLook; children: string }) => ReactNode
  /** Round. */
  Photo: (props: { content: Uint8Array; size: number }) => ReactNode
}

export const pageWidth = 595
export const pageHeight = 842

export const defaultLineHeight = 1.52
