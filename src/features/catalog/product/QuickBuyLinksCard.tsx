import { useCopyText } from '#core/theme/copy-text.ts'
import { openExternalUrl } from '#platform/external-browser.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CopyIcon, OpenOutsideIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { QuickBuyLink } from './gift-card-product.ts'

/** Addresses to pass on, where anybody can pay. */
export function QuickBuyLinksCard({ links }: { links: readonly QuickBuyLink[] }) {
  const copyText = useCopyText()
  return (
    <Column gap={8}>
      <Text type="body-3" color="text-muted">
        {copyText('لینک پرداخت آماده برای هر مبلغ؛ کپی کنید و برای دیگران بفرستید یا در سایت خود بگذارید.')}
      </Text>
      {links.map(({ url, label, price }) => (
        <GlowCard key={url} radius={18}>
          <Row gap={8}>
            <Column grow>
              <Text weight={800}>{label}</Text>
            </Column>
            <MoneyText money={price} />
          </Row>
          <div style={{ marginBlock: '4px 12px' }}>
            <MonoCopyText text={url} type="body-3" color="text-secondary" lines={1} />
          </div>
          <EqualColumns columns={() => 2} gap={8}>
            <AppButton
              variant="secondary"
              icon={CopyIcon}
              label={copyText('کپی لینک')}
              onPress={() => void ClipboardCopier.copy(url, { message: copyText('لینک خرید کپی شد') })}
            />
            <AppButton
              variant="secondary"
              icon={OpenOutsideIcon}
              label={copyText('خرید')}
              onPress={() => void openExternalUrl(url)}
            />
          </EqualColumns>
        </GlowCard>
      ))}
    </Column>
  )
}
