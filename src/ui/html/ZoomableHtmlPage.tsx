import { followPinch } from './follow-pinch.ts'
import { HtmlPage } from './HtmlPage.tsx'
import styles from './ZoomableHtmlPage.module.css'

/** A document of the server's to be read: it scrolls, and two fingers or two taps enlarge it. */
export function ZoomableHtmlPage({ html }: { html: string }) {
  return (
    <div ref={(view) => (view ? followPinch(view) : undefined)} className={styles.view} data-testid="zoomable-page">
      <div className={styles.room}>
        <div className={styles.page}>
          <HtmlPage html={html} />
        </div>
      </div>
    </div>
  )
}
