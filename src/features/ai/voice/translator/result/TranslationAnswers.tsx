/*
 * Shows the answers to what was asked about a translation: the reverse translation first, if there
 * is one, then a panel for each explanation. Both use the same panel, and closing one goes back to
 * the translator state, which owns them. Run ids serve as keys, so a new run mounts a new panel,
 * and that panel scrolls itself into sight.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { directionOf } from '../translator-config.ts'
import type { TranslatorState } from '../translator-state.ts'
import type { ShownTranslation } from './shown-translation.ts'
import { TranslationInfoPanel } from './TranslationInfoPanel.tsx'
import { TranslationIssueList } from './TranslationIssueList.tsx'

/**
 * The code of the notice that moves up into the reverse panel's own notice line. The same code is
 * passed as `leavesOut`, so that the list below does not show it a second time.
 */
const aboutReverse = 'reverse'

/** What the user has asked about a translation: what it says when translated back, and why it is as it is. */
export function TranslationAnswers({ state, shown }: { state: TranslatorState; shown: ShownTranslation }) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  // Where the reverse result brings no notice with this code, the general `config.reverseNotice`
  // stands in for it.
  const { reverse, explanations } = shown
  return (
    <>
      {reverse && (
        <TranslationInfoPanel
          key={reverse.runId}
          title={copyText('ترجمهٔ معکوس')}
          body={reverse.text}
          direction={directionOf(config, reverse.targetLanguage)}
          notice={reverse.notices.find(({ code }) => code === aboutReverse)?.text ?? config.reverseNotice}
          onClose={() => state.closeReverse()}
          data-testid="translator-reverse"
        >
          <TranslationIssueList result={reverse} leavesOut={aboutReverse} />
        </TranslationInfoPanel>
      )}
      {explanations.map((explanation) => (
        <TranslationInfoPanel
          key={explanation.runId}
          title={copyText(explanation.phrase ? 'توضیح عبارت' : 'توضیح این ترجمه')}
          phrase={explanation.phrase}
          body={explanation.explanation}
          onClose={() => state.closeExplanation(explanation)}
          data-testid={`translator-explanation-${explanation.runId}`}
        />
      ))}
    </>
  )
}
