import { copyText } from '#core/theme/copy-text.ts'
import { PackageIcon } from '#ui/icons.tsx'
import { showAppDialog } from '#ui/overlays/app-dialog.ts'
import { SecureContent } from '#ui/overlays/SecureContent.tsx'
import type { OrderDetail } from '../order-detail.ts'
import { OrderDeliveriesView } from './OrderDeliveriesView.tsx'

/** Shows the codes and accounts that an order delivered, with screenshots off. Completes when it is closed. */
export function showOrderDeliveries({ summary, webUrl }: OrderDetail) {
  return showAppDialog({
    title: copyText('اطلاعات تحویل'),
    icon: PackageIcon,
    build: () => (
      <SecureContent>
        <OrderDeliveriesView orderId={summary.id} family={summary.family} webUrl={webUrl} />
      </SecureContent>
    ),
  })
}
