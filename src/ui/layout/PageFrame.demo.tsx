import { IconButton } from '#ui/buttons/IconButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { MoreIcon, SearchIcon } from '#ui/icons.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { ServiceTile } from '#ui/rows/ServiceTile.tsx'
import { SignInPromptCard } from '#ui/status/SignInPromptCard.tsx'
import { Column } from './Column.tsx'
import { PageFrame } from './PageFrame.tsx'

export const title = 'Page with top bar, tiles and footer'

const press = () => {}
const soon = 'به‌زودی'

export default function PageFrameDemo() {
  return (
    <div style={{ display: 'flex', flexDirection: 'column', blockSize: 780, marginInline: -16 }}>
      <PageFrame
        title="فروشگاه"
        actions={
          <>
            <IconButton icon={SearchIcon} label="جست‌وجو" onPress={press} />
            <IconButton icon={MoreIcon} label="بیشتر" onPress={press} />
          </>
        }
        footer={<PrimaryButton label="ادامه و پرداخت" onPress={press} trailingArrow />}
        onRefresh={() => new Promise((resolve) => setTimeout(resolve, 1500))}
      >
        <SignInPromptCard message="برای دیدن سفارش‌ها و کیف پول وارد شوید." onSignIn={press} />
        <SectionHeader title="خدمات" />
        <div style={{ display: 'grid', gridTemplateColumns: 'repeat(3, minmax(0, 1fr))', gap: 12 }}>
          <ServiceTile artKey="gift_cards" title="گیفت کارت" subtitle="اپل، گوگل، پلی" onPress={press} />
          <ServiceTile
            artKey="gaming"
            title="بازی"
            description="استیم و پلی‌استیشن و ایکس‌باکس"
            subtitle="استیم و بیشتر"
            onPress={press}
          />
          <ServiceTile
            artKey="vps"
            title="سرور مجازی"
            subtitle="ساعتی و ماهانه"
            badge={soon}
            enabled={false}
            onPress={press}
          />
        </div>
        <Column gap={12} padding={{ y: 12 }}>
          <ServiceTile wide artKey="ai" title="هوش مصنوعی" description="گفت‌وگو، ترجمه، تصویر و ویدئو" onPress={press} />
          <ServiceTile wide artKey="virtual_numbers" title="شمارهٔ مجازی" subtitle="برای دریافت کد" onPress={press} />
          <ServiceTile wide artKey="wallet" title="کیف پول" subtitle="افزایش موجودی و تراکنش‌ها" onPress={press} />
          <ServiceTile wide artKey="other" title="خدمات دیگر" onPress={press} />
        </Column>
      </PageFrame>
    </div>
  )
}
