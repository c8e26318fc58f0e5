/*
 * Shows a chosen set of AI tools as a strip of cards, with a header that leads to the full list.
 * The catalogue is taken from the provider, or from storage until that has a value, then turned
 * into entries, rid of the chat and narrowed to the chosen keys. Placeholders fill the strip while
 * neither source has a list, and the whole section disappears when there is nothing to show or
 * wait for. The measured width decides both whether the scroll buttons appear and how far they
 * move.
 */
import { useDeferredValue, useState } from 'react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiEntryCard } from '#features/ai/hub/catalogue/AiEntryCard.tsx'
import { aiToolsLocation } from '#features/ai/hub/locations.ts'
import { aiToolsRepositoryProvider } from '#features/ai/hub/runs/ai-tools-repository.ts'
import {
  type AiFeatureEntry,
  buildAiFeatureEntries,
  pickAiFeatureEntries,
} from '#features/ai/hub/tools/ai-feature-entry.ts'
import { aiFeatureArtKey, aiFeatureBlurb, aiFeatureShortTitle } from '#features/ai/hub/tools/known-tools.ts'
import { aiToolCatalogueProvider } from '#features/ai/hub/tools/providers.ts'
import { isMotionReduced } from '#platform/reduced-motion.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AllToolsIcon, BackIcon, ContinueIcon } from '#ui/icons.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { ChevronBadge } from '#ui/surfaces/ChevronBadge.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AiToolsRail.module.css'

/**
 * Matched against entries that have already lost 'chat', so listing that key here would not bring
 * its entry back.
 */
const shownKeys = [
  'video_generator',
  'video_character_swap',
  'natural_translator',
  'persian_spell_checker',
  'video_face_swap',
  'question_solver',
  'image_background_remover',
  'image_upscaler',
  'quiz_generator',
  'flashcard_generator',
]

/**
 * Used by the strip and by the scroll step alike; were they to differ, each press would stop a
 * little off the edge of a card.
 */
const gap = 12

/** The best known tools, and the way to all of them. */
export function AiToolsRail() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { width, ref } = useElementSize()
  // Kept in state through the ref callback; null until the strip is mounted, which is why
  // scrolling uses optional chaining.
  const [strip, setStrip] = useState<HTMLElement | null>(null)
  const container = useContainer()
  const [stored] = useState(() => container.read(aiToolsRepositoryProvider).readStoredCatalogue())
  // React may first render the earlier snapshot and catch up at lower priority. Value and error
  // are deferred together, so both come from the same snapshot.
  const { value = stored, error } = useDeferredValue(useWatch(aiToolCatalogueProvider))
  // The chat is dropped before the check for emptiness: a catalogue with nothing but the chat
  // hides the section.
  const tools = buildAiFeatureEntries(value ?? []).filter(({ key }) => key !== 'chat')
  // An empty list is still a value, so it counts as an answer and shows no placeholders.
  const isAwaited = !value && error === undefined
  // Must stay below the hooks, which have to run in the same order on every render. A failed
  // request ends here only if storage had no tools either.
  if (tools.length === 0 && !isAwaited) return null

  const shown = pickAiFeatureEntries(tools, shownKeys)
  /** By one card: there are buttons only where four of them fill the width. */
  const scroll = (direction: 'left' | 'right') => {
    // Four cards have three gaps between them, so one more gap makes the sum divide evenly: at a
    // width of 948, (948 + 12) / 4 = 240, which is a card of 228 and its gap of 12.
    const step = (width + gap) / 4
    // Directions are physical. The row reads from right to left, so the button for the next tools
    // passes 'left' and gets a negative offset.
    const left = direction === 'left' ? -step : step
    strip?.scrollBy({ left, behavior: isMotionReduced() ? 'instant' : 'smooth' })
  }
  // With four cards or fewer the buttons stay away even on a wide screen, as all of them fit.
  // Placeholders share the slot class with the real cards and so take the same room. The first two
  // cards glow at full strength, the rest at half.
  return (
    <section ref={ref}>
      <Row gap={4}>
        <div className={styles.header}>
          <SectionHeader
            title={copyText('ابزارهای هوش مصنوعی')}
            icon={AllToolsIcon}
            actionLabel={copyText('مشاهده همه ابزارها')}
            onAction={opening(navigator, aiToolsLocation)}
          />
        </div>
        {width >= 640 && shown.length > 4 && (
          <>
            <IconButton
              icon={BackIcon}
              label={copyText('ابزارهای قبلی')}
              onPress={() => scroll('right')}
              size={18}
              filled
            />
            <IconButton
              icon={ContinueIcon}
              label={copyText('ابزارهای بعدی')}
              onPress={() => scroll('left')}
              size={18}
              filled
            />
          </>
        )}
      </Row>
      <ScrollStrip ref={setStrip} gap={gap}>
        {isAwaited &&
          [0, 1, 2].map((index) => (
            <div key={index} className={styles.slot}>
              <SkeletonBlock height="100%" radius={22} />
            </div>
          ))}
        <InSteps by={2}>
          {shown.map((entry, index) => (
            <div key={entry.key} className={styles.slot}>
              <RailCard entry={entry} glow={index < 2 ? 1 : 0.5} />
            </div>
          ))}
        </InSteps>
      </ScrollStrip>
    </section>
  )
}

/**
 * The short title serves both as the name of the card and as its visible heading, so the two stay
 * alike.
 */
function RailCard({ entry, glow }: { entry: AiFeatureEntry; glow: number }) {
  // May be missing; the entry's own icon then takes the place of the picture.
  const art = aiFeatureArtKey(entry)
  const title = aiFeatureShortTitle(entry)
  return (
    <AiEntryCard entry={entry} title={title} glow={glow}>
      <div className={styles.card}>
        <div className={styles.art}>
          {art ? <ArtImage artKey={art} size={104} /> : <IconBadge icon={entry.icon} size={60} />}
        </div>
        <FitText type="heading-5" weight={900}>
          {title}
        </FitText>
        <Text type="body-3" lineHeight={1.5} lines={2}>
          {aiFeatureBlurb(entry)}
        </Text>
        <div className={styles.onward}>
          <ChevronBadge size={36} />
        </div>
      </div>
    </AiEntryCard>
  )
}
