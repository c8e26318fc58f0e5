/*
 * Lets the user have the resume checked against ATS criteria and shows the outcome. The button
 * calls `checkResumeAts` on the editor state, and the card redraws from the `ats` it finds there.
 * Until a result exists, an introduction stands in its place; afterwards come the statement from
 * `config`, if there is one, and the list of checks.
 */
import { ScanText } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type EditorViewProps, useIsBusy } from './editor-view.ts'
import { QualityChecks } from './QualityChecks.tsx'

/** How the software of employers will read the resume. */
export function AtsCard({ state }: EditorViewProps) {
  const copyText = useCopyText()
  const { config, ats } = useNotifierState(state)
  // The value `ats` puts the spinner on the button; other actions merely take its press away
  // through `isBusy`.
  const { action } = useNotifierState(state.actions)
  const isBusy = useIsBusy(state)
  // Hides the whole section when the feature is off. It has to stay below the hooks, which must
  // run on each render.
  if (!config.features.has('ats_check')) return null
  return (
    <Column gap={10} data-testid="resume-ats">
      <SectionTitle title={copyText('آمادگی ATS')} padding={0} />
      <AppCard padding={16}>
        <Column gap={14}>
          {!ats && (
            <Text color="text-secondary" lineHeight={1.7}>
              {copyText('ساختار رزومه با معیارهای عمومی ATS سنجیده می‌شود؛ رایگان است.')}
            </Text>
          )}
          {ats && config.atsStatement && (
            <Text type="body-3" color="text-muted" lineHeight={1.7} data-testid="ats-statement">
              {config.atsStatement}
            </Text>
          )}
          {ats && <QualityChecks state={state} quality={ats} />}
          <AppButton
            variant="secondary"
            icon={ScanText}
            label={copyText(ats ? 'بررسی دوباره' : 'بررسی')}
            loading={action === 'ats'}
            onPress={isBusy ? undefined : () => void state.checkResumeAts()}
            data-testid="resume-ats-check"
          />
        </Column>
      </AppCard>
    </Column>
  )
}
