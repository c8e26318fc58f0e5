/*
 * Shows a deck and ties the views of it to one shared state. SlidesStep listens to that state,
 * works out which slide is selected and which theme applies, and hands both to the card, the strip
 * and the actions, so that these agree. Edits go the other way, through functions that take the
 * state, and are seen here at the next render. Whoever is not a customer can look through the
 * slides but gets no actions, themes or versions.
 */
import { ListOrdered } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DownloadIcon, LayersIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { PresentationSignInCard } from '../PresentationSignInCard.tsx'
import { themeFor } from '../records/presentation-config.ts'
import { ThemeChoice } from '../slide/ThemeChoice.tsx'
import { useIsBusy } from '../use-is-busy.ts'
import { exportPresentation } from './export-presentation.ts'
import { presentationFlagTexts } from './flag-texts.ts'
import { SlideActions } from './SlideActions.tsx'
import { SlideCard } from './SlideCard.tsx'
import { SlideStrip } from './SlideStrip.tsx'
import { findSelected } from './selected-slide.ts'
import { setTheme } from './slide-edits.tsx'
import type { SlidesViewProps } from './slides-view-props.ts'

/** The slides, one large and all small, and what can be done with them. */
export function SlidesStep(props: SlidesViewProps) {
  const { tool, config, state, presentation } = props
  const copyText = useCopyText()
  // Listening here draws the step again when the selection, the outline or the run changes.
  const { selected, outline, run } = useNotifierState(state)
  const isBusy = useIsBusy(state)
  const isCustomer = useToolAccess(tool) === 'customer'
  const { title, slides, flags, language } = presentation
  // The selection is looked up in the present slides at each render, since an edit may have moved
  // or removed some.
  const { index } = findSelected(slides, selected)
  // There has to be at least one slide: its notes are read below without a check.
  const slide = slides[index]!
  // The theme that was found, not the key stored in the presentation, also marks the tile in
  // ThemeChoice. So the marked tile is the theme the slides are drawn in.
  const theme = themeFor(config, presentation.theme)
  // The first text is the callout's message and the others go inside it: of three, one leads and
  // two follow. Without any there is no callout. The texts serve as keys, so no two should be the
  // same.
  const [warning, ...warnings] = presentationFlagTexts(flags)
  // These are the step's own props with the theme and the index added, as the three views of the
  // selected slide need them.
  const shown = { ...props, theme, index }
  // While something runs, slides can still be chosen in the strip, but ThemeChoice gets no
  // onSelect and the chips for versions and outline are disabled. The outline also needs at least
  // one row to go to. The footer of a run waits until nothing runs any more.
  return (
    <Column gap={16}>
      {title && (
        <Text as="h2" type="heading-4" lineHeight={1.6} dir={directionOfLanguage(language)} onPage>
          {wrapLtrRuns(title)}
        </Text>
      )}
      {warning && (
        <CalloutCard
          tone="warning"
          icon={WarningIcon}
          message={copyText(warning)}
          outlined
          data-testid="presentation-flags"
        >
          {warnings.length > 0 && (
            <Column gap={12}>
              {warnings.map((text) => (
                <Text key={text}>{copyText(text)}</Text>
              ))}
            </Column>
          )}
        </CalloutCard>
      )}
      <SlideCard {...shown} />
      <SlideStrip {...shown} />
      {isCustomer && <SlideActions {...shown} />}
      {slide.notes && (
        <AppCard padding={16}>
          <Column gap={6}>
            <Text type="heading-6">{copyText('یادداشت سخنران')}</Text>
            <Text
              lineHeight={1.8}
              dir={directionOfLanguage(language)}
              style={{ whiteSpace: 'pre-line' }}
              data-selectable
              data-testid="slide-notes"
            >
              {wrapLtrRuns(slide.notes)}
            </Text>
          </Column>
        </AppCard>
      )}
      {isCustomer && (
        <ThemeChoice
          config={config}
          selected={theme.key}
          onSelect={isBusy ? undefined : (key) => void setTheme(state, presentation, key)}
        />
      )}
      <Row wrap gap={8}>
        {isCustomer && (
          <ActionChip
            icon={LayersIcon}
            label={copyText('نسخه‌ها')}
            disabled={isBusy}
            onPress={() => void showVersions(state, presentation)}
            data-testid="presentation-versions"
          />
        )}
        <ActionChip
          icon={ListOrdered}
          label={copyText('ساختار ارائه')}
          disabled={isBusy || outline.rows.length === 0}
          onPress={() => state.goTo('outline')}
          data-testid="presentation-outline"
        />
      </Row>
      <ExportButton {...props} />
      {run && !isBusy && <RunFooter tool={tool} run={run} />}
    </Column>
  )
}

/**
 * Where the presentation can't be exported, a card to sign in takes the button's place.
 */
function ExportButton({ tool, state, presentation }: SlidesViewProps) {
  const copyText = useCopyText()
  const isBusy = useIsBusy(state)
  // The running action is kept in a notifier of its own, so it needs its own subscription. It
  // tells an export apart from other work, which isBusy alone can't.
  const isExporting = useNotifierState(state.actions).action === 'export'
  // This return has to stay below the hooks, or their number would change once canExport does.
  if (!presentation.canExport) return <PresentationSignInCard slug={tool.slug} />
  // Other work takes the press handler away. During the export itself the handler stays, and the
  // button shows by its label and loading state what is going on.
  return (
    <AppButton
      label={copyText(isExporting ? 'در حال آماده‌سازی فایل…' : 'دریافت فایل پاورپوینت')}
      icon={DownloadIcon}
      loading={isExporting}
      onPress={isBusy && !isExporting ? undefined : () => void exportPresentation(state, presentation)}
      data-testid="presentation-export"
    />
  )
}
