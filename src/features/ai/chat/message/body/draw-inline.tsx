/*
 * Draws the inline tokens of `marked`: words, emphasis, links, pictures and formulas. Formulas
 * arrive as numbered markers within the text. drawText typesets them in running words, while
 * withFormulaSources turns them back into source where only a string fits, such as code, addresses
 * and labels.
 */
import type { MarkedToken, Token } from 'marked'
import { Fragment, type ReactNode } from 'react'
import { FormulaView } from '#ui/text/FormulaView.tsx'
import { segmentMarkerPattern } from '#ui/text/protect-ltr-segments.ts'
import { ImageLinkChip } from './ImageLinkChip.tsx'
import { isolatePersian } from './isolate-persian.tsx'
import { MessageLink } from './MessageLink.tsx'
import styles from './markdown.module.css'
import type { ParsedMarkdown } from './parse-markdown.ts'
import { readableText } from './readable-text.ts'

type Formulas = ParsedMarkdown['formulas']

/** Draws the words of a paragraph, heading, item or cell. */
export function drawInline(tokens: readonly Token[] | undefined, formulas: Formulas): ReactNode {
  return tokens?.map((token, index) => <Fragment key={index}>{drawToken(token as MarkedToken, formulas)}</Fragment>)
}

function drawToken(token: MarkedToken, formulas: Formulas): ReactNode {
  switch (token.type) {
    case 'text':
      // Text in a list item can hold tokens of its own, which must be drawn one by one or their
      // emphasis and links would show as marks.
      return 'tokens' in token && token.tokens
        ? drawInline(token.tokens, formulas)
        : drawText(readableText(token.text), formulas)
    case 'escape':
      return token.text
    case 'strong':
      return <strong>{drawInline(token.tokens, formulas)}</strong>
    case 'em':
      return <em>{drawInline(token.tokens, formulas)}</em>
    case 'del':
      return <del>{drawInline(token.tokens, formulas)}</del>
    case 'codespan':
      return (
        <code dir="ltr" className={styles.inlineCode}>
          {isolatePersian(withFormulaSources(token.text, formulas))}
        </code>
      )
    case 'br':
      return <br />
    case 'link':
      return (
        <MessageLink address={withFormulaSources(token.href, formulas)}>
          {drawInline(token.tokens, formulas)}
        </MessageLink>
      )
    case 'image':
      return (
        <ImageLinkChip
          link={withFormulaSources(token.href, formulas)}
          label={withFormulaSources(token.text, formulas)}
        />
      )
    case 'checkbox':
      // `readOnly` tells React that a checked box without a change handler is intended.
      return <input type="checkbox" checked={token.checked} readOnly tabIndex={-1} className={styles.checkbox} />
    case 'html':
      // The only tag that assistants need: a new line in a table's cell.
      return /^<br\s*\/?>$/i.test(token.text) ? <br /> : withFormulaSources(token.text, formulas)
    default:
      // A kind not listed above shows as it was written instead of vanishing.
      return withFormulaSources(token.raw, formulas)
  }
}

function drawText(text: string, formulas: Formulas): ReactNode {
  // Most text has no marker and can skip the splitting.
  if (!text.includes('\ue000')) return text
  // Every second part is the number between two markers.
  return text.split(segmentMarkerPattern).map((part, index) => {
    // The pattern captures the number, and `split` keeps captures at odd places: words, marker 0,
    // words give three parts, of which part 1 is `0` and leads to `formulas[0]`.
    const formula = index % 2 === 1 ? formulas[Number(part)] : undefined
    return formula ? <FormulaView key={index} tex={formula.content} display={formula.display} /> : part
  })
}

/** Where nothing is typeset, formulas stand as they were written. */
export function withFormulaSources(text: string, formulas: Formulas): string {
  // The replacement must be a function: in a replacement string `$$` would shrink to `$`, and
  // other dollar pairs in a formula could be expanded.
  return text.replace(segmentMarkerPattern, (marker, index) => {
    const formula = formulas[Number(index)]
    // A marker whose number has no formula stays in the text unchanged.
    if (!formula) return marker
    const dollars = formula.display ? '$$' : '$'
    return dollars + formula.content + dollars
  })
}
