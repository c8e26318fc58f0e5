import { PerSession } from '#core/api/session/PerSession.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { defaultAttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ComposerBar } from '#ui/messages/ComposerBar.tsx'
import { MessageComposer } from '#ui/messages/MessageComposer.tsx'
import { UnsentText } from '#ui/messages/UnsentText.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { disputesLocation } from '../locations.ts'
import { skeletonDisputes } from '../records/sample-trades.ts'
import { DisputeView } from './DisputeView.tsx'
import { DisputePageState } from './dispute-page-state.ts'
import { marketDisputeProvider } from './disputes-repository.ts'

/** A problem with an order, which its buyer, its seller and the marketplace's staff talk over. */
export function DisputeScreen({ disputeId }: { disputeId: string }) {
  const copyText = useCopyText()
  return (
    <PageFrame title={copyText('پرونده اختلاف')} scrolls={false}>
      <PerSession>
        <Dispute disputeId={disputeId} />
      </PerSession>
    </PageFrame>
  )
}

function Dispute({ disputeId }: { disputeId: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const disputeData = marketDisputeProvider(disputeId)
  const dispute = useWatch(disputeData)
  const [state, page] = useNotifier(() => new DisputePageState(container, disputeId))
  return (
    <AsyncValueView
      value={dispute}
      sample={skeletonDisputes[0]}
      onRetry={() => container.invalidate(disputeData)}
      elsewhere={{ label: copyText('پرونده‌های اختلاف'), location: disputesLocation }}
    >
      {(shown) => (
        <>
          <DisputeView dispute={shown} onRefresh={() => container.reload(disputeData)} />
          {shown.open ? (
            <ComposerBar>
              <MessageComposer
                name="dispute"
                state={state}
                draft={page}
                hint={copyText('پیام خود را بنویسید…')}
                sendLabel={copyText('ارسال')}
                maxLength={4000}
                rules={defaultAttachmentRules}
                canSend={state.text.trim() !== '' || state.files.length > 0}
              />
            </ComposerBar>
          ) : (
            state.text.trim() && (
              <ComposerBar>
                <UnsentText text={state.text} />
              </ComposerBar>
            )
          )}
        </>
      )}
    </AsyncValueView>
  )
}
