import { useState } from 'react'
import { wrapCodes } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { asyncProvider } from '#core/state/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SecureContent } from '#ui/overlays/SecureContent.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { CopyValueCard } from '#ui/rows/CopyValueCard.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { MarketOrderUnit } from '../records/market-order.ts'
import { marketOrderProvider, marketOrdersRepositoryProvider } from './market-orders-repository.ts'
import { openedCodesProvider } from './opened-codes.ts'

/** Shows what was delivered for a unit, with screenshots off. */
export const showUnitContent = (container: Container, orderId: string, unit: MarketOrderUnit) =>
  showUserSheet(container, {
    title: `${copyText('محتوای تحویل')} ${wrapCodes(`#${unit.index}`)}`,
    build: () => (
      <SecureContent>
        <UnitContentSheet orderId={orderId} unit={unit} />
      </SecureContent>
    ),
  })

function UnitContentSheet({ orderId, unit }: { orderId: string; unit: MarketOrderUnit }) {
  const copyText = useCopyText()
  // The sheet's own, so that the code is forgotten with it.
  const [content] = useState(() =>
    asyncProvider('unitContent', (ref) =>
      ref.container
        .read(marketOrdersRepositoryProvider)
        .fetchUnitContent(orderId, unit.id)
        .then(
          (delivered) => {
            ref.container.read(openedCodesProvider).note(unit)
            return delivered
          },
          (error) => {
            // The page beneath offers what is no longer there.
            ref.container.invalidate(marketOrderProvider(orderId))
            throw error
          },
        ),
    ),
  )
  const { value, error } = useWatch(content)
  if (error !== undefined) return <ErrorStateView error={error} compact />
  if (!value) {
    return (
      <Row justify="center" style={{ blockSize: 160 }}>
        <Spinner />
      </Row>
    )
  }
  const { code, note } = value
  return (
    <Column gap={12}>
      <CopyValueCard data-testid="unit-code" value={code} sensitive prominent copiedMessage={copyText('کپی شد.')} />
      {note && (
        <Text data-selectable>
          {copyText('توضیح فروشنده')}: {wrapCodes(note)}
        </Text>
      )}
      <Text type="body-3" color="text-muted">
        {copyText('اگر کد کار نکرد، تا پایان مهلت بررسی از صفحهٔ سفارش «گزارش مشکل» را بزنید.')}
      </Text>
    </Column>
  )
}
