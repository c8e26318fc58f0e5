/*
 * Lays out the AI home page from top to bottom: greeting, tools, abilities, prompt field. The
 * account decides only about extras, so the page is complete for guests and while the account is
 * still loading.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { HomePromptComposer } from '#features/ai/chat/HomePromptComposer.tsx'
import { NoCreditNotice } from '#features/ai/chat/NoCreditNotice.tsx'
import { type AiAccountSummary, hasNoAiCredit } from '#features/ai/hub/account/ai-account-summary.ts'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { AiAbilitiesGrid } from './AiAbilitiesGrid.tsx'
import { AiHomeHero } from './AiHomeHero.tsx'
import { AiToolsRail } from './AiToolsRail.tsx'
import { LiveVoiceEntryCard } from './LiveVoiceEntryCard.tsx'

interface AiHomeBodyProps {
  /** Of a signed-in user, as soon as it is known. */
  account?: AiAccountSummary
  /** It is on its way. */
  isAwaited?: boolean
}

export function AiHomeBody({ account, isAwaited = false }: AiHomeBodyProps) {
  const copyText = useCopyText()
  // The notice about missing credit needs a known account with neither credit nor a welcome bonus
  // to fetch: whoever still has the bonus waiting sees that offer in the greeting instead. The
  // live voice card, too, stays away until the account is known to have the feature.
  return (
    <InSteps keepsScroll>
      <Column gap={12}>
        <AiHomeHero account={account} isAwaited={isAwaited} />
        {account && !account.welcomeBonus.available && hasNoAiCredit(account.credits) && <NoCreditNotice />}
      </Column>
      <AiToolsRail />
      <SectionHeader title={copyText('چه کاری می‌خواهید انجام دهید؟')} icon={AiIcon} />
      <Column gap={20}>
        <InSteps>
          <AiAbilitiesGrid />
          {account?.features.liveVoice && <LiveVoiceEntryCard />}
          <HomePromptComposer />
        </InSteps>
      </Column>
    </InSteps>
  )
}
