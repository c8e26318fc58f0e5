import { useContext, useState } from 'react'
import { useWatch } from '#core/state/react.ts'
import { BonesContext } from '#ui/text/BonesContext.ts'
import { Text } from '#ui/text/Text.tsx'
import { GrowingBlocks } from '../blocks/growing-blocks.ts'
import { mdBlockCacheProvider } from '../blocks/md-block-cache.ts'
import { MdBlockView } from './MdBlockView.tsx'
import styles from './markdown.module.css'

interface MessageBodyProps {
  /** Markdown with formulas between dollars. */
  text: string
  /** More of the text is to come. */
  streaming?: boolean
  /** Of the text above: names and first words go along with it. */
  directionBefore?: 'ltr' | 'rtl'
}

/**
 * The text of a reply. Leave it in place from the first word to the end and beyond: then only what has changed is drawn.
 */
export function MessageBody({ text, streaming = false, directionBefore }: MessageBodyProps) {
  const isBones = useContext(BonesContext)
  const cache = useWatch(mdBlockCacheProvider)
  const [growing] = useState(() => new GrowingBlocks())
  if (isBones) return <Text lineHeight={1.85}>{text}</Text>
  const read = () => growing.read(text, { streaming, directionBefore })
  const blocks = streaming ? read() : cache.cachedMarkdownBlocks(text, read, directionBefore)
  if (blocks.length === 0) return null
  return (
    <div className={styles.body}>
      {blocks.map((block, index) => (
        <MdBlockView key={index} block={block} />
      ))}
    </div>
  )
}
