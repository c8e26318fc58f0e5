/*
 * Turns the block tokens of `marked` into React elements. Quotes and list items lead back into
 * drawBlocks, while words go on to drawInline. The formulas are handed down all the way, because
 * the tokens hold only numbered markers in their place.
 */
import type { MarkedToken, Token, Tokens } from 'marked'
import { Fragment, type ReactNode } from 'react'
import { detectTextDirectionByMajority } from '#ui/text/text-direction.ts'
import { CodeBlockView } from './CodeBlockView.tsx'
import { drawInline, withFormulaSources } from './draw-inline.tsx'
import styles from './markdown.module.css'
import type { ParsedMarkdown } from './parse-markdown.ts'

type Formulas = ParsedMarkdown['formulas']

/** Draws Markdown of the known kinds; anything else, HTML above all, shows as text. */
export function drawBlocks(tokens: readonly Token[], formulas: Formulas): ReactNode {
  return tokens.map((token, index) => <Fragment key={index}>{drawToken(token as MarkedToken, formulas)}</Fragment>)
}

function drawToken(token: MarkedToken, formulas: Formulas): ReactNode {
  switch (token.type) {
    case 'space':
      return null
    case 'paragraph':
      return <p>{drawInline(token.tokens, formulas)}</p>
    case 'heading': {
      // The cast only satisfies the type checker; the element is still `h1` to `h6` by depth.
      const Heading = `h${token.depth}` as 'h1'
      return <Heading>{drawInline(token.tokens, formulas)}</Heading>
    }
    case 'hr':
      return <hr className={styles.rule} />
    case 'blockquote':
      return <blockquote className={styles.quote}>{drawBlocks(token.tokens, formulas)}</blockquote>
    case 'code':
      // Only the first word after the fence names the language: `ts title=x` gives `ts`. Formulas
      // are put back as source, since code is not typeset.
      return <CodeBlockView code={withFormulaSources(token.text, formulas)} language={token.lang?.split(/\s/)[0]} />
    case 'list':
      return drawList(token, formulas)
    case 'table':
      return drawTable(token, formulas)
    case 'html':
    case 'def':
      // React puts a string out as text, so the tags themselves are seen and make no elements.
      return <p className={styles.plain}>{withFormulaSources(token.raw.trimEnd(), formulas)}</p>
    default:
      // Inline tokens can also stand at this level, as the plain text in a list item does.
      return drawInline([token], formulas)
  }
}

/**
 * readListItem makes each item of a message a block of its own, so `start` carries the number: `2.
 * b` is drawn as a list that starts at 2. Without it, each would show 1.
 */
function drawList({ ordered, start, items }: Tokens.List, formulas: Formulas): ReactNode {
  const List = ordered ? 'ol' : 'ul'
  return (
    <List start={start || undefined} className={styles.list}>
      {items.map(({ tokens, task }, index) => (
        <li key={index} className={task ? styles.task : undefined}>
          {drawBlocks(tokens, formulas)}
        </li>
      ))}
    </List>
  )
}

/** Tables with more are wider than the screen: their texts then need not be narrow. */
const mostColumnsOnPhone = 4

function drawTable({ header, rows }: Tokens.Table, formulas: Formulas): ReactNode {
  // Every cell finds its side from its own text, so Persian and English columns can stand in one
  // table.
  const drawRow = (Cell: 'th' | 'td', cells: readonly Tokens.TableCell[]) => (
    <tr>
      {cells.map(({ text, tokens, align }, index) => (
        <Cell key={index} className={align === 'center' ? styles.centered : undefined}>
          <span dir={detectTextDirectionByMajority(text)}>{drawInline(tokens, formulas)}</span>
        </Cell>
      ))}
    </tr>
  )
  // Four columns keep the normal style; a fifth makes the table wide.
  return (
    <div className={styles.tableFrame}>
      <table className={`${styles.table} ${header.length > mostColumnsOnPhone ? styles.wide : ''}`}>
        <thead>{drawRow('th', header)}</thead>
        <tbody>
          {rows.map((cells, index) => (
            <Fragment key={index}>{drawRow('td', cells)}</Fragment>
          ))}
        </tbody>
      </table>
    </div>
  )
}
