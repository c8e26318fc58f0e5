import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { aspectFactor, type Presentation } from '../records/presentation.ts'
import type { PresentationTheme } from '../records/presentation-config.ts'
import { isCoverLayout, type Slide } from '../records/slide.ts'
import { ContentSlide } from './ContentSlide.tsx'
import { CoverSlide } from './CoverSlide.tsx'
import { QuoteSlide } from './QuoteSlide.tsx'
import styles from './slide.module.css'
import { slideColors } from './slide-colors.ts'

interface SlideViewProps {
  /** By which what surrounds it has it read out. */
  id?: string
  slide: Slide
  /** Its place among the others, from 1 on. */
  number: number
  theme: PresentationTheme
  deck: Pick<Presentation, 'aspectRatio' | 'language'>
  /** On the screen; the height follows. */
  width: number
}

const canvasWidth = 960

/**
 * A slide as it will stand in the file, for a card and its thumbnail alike: always laid out on the same canvas and then
 * scaled, for browsers draw no letters as small as a thumbnail's. It takes no touches, and what surrounds it says what
 * it is.
 */
export function SlideView({ id, slide, number, theme, deck, width }: SlideViewProps) {
  const aspect = aspectFactor(deck)
  const isCover = isCoverLayout(slide.layout)
  return (
    <div id={id} className={styles.window} style={{ inlineSize: width, blockSize: width / aspect }} aria-hidden>
      <div
        dir={directionOfLanguage(deck.language)}
        className={styles.canvas}
        data-cover={isCover || undefined}
        style={{ ...slideColors(theme), blockSize: canvasWidth / aspect, transform: `scale(${width / canvasWidth})` }}
      >
        {isCover ? (
          <CoverSlide slide={slide} />
        ) : slide.layout === 'quote' ? (
          <QuoteSlide slide={slide} />
        ) : (
          <ContentSlide slide={slide} language={deck.language} chartColors={theme.chart} />
        )}
        <span className={styles.number}>{number}</span>
      </div>
    </div>
  )
}
