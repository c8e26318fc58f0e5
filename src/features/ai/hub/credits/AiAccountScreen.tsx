import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { aiAccountSummaryProvider } from '../account/providers.ts'
import { WelcomeBonusClaim } from '../account/welcome-bonus-claim.ts'
import { AiAccountSections } from './AiAccountSections.tsx'
import { skeletonAiAccountSummary } from './sample-ai-account.ts'

interface AiAccountScreenProps {
  /** Another page waits for what is bought here. */
  returnTag?: string
}

/** The user's AI credits, and where to get more. */
export function AiAccountScreen({ returnTag }: AiAccountScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const account = useWatch(aiAccountSummaryProvider)
  const [{ busy }, claim] = useNotifier(() => new WelcomeBonusClaim(container))
  return (
    <PageFrame
      title={copyText('اعتبار و اشتراک هوش مصنوعی')}
      onRefresh={() => container.reload(aiAccountSummaryProvider)}
    >
      <AsyncValueView
        value={account}
        sample={account.value ? undefined : skeletonAiAccountSummary()}
        onRetry={() => container.invalidate(aiAccountSummaryProvider)}
        alwaysRetry
      >
        {(data) => (
          <AiAccountSections
            account={data}
            isClaiming={busy}
            onClaim={() => void claim.claimWelcomeBonus()}
            returnTag={returnTag}
          />
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
