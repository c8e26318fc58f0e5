/*
 * Shows slides in a strip that scrolls sideways, with a row of bars under it. The filling bar is
 * the timer: when its animation ends the strip glides on, the scrolling sets the current slide,
 * and the next bar mounts with a fresh animation. After the last slide comes the first, so with
 * three slides index 2 leads to 0. Pictures load step by step as slides are reached. A single
 * slide has no bars and so never turns.
 */
import { useEffect, useRef, useState } from 'react'
import { afterFirstScreen } from '#core/load-after-start.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { useReducedMotion } from '#ui/effects/reduced-motion.ts'
import { glideTo, pageOf } from '#ui/layout/pager.ts'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { useOpenTarget } from '#ui/links/open-target.ts'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import styles from './BannerSlider.module.css'
import { type HomeSlide, pictureFor, ratioOf } from './home-slide.ts'

interface BannerSliderProps {
  /**
   * Must hold at least one slide, as the first one's picture gives the frame its shape.
   */
  slides: readonly HomeSlide[]
  /** How long a slide stays, in milliseconds. */
  interval: number
  autoplay: boolean
}

/** Pictures that turn by themselves until the user does it. */
export function BannerSlider({ slides, interval, autoplay }: BannerSliderProps) {
  const openTarget = useOpenTarget()
  // Reduced motion keeps the fill from getting its running class, just as autoplay being off does.
  const isStill = useReducedMotion()
  // Banners are 32 narrower than the screen, and their pictures change at 700.
  const width = useIsWide(732) ? 700 : 0
  const strip = useRef<HTMLDivElement>(null)
  // Puts the touched class on the section while a finger is down; a cancelled touch has to reset
  // it like a finished one.
  const [isTouched, setTouched] = useState(false)
  const [current, setCurrent] = useState(0)
  /** The last slide whose picture loads: one ahead of the furthest that was seen. */
  const [lastLoaded, setLastLoaded] = useState(0)
  // Only ever grows, so scrolling back does not unmount pictures that are already there.
  const loadUpTo = (slide: number) => setLastLoaded((before) => Math.max(before, slide))
  // The second picture waits until the first screen is done, so it does not compete with it. The
  // void keeps the effect from returning something React would take for a cleanup.
  useEffect(() => void afterFirstScreen(async () => loadUpTo(1)), [])

  // Runs for scrolling by hand and by glideTo alike, which makes the scroll position the one
  // source of the current slide. Reaching index 2 lets the pictures up to index 3 load.
  const follow = () => {
    const page = pageOf(strip.current!)
    setCurrent(page)
    loadUpTo(page + 1)
  }
  return (
    <section
      className={isTouched ? styles.touched : undefined}
      onTouchStart={() => setTouched(true)}
      onTouchEnd={() => setTouched(false)}
      onTouchCancel={() => setTouched(false)}
    >
      <div
        ref={strip}
        className={styles.frame}
        style={{ aspectRatio: ratioOf(pictureFor(slides[0]!, width)) }}
        onScroll={follow}
      >
        {slides.map((slide, index) => (
          <Pressable
            key={index}
            className={styles.slide}
            label={slide.alt}
            onPress={slide.url ? () => openTarget({ url: slide.url }) : undefined}
          >
            {index <= lastLoaded && (
              <RemoteImage
                url={pictureFor(slide, width)?.src}
                width="100%"
                height="100%"
                radius={0}
                label={slide.alt}
              />
            )}
          </Pressable>
        ))}
      </div>
      {slides.length > 1 && (
        <div aria-hidden className={styles.bars}>
          {slides.map((_, index) => (
            <div key={index} className={styles.bar} data-current={index === current}>
              {index === current && (
                <div
                  className={`${styles.fill} ${autoplay && !isStill ? styles.running : ''}`}
                  style={{ animationDuration: `${interval}ms` }}
                  onAnimationEnd={() => glideTo(strip.current!, (current + 1) % slides.length)}
                />
              )}
            </div>
          ))}
        </div>
      )}
    </section>
  )
}
