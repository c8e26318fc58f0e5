import type { Money } from '#core/api/money.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PictureHero } from '#ui/layout/PictureHero.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import picture from '/assets/images/art/wallet_topup_hero.png'

/** The head of the top-up page, with what the wallet holds now. */
export function TopUpHero({ balance }: { balance: Money }) {
  const copyText = useCopyText()
  return (
    <PictureHero picture={picture} alt={copyText('کیف پول و سکه‌های وارنلو')} height={112} wideHeight={250}>
      <Row gap={12}>
        <IconBadge icon={WalletIcon} size={48} />
        <Text as="h1" type="heading-3" weight={900}>
          {copyText('افزایش اعتبار کیف پول')}
        </Text>
      </Row>
      <Text color="text-secondary" style={{ marginBlock: '8px 16px' }}>
        {copyText('با شارژ کیف پول، سریع‌تر و آسان‌تر از وارنلو خرید کنید.')}
      </Text>
      <GlowCard radius={22} padding={{ x: 12, y: 8 }}>
        <Row gap={8}>
          <Icon icon={WalletIcon} size={20} />
          <Text style={{ flex: 'none' }}>{copyText('موجودی فعلی')}</Text>
          <Column grow align="end">
            <MoneyText money={balance} weight={800} color="accent" />
          </Column>
        </Row>
      </GlowCard>
    </PictureHero>
  )
}
