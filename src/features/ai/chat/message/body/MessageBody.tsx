import { useContext } from 'react'
import { BonesContext } from '#ui/text/BonesContext.ts'
import { Text } from '#ui/text/Text.tsx'
import type { MdBlock } from '../blocks/md-block.ts'
import { MdBlockView } from './MdBlockView.tsx'
import styles from './markdown.module.css'

/**
 * The text of a reply. Leave it in place from the first word to the end and beyond: then only what has changed is drawn.
 */
export function MessageBody({ blocks }: { blocks: readonly MdBlock[] }) {
  const isBones = useContext(BonesContext)
  if (isBones) return <Text lineHeight={1.85}>{blocks.map(({ text }) => text).join('\n')}</Text>
  return (
    <div className={styles.body}>
      {blocks.map((block, index) => (
        <MdBlockView key={index} block={block} />
      ))}
    </div>
  )
}
