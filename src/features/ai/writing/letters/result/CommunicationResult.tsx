/*
 * Puts a written text together with its warnings, removed sentences, check, sign-in card and
 * rating footer. The text comes in as `open`, while config, last run, issues and check are
 * observed on the screen state. One lock is worked out here and handed to the parts, the check
 * panel and the steps for the whole text, so they are blocked and released together.
 */
import type { ReactNode } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ResultSheet } from '#features/ai/hub/result/ResultSheet.tsx'
import { Revealed } from '#features/ai/hub/result/Revealed.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { WarningIcon } from '#ui/icons.tsx'
import type { Communication } from '../communication.ts'
import type { CommunicationConfig } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { CommunicationCheckPanel } from './CommunicationCheckPanel.tsx'
import { CommunicationParts } from './CommunicationParts.tsx'
import { openIssues } from './open-issues.ts'
import { RemovedSentencesCard } from './RemovedSentencesCard.tsx'
import { wholeTextSteps } from './whole-text-steps.ts'

interface CommunicationResultProps {
  tool: AiToolDefinition
  state: CommunicationWriterScreenState
  open: Communication
  /** For guests. */
  signInCard: ReactNode
}

/** A written text with all that can be done to it. While something is done, one can still copy and read. */
export function CommunicationResult({ tool, state, open, signInCard }: CommunicationResultProps) {
  const copyText = useCopyText()
  const { config, run, issues, check } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // A text still being generated is locked as well, even if no action is running on this screen.
  const isLocked = action !== undefined || open.isGenerating
  // Without visible text there is nothing to copy, so `onCopy` is left out.
  const hasText = open.fullText.trim() !== ''

  // The key is the text's id, so opening another text mounts a new sheet and drops local state,
  // while a change to the same text keeps it. The footer waits until no action is running.
  return (
    <ResultSheet
      key={open.id}
      about={metaOf(open, config)}
      onCopy={hasText ? () => void state.copy(open.fullText) : undefined}
      onShare={() => void state.share()}
      edit="parts"
      steps={wholeTextSteps(state, config, open, isLocked)}
      data-testid="communication-text"
      below={
        <>
          {openIssues(open, config, issues).map(({ key, message }) => (
            <ToneLine key={key} icon={WarningIcon} tone="warning" data-testid={`issue-${key}`}>
              {message}
            </ToneLine>
          ))}
          {open.removedSentences.length > 0 && <RemovedSentencesCard open={open} config={config} />}
          {check && (
            <Revealed>
              <CommunicationCheckPanel state={state} check={check} isLocked={isLocked} />
            </Revealed>
          )}
          {signInCard}
          {run && action === undefined && <RunFooter tool={tool} run={run} question={copyText('این متن مفید بود؟')} />}
        </>
      }
    >
      <CommunicationParts state={state} open={open} isLocked={isLocked} />
    </ResultSheet>
  )
}

/** What was written, in a few words. */
function metaOf(open: Communication, { languages }: CommunicationConfig): string {
  // The language is named only where the tool offers more than one, the brand only for a business
  // text.
  const { typeLabel, purposeLabel, recipientLabel, toneLabel, lengthLabel, language } = open
  // Whatever is missing or empty is dropped before joining, so no separator is left over: a type
  // label 'A', no purpose and a tone 'B' give 'A · B'.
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
