/*
 * Draws a quote in at most five lines and, if known, who said it; the slide's title stands in when
 * there is no quote or its text is empty.
 */
import type { Slide } from '../records/slide.ts'
import { CutText } from './CutText.tsx'
import styles from './slide.module.css'

export const QuoteSlide = ({ slide: { title, quote } }: { slide: Slide }) => (
  <div className={styles.quote}>
    <div className={styles.middle}>
      <div className={styles.quoteMark}>«</div>
      <CutText lines={5} className={styles.quoteText}>
        {quote?.text || title}
      </CutText>
      {quote?.by && (
        <CutText lines={1} className={styles.quoteBy}>
          {`— ${quote.by}`}
        </CutText>
      )}
    </div>
  </div>
)
