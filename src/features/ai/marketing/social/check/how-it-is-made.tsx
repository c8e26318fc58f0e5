/*
 * Opens a sheet that lists the choices behind a post and, where the tool has it, the platform's
 * guidance. The rows are worked out once, from the screen state at the moment of opening, and
 * given to the sheet as plain values. The guidance is different: it is watched from inside the
 * sheet, so it can load, fail and be retried while the sheet is open.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { Text } from '#ui/text/Text.tsx'
import { brandProfilesProvider } from '../../brand-profiles.ts'
import { shownBrand } from '../compose/BrandChoice.tsx'
import { instagramGuidanceProvider } from '../social-content-repository.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { choiceRows } from './choice-rows.ts'
import { GuidanceView } from './GuidanceView.tsx'

/** Tells what a post is made of, and what the platform asks of it. */
export function showHowItIsMade(state: SocialContentScreenState) {
  const { config, form, offersBrands } = state.state
  // Takes the profiles that are at hand now and doesn't wait for them. Without them there is no
  // brand to pass on, and the rows are built all the same.
  const profiles = offersBrands ? state.container.read(brandProfilesProvider).value?.profiles : undefined
  const rows = choiceRows({
    config,
    form,
    open: state.document.state,
    brand: profiles && shownBrand(profiles, form.brand),
  })
  // The config's own type comes first; an empty one falls back to the kind of post the tool
  // writes.
  const contentType = config.contentType || (config.isReel ? 'instagram_reel_script' : 'instagram_caption')
  return showUserSheet(state.container, {
    title: copyText('چطور این محتوا ساخته می‌شود؟'),
    // With the feature off this passes `false`, and the sheet then leaves the guidance part out.
    build: () => <SocialGuidanceSheet rows={rows} contentType={config.features.policyGuidance && contentType} />,
  })
}

interface SocialGuidanceSheetProps {
  rows: ReturnType<typeof choiceRows>
  /** What the platform's rules are asked for; `false` where the tool has none. */
  contentType: string | false
}

/**
 * The row labels serve as React keys, so no two rows may share a label.
 */
function SocialGuidanceSheet({ rows, contentType }: SocialGuidanceSheetProps) {
  const copyText = useCopyText()
  return (
    <Column gap={16}>
      <Text as="h3" type="heading-5">
        {copyText('انتخاب‌های فعلی')}
      </Text>
      <Column gap={8}>
        {rows.map(([label, value]) => (
          <Row key={label} gap={8} align="start">
            <Text color="text-muted" style={{ flex: 'none', inlineSize: 110 }}>
              {label}
            </Text>
            <Text style={{ flex: 1 }}>{wrapLtrRuns(value)}</Text>
          </Row>
        ))}
      </Column>
      {contentType && <Guidance contentType={contentType} />}
    </Column>
  )
}

/**
 * A component of its own because hooks can't be called conditionally: the guidance is watched only
 * when this part is rendered.
 */
function Guidance({ contentType }: { contentType: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  // The same provider is watched and invalidated, so a retry refreshes exactly what is on screen.
  const provider = instagramGuidanceProvider(contentType)
  return (
    <>
      <Text as="h3" type="heading-5" style={{ marginBlockStart: 8 }}>
        {copyText('راهنمای انتشار اینستاگرام')}
      </Text>
      <AsyncValueView value={useWatch(provider)} onRetry={() => container.invalidate(provider)}>
        {(guidance) => <GuidanceView guidance={guidance} />}
      </AsyncValueView>
    </>
  )
}
