/*
 * Lays out a sale from top to bottom, taking all it shows from the one sale object. The head card,
 * the amounts and the payout are drawn for every sale. The rejection, the steps and the button to
 * the website depend on what the sale contains.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import type { Sale } from '../sale.ts'
import { SaleAmounts } from './SaleAmounts.tsx'
import { SaleHeadCard } from './SaleHeadCard.tsx'
import { SalePayout } from './SalePayout.tsx'
import { SaleRejectionCard } from './SaleRejectionCard.tsx'
import { SaleStepList } from './SaleStepList.tsx'

/** Everything known of a sale, in sections. */
export function SaleDetailBody({ sale }: { sale: Sale }) {
  const copyText = useCopyText()
  const { status, rejectionReason, steps, webUrl } = sale
  // Either sign of a rejection is enough for its card: the status, or a reason that came with
  // another status. The heading of the steps goes together with the list, so an empty list leaves
  // no title standing alone.
  return (
    <div>
      <SaleHeadCard sale={sale} />
      {(status.key === 'rejected' || rejectionReason) && (
        <div style={{ marginBlockStart: 12 }}>
          <SaleRejectionCard reason={rejectionReason} />
        </div>
      )}
      {steps.length > 0 && (
        <>
          <SectionTitle title={copyText('مراحل')} />
          <AppCard>
            <SaleStepList steps={steps} />
          </AppCard>
        </>
      )}
      <SectionTitle title={copyText('مبالغ')} />
      <SaleAmounts sale={sale} />
      <SectionTitle title={copyText('دریافت وجه')} />
      <SalePayout sale={sale} />
      {webUrl && (
        <div style={{ marginBlockStart: 12 }}>
          <AppButton variant="ghost" label={copyText('مشاهده در سایت')} onPress={() => void openInAppBrowser(webUrl)} />
        </div>
      )}
    </div>
  )
}
