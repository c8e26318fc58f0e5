import { useState } from 'react'
import { environmentConfigProvider } from '#core/api/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import styles from './HtmlPage.module.css'
import { stillDocument } from './still-document.ts'

/**
 * Shows a document of the server's as it is printed: on white, in its whole length, shrunk to the width that there is.
 * It has no scripts, no way out of it, and leaves all touches to the page around it.
 */
export function HtmlPage({ html }: { html: string }) {
  const copyText = useCopyText()
  const { siteUrl } = useWatch(environmentConfigProvider)
  const { width: room, ref } = useElementSize()
  const [shown, setShown] = useState(html)
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const scale = width > 0 ? Math.min(room / width, 1) : 1

  const measure = (frame: HTMLIFrameElement) => {
    const root = frame.contentDocument!.documentElement
    // It is as wide as the frame, unless what stands in it is wider.
    frame.style.inlineSize = ''
    const width = root.scrollWidth
    frame.style.inlineSize = `${width}px`
    setSize({ width, height: root.offsetHeight })
    setShown(html)
  }
  return (
    <div ref={ref} className={styles.page} style={{ blockSize: height * scale }}>
      {/* The one before stays until the new one can take its place. */}
      {[...new Set([shown, html])].map((each) => (
        <iframe
          key={each}
          title={copyText('پیش‌نمایش')}
          // Without "allow-scripts" it can do no more than be measured.
          sandbox="allow-same-origin"
          tabIndex={-1}
          srcDoc={stillDocument(each, siteUrl)}
          onLoad={({ currentTarget }) => each === html && measure(currentTarget)}
          className={styles.frame}
          style={{ blockSize: height, transform: `scale(${scale})` }}
        />
      ))}
    </div>
  )
}
