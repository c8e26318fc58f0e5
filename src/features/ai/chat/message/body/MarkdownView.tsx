/*
 * Draws a text as Markdown, or as one plain paragraph when parseMarkdown gives nothing to draw.
 */
import { drawBlocks } from './draw-blocks.tsx'
import styles from './markdown.module.css'
import { parseMarkdown } from './parse-markdown.ts'

export function MarkdownView({ text }: { text: string }) {
  const markdown = parseMarkdown(text)
  return markdown ? drawBlocks(markdown.tokens, markdown.formulas) : <p className={styles.plain}>{text}</p>
}
