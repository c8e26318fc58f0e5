interface SampleBrand {
  name: string
  /** What one gets, and how to use it. */
  about: string
  usage: string
}

const brand = (name: string, about: string, usage: string): SampleBrand => ({ name, about, usage })

export const sampleBrands = {
  steam: brand(
    'Steam',
    'موجودی کیف پول استیم برای خرید بازی، بسته‌های الحاقی و آیتم‌های بازار استیم.',
    'در استیم به Add funds بروید، Redeem a Steam Gift Card را بزنید و کد را وارد کنید.\nمنطقهٔ کارت باید با منطقهٔ حساب شما یکی باشد.',
  ),
  playstation: brand(
    'PlayStation',
    'شارژ کیف پول PSN برای خرید بازی و اشتراک PS Plus.',
    'روی کنسول به PlayStation Store و بعد Redeem Codes بروید و کد 12 رقمی را وارد کنید.',
  ),
  xbox: brand(
    'Xbox',
    'برای خرید بازی و گیم پس روی کنسول و ویندوز.',
    'در Microsoft Store گزینهٔ Redeem a code را بزنید و کد 25 رقمی را وارد کنید.',
  ),
  nintendo: brand(
    'Nintendo',
    'موجودی فروشگاه eShop برای سوییچ.',
    'در eShop گزینهٔ Enter Code را بزنید و کد 16 رقمی را وارد کنید.',
  ),
  roblox: brand(
    'Roblox',
    'برای خرید روباکس یا اشتراک پریمیوم.',
    'در roblox.com/redeem وارد حساب خود شوید و کد را بزنید.',
  ),
  razer: brand(
    'Razer Gold',
    'برای خرید در صدها بازی موبایل.',
    'در gold.razer.com گزینهٔ Reload و بعد Razer Gold PIN را انتخاب کنید.',
  ),
  apple: brand(
    'Apple',
    'برای App Store، اشتراک iCloud و Apple Music.',
    'در App Store روی عکس حساب خود بزنید و Redeem Gift Card or Code را انتخاب کنید.\nکشور اپل آیدی باید با منطقهٔ کارت یکی باشد.',
  ),
  google: brand(
    'Google Play',
    'برای خرید برنامه و بازی، و پرداخت درون برنامه‌ها.',
    'در گوگل پلی به Payments و بعد Redeem code بروید.',
  ),
  amazon: brand(
    'Amazon',
    'موجودی حساب آمازون برای هر خریدی.',
    'در آمازون به Gift Cards و بعد Redeem بروید و کد را وارد کنید.',
  ),
  visa: brand(
    'Visa',
    'کارت مجازی برای پرداخت در سایت‌های خارجی.',
    'شمارهٔ کارت، تاریخ انقضا و CVV2 در محتوای تحویل نوشته شده است.',
  ),
  games: brand(
    'بازی‌های استیم',
    'کلید اصلی ناشر؛ بازی برای همیشه به کتابخانهٔ استیم شما اضافه می‌شود.',
    'در استیم از منوی Games گزینهٔ Activate a Product on Steam را بزنید و کلید را وارد کنید.',
  ),
  pubg: brand(
    'PUBG Mobile',
    'یوسی برای رویال پس، لباس و جعبه‌ها.',
    'پس از خرید، شناسهٔ عددی بازیکن را برای فروشنده بفرستید.',
  ),
  garena: brand(
    'Free Fire',
    'الماس برای شخصیت‌ها و پاس ماهانه.',
    'پس از خرید، شناسهٔ عددی بازیکن را برای فروشنده بفرستید.',
  ),
  epic: brand(
    'Fortnite',
    'وی‌باکس برای لباس، رقص و بتل پس.',
    'در fortnite.com/vbuckscard وارد حساب خود شوید و کد را بزنید.',
  ),
  riot: brand(
    'Riot Games',
    'برای ولورانت و لیگ آف لجندز.',
    'در فروشگاه بازی گزینهٔ Prepaid Cards & Codes را انتخاب کنید.',
  ),
  microsoft: brand(
    'Microsoft',
    'لایسنس اصلی با فعال‌سازی آنلاین.',
    'در ویندوز به Settings، System و Activation بروید، Change product key را بزنید و کلید را وارد کنید.',
  ),
  bitdefender: brand(
    'Bitdefender',
    'آنتی‌ویروس کامل با به‌روزرسانی روزانه.',
    'در central.bitdefender.com وارد شوید و کد را در My Subscriptions وارد کنید.',
  ),
  idm: brand(
    'IDM',
    'دانلود منیجر IDM با لایسنس مادام‌العمر برای یک رایانه.',
    'در برنامه به Help و بعد Registration بروید و سریال را وارد کنید.',
  ),
  spotify: brand(
    'Spotify',
    'موسیقی بدون تبلیغ، با امکان دانلود.',
    'در spotify.com/redeem وارد حساب خود شوید و کد را بزنید.',
  ),
  netflix: brand(
    'Netflix',
    'پروفایل اختصاصی با کیفیت 4K.',
    'نام کاربری، رمز و پین پروفایل در محتوای تحویل نوشته شده است؛ رمز را عوض نکنید.',
  ),
  youtube: brand(
    'YouTube',
    'یوتیوب و یوتیوب موزیک بدون تبلیغ، روی حساب خودتان.',
    'دعوت‌نامه به ایمیل شما می‌آید؛ آن را بپذیرید تا اشتراک فعال شود.',
  ),
  telegram: brand(
    'Telegram',
    'اشتراک پریمیوم روی حساب خودتان، بدون نیاز به رمز.',
    'پس از خرید، نام کاربری تلگرام را برای فروشنده بفرستید.',
  ),
  discord: brand('Discord', 'نیترو با دو بوست سرور.', 'لینک هدیه را باز کنید و در حساب خود بپذیرید.'),
  openai: brand(
    'OpenAI',
    'چت‌جی‌پی‌تی پلاس روی حساب خودتان.',
    'فروشنده برای فعال‌سازی در گفت‌وگوی سفارش با شما هماهنگ می‌کند.',
  ),
  canva: brand('Canva', 'همهٔ قالب‌ها و ابزارهای کانوا پرو.', 'دعوت‌نامهٔ تیم به ایمیل شما می‌آید.'),
  duolingo: brand('Duolingo', 'سوپر دولینگو، بدون تبلیغ و با جان بی‌پایان.', 'لینک دعوت را با حساب خود باز کنید.'),
  midjourney: brand('Midjourney', 'ساخت تصویر با هوش مصنوعی.', 'پس از ورود به سایت، اشتراک در حساب شما فعال است.'),
}

export type SampleBrandKey = keyof typeof sampleBrands
