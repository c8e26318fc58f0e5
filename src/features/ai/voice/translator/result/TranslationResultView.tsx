/*
 * Puts a finished translation together with what can be done next: copying, sharing, refining,
 * asking about it, passing it to other tools and adding glossary terms. Run, result and text come
 * from `shown`, while the running action comes from `state.actions` and locks or hides what should
 * not start beside it. Words selected in the text travel from the selection bar back into the
 * callbacks built here, which open the glossary editor or ask for an explanation.
 */
import { FilePlus2 } from 'lucide-react'
import { type ReactNode, useEffect, useRef } from 'react'
import { useContainer, useNotifier, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ContinueInChatButton } from '#features/ai/hub/result/ContinueInChatButton.tsx'
import { HandoffChips } from '#features/ai/hub/result/HandoffChips.tsx'
import { ResultSheet } from '#features/ai/hub/result/ResultSheet.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { HelpIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { openGlossaryTermEditor } from '../../glossary/GlossaryTermEditor.tsx'
import { glossaryState } from '../../glossary/glossary.ts'
import { languagePairText } from '../translator-config.ts'
import type { TranslatorState } from '../translator-state.ts'
import { AlternativeList } from './AlternativeList.tsx'
import { SelectionBar } from './SelectionBar.tsx'
import type { ShownTranslation } from './shown-translation.ts'
import { TranslationAnswers } from './TranslationAnswers.tsx'
import { TranslationIssueList } from './TranslationIssueList.tsx'
import { TranslationText } from './TranslationText.tsx'
import { translationSteps } from './translation-steps.ts'

interface TranslationResultViewProps {
  tool: AiToolDefinition
  state: TranslatorState
  shown: ShownTranslation
  /**
   * Made by the caller and placed last below the result, as it is.
   */
  signInCard: ReactNode
}

/** A translation with all that can be done with it. It comes into sight by itself: give it the run's id as `key`. */
export function TranslationResultView({ tool, state, shown, signInCard }: TranslationResultViewProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const access = useToolAccess(tool)
  const [, glossary] = useNotifier(() => glossaryState(container))
  const place = useRef<HTMLDivElement>(null)
  // Runs on mounting only, which is why each run needs its own `key`: with the same one, a new
  // translation would replace the old without coming into sight.
  useEffect(() => reveal(place.current, 'start'), [])
  // `text` is what is on show and can differ from `result.text`. The handoff chips get the shown
  // text, and `standsAlone` tells them when it is no longer the result's own.
  const { run, result, text } = shown
  const { sourceLanguage, targetLanguage } = result
  const isIdle = action === undefined
  const isCustomer = access === 'customer'
  // Adding terms needs both a customer and a configured glossary. This one flag rules the step
  // under the result and both term actions of the selection bar.
  const hasGlossary = isCustomer && config.glossary !== null

  // The result uses null for an unknown language, whereas the editor's prefilled values are
  // optional, so null is turned into undefined.
  const languages = { sourceLanguage: sourceLanguage ?? undefined, targetLanguage: targetLanguage ?? undefined }
  // Without words the editor opens with only the languages filled in, as from the step under the
  // result. From a selection, the chosen side is added too.
  const addTerm = (words: { sourceTerm?: string; targetTerm?: string } = {}) =>
    void openGlossaryTermEditor(glossary, config, { ...languages, ...words })
  // Gives false without a glossary, and the selection bar filters such entries out. The word goes
  // to the side it was selected on: 'x' in the source calls `addTerm({ sourceTerm: 'x' })`.
  const termAction = (word: 'sourceTerm' | 'targetTerm') =>
    hasGlossary && {
      icon: FilePlus2,
      label: 'افزودن به واژه‌نامه',
      onPress: (selected: string) => addTerm({ [word]: selected }),
    }
  // Offered only while nothing else runs and the configuration lists 'explain' among its
  // refinements; otherwise this is false and drops out of the bar.
  const explain = isIdle &&
    config.refinements.some(({ key }) => key === 'explain') && {
      icon: HelpIcon,
      label: 'توضیح این عبارت',
      onPress: (phrase: string) => void state.refine('explain', phrase),
    }

  const pair = languagePairText(config, sourceLanguage, targetLanguage)
  // Blank text leaves `onCopy` undefined, so there is no copy handler for a result that shows only
  // a dash.
  const hasText = text.trim() !== ''
  // The selection bar measures from the top of this element: a selection ending at 340 in the
  // window, with this element starting at 100, gives an offset of 240. `position: relative` makes
  // it the origin for that offset, and the bar must stay inside it.
  return (
    <div ref={place} style={{ position: 'relative', scrollMarginBlock: 12 }}>
      <ResultSheet
        about={result.isAutoDetected ? copyText('تشخیص: {p}', { p: pair }) : pair}
        onCopy={hasText ? () => void state.copyTranslation() : undefined}
        onShare={() => void state.shareTranslation()}
        steps={translationSteps(state, {
          refinements: config.refinements,
          isLocked: !isIdle,
          isCustomer,
          addToGlossary: hasGlossary ? () => addTerm() : undefined,
        })}
        data-testid="translation-result"
        below={
          <>
            <TranslationAnswers state={state} shown={shown} />
            <AlternativeList state={state} shown={shown} />
            {isIdle && run.handoffs.length > 0 && (
              <Column gap={8}>
                <Text as="h2" type="heading-6" onPage>
                  {copyText('ادامه با ابزار دیگر')}
                </Text>
                <Row wrap gap={8}>
                  <HandoffChips slug={tool.slug} run={run} text={text} standsAlone={text !== result.text} />
                </Row>
              </Column>
            )}
            {(run.continueInChat || access === 'guest') && (
              <ContinueInChatButton tool={tool} actions={state.actions} runId={run.runId} />
            )}
            {isIdle && <RunFooter tool={tool} run={run} question={copyText('این ترجمه مفید بود؟')} />}
            {signInCard}
          </>
        }
      >
        <TranslationText state={state} shown={shown} />
        <TranslationIssueList result={result} />
      </ResultSheet>
      <SelectionBar
        place={place}
        actions={{ source: [termAction('sourceTerm')], translation: [explain, termAction('targetTerm')] }}
      />
    </div>
  )
}
