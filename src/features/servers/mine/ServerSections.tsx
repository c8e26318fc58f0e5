import { HardDriveDownload } from 'lucide-react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { orderLocation } from '#features/orders/locations.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { OrdersIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VpsService } from '../vps-service.ts'
import type { VpsServicePageState } from './vps-service-page-state.ts'

interface ServerSectionsProps {
  service: VpsService
  values: VpsServicePageState['state']
  page: VpsServicePageState
}

/** What only the server's own page offers. */
export function ServerSections({ service, values, page }: ServerSectionsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { renewable, expiresAt, hasOpenOperation, orderId, isUsable, machine, actions } = service
  const canReinstall = isUsable && machine && actions.some(({ key }) => key === 'reinstall')
  return (
    <>
      {renewable && (
        <TitledSection title={copyText('تمدید')}>
          <AppCard>
            <Column gap={8}>
              {expiresAt && (
                <LabelValueRow label={copyText('تاریخ انقضا')}>
                  <Text data-testid="server-expiry">{formatJalaliLongDate(expiresAt)}</Text>
                </LabelValueRow>
              )}
              <AppButton
                data-testid="server-renew"
                icon={RetryIcon}
                label={copyText('تمدید')}
                loading={values.renewing}
                onPress={hasOpenOperation ? undefined : () => void page.renew()}
              />
            </Column>
          </AppCard>
        </TitledSection>
      )}
      {canReinstall && (
        <TitledSection title={copyText('نصب مجدد سیستم‌عامل')}>
          <AppCard>
            <Column gap={12}>
              <Text color="text-secondary">
                {copyText('نصب مجدد، تمام اطلاعات روی سرور را برای همیشه حذف می‌کند و قابل بازگشت نیست.')}
              </Text>
              <AppButton
                data-testid="server-reinstall"
                variant="secondary"
                icon={HardDriveDownload}
                label={copyText('نصب مجدد سیستم‌عامل')}
                loading={values.reinstalling}
                onPress={hasOpenOperation ? undefined : () => void page.reinstall(service)}
              />
            </Column>
          </AppCard>
        </TitledSection>
      )}
      {orderId && (
        <div style={{ marginBlockStart: 12 }}>
          <AppCard padding={0}>
            <ActionRow
              icon={OrdersIcon}
              title={copyText('سفارش این سرور')}
              subtitle={copyText('جزئیات خرید و پرداخت')}
              onPress={opening(navigator, orderLocation(orderId))}
            />
          </AppCard>
        </div>
      )}
    </>
  )
}
