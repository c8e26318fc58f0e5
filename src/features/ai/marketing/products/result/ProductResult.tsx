/*
 * Puts a finished product description on a result sheet, with its sections inside and the
 * follow-ups below: making an ad, the fact check, the sign-in card and the run's footer. It reads
 * the screen state and its actions, then hands the lock derived from them to the steps and the
 * sections, so that one running action holds back the entire sheet. The texts and the version come
 * from the open content, while the config's features decide about the ad button and the fact
 * panel.
 */
import type { ReactNode } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ResultSheet } from '#features/ai/hub/result/ResultSheet.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { MegaphoneIcon } from '#ui/icons.tsx'
import type { ProductContent } from '../product-content.ts'
import type { ProductDescriptionScreenState } from '../product-description-screen-state.ts'
import { adHandOff } from './ad-hand-off.ts'
import { ProductFactsPanel } from './ProductFactsPanel.tsx'
import { ProductSections } from './ProductSections.tsx'
import { productSteps } from './product-steps.ts'

interface ProductResultProps {
  tool: AiToolDefinition
  state: ProductDescriptionScreenState
  open: ProductContent
  /** For guests. */
  signInCard: ReactNode
}

/** A description, ready to be taken into a shop. */
export function ProductResult({ tool, state, open, signInCard }: ProductResultProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config, run, factValidation } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Whatever action is running counts, not just one started here. The lock also takes the press
  // handler from the ad button and hides the footer until the action has ended.
  const isLocked = action !== undefined
  const { categoryLabel, modeLabel, version } = open
  // A check held by the screen state goes before the one that came with the content.
  const check = factValidation ?? open.factValidation

  // The run may be undefined, which adHandOff allows for. For a catalog product it returns no
  // hand-off, so the address alone then tells the next page what to begin with.
  const makeAd = () => {
    state.record('ad_copy_from_product')
    const { location, handOff } = adHandOff(open, run)
    void navigator.push(location, handOff)
  }

  // Keying by id mounts a fresh sheet for another description, so nothing held inside carries over
  // from the last one. In the line about it, version 0 yields false and is filtered out together
  // with empty labels, which leaves no stray separators.
  return (
    <ResultSheet
      key={open.id}
      about={[categoryLabel, modeLabel, version > 0 && copyText('نسخهٔ {n}', { n: version })].filter(Boolean).join('، ')}
      onCopy={() => void state.copyAll()}
      onShare={() => void state.share()}
      edit="parts"
      steps={productSteps(state, config, open, isLocked)}
      data-testid="product-text-sheet"
      below={
        <>
          {config.features.has('ad_copy') && (
            <AppButton
              variant="secondary"
              icon={MegaphoneIcon}
              label={copyText('متن تبلیغاتی بساز')}
              onPress={isLocked ? undefined : makeAd}
              data-testid="product-make-ad"
            />
          )}
          {check && config.features.has('fact_validation') && (
            <ProductFactsPanel check={check} content={open} config={config} />
          )}
          {signInCard}
          {run && !isLocked && <RunFooter tool={tool} run={run} question={copyText('این توضیحات مفید بود؟')} />}
        </>
      }
    >
      <ProductSections state={state} open={open} isLocked={isLocked} />
    </ResultSheet>
  )
}
