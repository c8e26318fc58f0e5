import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiCreditPackage } from '../account/ai-account-summary.ts'

export function AiCreditPackageCard({ offer, onBuy }: { offer: AiCreditPackage; onBuy: () => void }) {
  const copyText = useCopyText()
  return (
    <AppCard padding={16} data-testid={`ai-package-${offer.key}`}>
      <Row gap={12}>
        <ArtImage artKey="ai_credit" size={52} />
        <Column grow>
          <Text type="heading-6" weight={700}>
            {offer.name}
          </Text>
          <Text type="body-3">{copyText('{n} اعتبار', { n: offer.creditsLabel })}</Text>
          <MoneyText money={offer.price} />
        </Column>
        <AppButton label={copyText('خرید')} variant="secondary" fullWidth={false} onPress={onBuy} />
      </Row>
    </AppCard>
  )
}
