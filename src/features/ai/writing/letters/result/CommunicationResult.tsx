import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { HistoryIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Communication } from '../communication.ts'
import type { CommunicationConfig } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { CommunicationCheckPanel } from './CommunicationCheckPanel.tsx'
import { CommunicationParts } from './CommunicationParts.tsx'
import { openVersions } from './CommunicationVersionsList.tsx'
import { openIssues } from './open-issues.ts'
import { RemovedSentencesCard } from './RemovedSentencesCard.tsx'
import { WholeTextCard } from './WholeTextCard.tsx'

interface CommunicationResultProps {
  tool: AiToolDefinition
  state: CommunicationWriterScreenState
  open: Communication
}

/** A written text with all that can be done to it. While something is done, one can still copy and read. */
export function CommunicationResult({ tool, state, open }: CommunicationResultProps) {
  const copyText = useCopyText()
  const { config, run, issues, check } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const isLocked = action !== undefined || open.isGenerating
  const meta = metaOf(open, config)

  return (
    <Column gap={12}>
      {meta && (
        <Text type="body-3" color="text-muted" data-testid="communication-meta">
          {wrapLtrRuns(meta)}
        </Text>
      )}
      {open.removedSentences.length > 0 && <RemovedSentencesCard open={open} config={config} />}
      {openIssues(open, config, issues).map(({ key, message }) => (
        <ToneLine key={key} icon={WarningIcon} tone="warning" data-testid={`issue-${key}`}>
          {message}
        </ToneLine>
      ))}
      <CommunicationParts state={state} open={open} isLocked={isLocked} />
      <WholeTextCard state={state} open={open} isLocked={isLocked} />
      {check && <CommunicationCheckPanel state={state} check={check} isLocked={isLocked} />}
      {open.versions.length > 0 && (
        <AppButton
          variant="ghost"
          icon={HistoryIcon}
          label={copyText('نسخهها ({n})', { n: open.versions.length })}
          onPress={isLocked ? undefined : () => void openVersions(state, open)}
          data-testid="communication-versions"
        />
      )}
      {run && action === undefined && <RunFooter tool={tool} run={run} question={copyText('این متن مفید بود؟')} />}
    </Column>
  )
}

/** What was written, in a few words. */
function metaOf(open: Communication, { languages }: CommunicationConfig): string {
  const { typeLabel, purposeLabel, recipientLabel, toneLabel, lengthLabel, language } = open
  return [
    typeLabel,
    purposeLabel,
    recipientLabel,
    toneLabel,
    lengthLabel,
    languages.length > 1 && optionLabel(languages, language),
    open.isBusiness && open.brandProfileName,
  ]
    .filter(Boolean)
    .join(' · ')
}
