import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AiIcon, GiftIcon, WalletIcon, WishlistIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { Text } from '#ui/text/Text.tsx'
import { AppCard } from './AppCard.tsx'
import { Checkerboard } from './Checkerboard.tsx'
import { ChevronBadge } from './ChevronBadge.tsx'
import { DashedBorder } from './DashedBorder.tsx'
import { Divider } from './Divider.tsx'
import { GlowCard } from './GlowCard.tsx'
import { IconBadge } from './IconBadge.tsx'
import { SheetGrabHandle } from './SheetGrabHandle.tsx'
import { SheetSurface } from './SheetSurface.tsx'

export const title = 'Cards and surfaces'

function Content({ text }: { text: string }) {
  return (
    <Row gap={12}>
      <IconBadge icon={WalletIcon} />
      <Column grow>
        <Text type="heading-5" weight={800}>
          {text}
        </Text>
        <Text type="body-3">موجودی شما برای خرید بعدی آماده است.</Text>
      </Column>
      <ChevronBadge />
    </Row>
  )
}

export default function SurfacesDemo() {
  return (
    <Column gap={16}>
      <AppCard>
        <Content text="کارت ساده" />
      </AppCard>
      <AppCard onPress={() => showToast('کارت')}>
        <Row>
          <Column grow>
            <Text type="heading-5">کارت فشردنی</Text>
            <Text type="body-3">دکمهٔ درون آن کار خودش را می‌کند.</Text>
          </Column>
          <IconButton icon={WishlistIcon} label="علاقه‌مندی" onPress={() => showToast('دکمه')} />
        </Row>
      </AppCard>
      <GlowCard glow={0.6} radius={22}>
        <Content text="کارت با نور" />
        <Divider space={[16, 12]} />
        <Text type="body-3">زیر خط جداکننده</Text>
      </GlowCard>
      <GlowCard glow={1} padding={{ x: 16, y: 40 }}>
        <Content text="نور کامل" />
      </GlowCard>
      <AppCard edge="danger" fill="danger-soft">
        <Content text="رنگ و لبهٔ دیگر" />
      </AppCard>
      <Row gap={12}>
        <IconBadge icon={GiftIcon} size={46} />
        <IconBadge icon={AiIcon} size={48} />
        <ChevronBadge size={30} />
        <ChevronBadge size={40} />
        <Checkerboard style={{ inlineSize: 48, blockSize: 48 }} />
      </Row>
      <div style={{ position: 'relative', padding: 24 }}>
        <DashedBorder />
        <Text align="center">فایل را اینجا بگذارید</Text>
      </div>
      <SheetSurface radius="22px 22px 0 0">
        <SheetGrabHandle />
        <Text style={{ padding: '0 16px 24px' }}>رویهٔ برگه‌ها و پنجره‌های کوچک</Text>
      </SheetSurface>
    </Column>
  )
}
