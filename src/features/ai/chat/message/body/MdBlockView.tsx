/*
 * Sets the side and spacing of one block and hands it to the view for its kind. Code and formulas
 * have their own views, which are told whether the block is closed; everything else is parsed as
 * Markdown.
 */
import type { MdBlock } from '../blocks/md-block.ts'
import { CodeBlockView } from './CodeBlockView.tsx'
import { MarkdownView } from './MarkdownView.tsx'
import { MathBlockView } from './MathBlockView.tsx'
import styles from './markdown.module.css'

export function MdBlockView({ block }: { block: MdBlock }) {
  const { kind, text, direction, language, closed, continuesList } = block
  return (
    <div dir={direction} className={continuesList ? styles.nextItem : styles.block}>
      {kind === 'code' ? (
        <CodeBlockView code={text} language={language} closed={closed} />
      ) : kind === 'math' ? (
        <MathBlockView tex={text} closed={closed} />
      ) : (
        <MarkdownView text={text} />
      )}
    </div>
  )
}
