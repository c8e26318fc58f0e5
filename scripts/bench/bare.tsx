import './bare.css'
import { createRoot } from 'react-dom/client'
import ai from '../../assets/images/art/ai.webp'
import banner from '../../assets/images/art/ai_hero.webp'
import gaming from '../../assets/images/art/gaming.webp'
import giftCards from '../../assets/images/art/gift_cards.webp'
import other from '../../assets/images/art/other.webp'
import numbers from '../../assets/images/art/virtual_numbers.webp'
import servers from '../../assets/images/art/vps.webp'
import wallet from '../../assets/images/art/wallet.webp'

const tiles = [
  [giftCards, 'گیفت کارت و اعتبار', 'خرید انواع گیفت کارت'],
  [gaming, 'بازی و گیمینگ', 'بازی و اعتبار درون‌بازی'],
  [ai, 'هوش مصنوعی', 'چت و ابزارهای هوشمند'],
  [numbers, 'شماره مجازی', 'شماره برای دریافت پیامک'],
  [servers, 'سرور مجازی', 'سرورهای ابری و VPS'],
  [other, 'سایر خدمات', 'خدمات متنوع دیجیتال'],
] as const

const tabs = ['خانه', 'فروشگاه', 'هوش مصنوعی', 'سفارش‌ها', 'حساب']

/** As much as home shows first, written down plainly: no state, no data, no components of the kit. */
createRoot(document.getElementById('root')!).render(
  <>
    <header>
      <h1>پلتفرم وارنلو</h1>
      <p>دنیای محصولات و خدمات دیجیتال</p>
    </header>
    <section>
      <img src={wallet} alt="" width={48} height={48} />
      <p>موجودی کیف پول</p>
      <h2>2,372,000 تومان</h2>
      <button type="button">شارژ</button>
    </section>
    <img src={banner} alt="گیفت‌کارت، همین حالا" width="100%" height={176} />
    <section>
      <h2>دعوت از دوستان</h2>
      <p>با هر خرید دوستتان، اعتبار هدیه بگیرید.</p>
    </section>
    <main>
      {tiles.map(([picture, title, subtitle]) => (
        <section key={title}>
          <img src={picture} alt="" width={60} height={60} />
          <h2>{title}</h2>
          <p>{subtitle}</p>
        </section>
      ))}
    </main>
    <nav>
      {tabs.map((tab) => (
        <span key={tab}>{tab}</span>
      ))}
    </nav>
  </>,
)
