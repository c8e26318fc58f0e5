import { type Brief, type CallType, turn } from './brief.ts'
import type { Kind, Request } from './read-request.ts'

/** What somebody writes or calls for. The price is asked for where the post doesn't tell it. */
const purposes: Record<Kind, [known: string, unknown: string]> = {
  goods: ['سفارش', 'قیمت و سفارش'],
  service: ['رزرو', 'هزینه و رزرو'],
  place: ['هماهنگی', 'هماهنگی'],
  class: ['ثبت‌نام', 'شهریه و ثبت‌نام'],
  event: ['هماهنگی', 'هماهنگی'],
  contest: ['شرکت', 'شرکت'],
  hiring: ['همکاری', 'همکاری'],
  news: ['اطلاعات بیشتر', 'اطلاعات بیشتر'],
  greeting: ['هماهنگی', 'هماهنگی'],
  advice: ['راهنمایی بیشتر', 'راهنمایی بیشتر'],
}

const fitting: Partial<Record<Kind, CallType>> = {
  place: 'visit',
  event: 'visit',
  contest: 'comment',
  greeting: 'comment',
  advice: 'save',
}

const forObjective: Record<Brief['objective'], CallType> = {
  sales: 'direct',
  awareness: 'share',
  engagement: 'comment',
  visit: 'visit',
}

function callTypeOf({ call, objective, voice }: Brief, { kind, facts }: Request): CallType {
  if (call) return call
  if (kind === 'advice' && facts.length === 0) return 'comment'
  const usual = fitting[kind] ?? forObjective[objective]
  if (usual !== 'direct' || kind === 'news' || kind === 'hiring') return usual
  return facts.some(({ about }) => about === 'phone') ? 'phone' : (voice?.call ?? usual)
}

/** Ways to say what the reader should do next, the first one to begin with. */
export function persianInvitations(brief: Brief, request: Request): string[] {
  const { kind, facts } = request
  const purpose = purposes[kind][facts.some(({ about }) => about === 'price') ? 0 : 1]
  const isFormal = brief.tone === 'formal'
  const direct = isFormal
    ? [`برای ${purpose}، لطفاً در دایرکت پیام بگذارید.`, `برای ${purpose}، در دایرکت در خدمت شما هستیم.`]
    : [
        `برای ${purpose} دایرکت بدهید.`,
        `یک پیام در دایرکت کافی است؛ برای ${purpose} راهنمایی‌تان می‌کنیم.`,
        `${purpose}: دایرکت`,
      ]
  const ways: Record<CallType, string[]> = {
    direct:
      kind === 'hiring'
        ? ['رزومه یا معرفی کوتاهتان را در دایرکت بفرستید.', 'برای همکاری، در دایرکت پیام بگذارید.']
        : kind === 'news'
          ? ['سؤالی دارید؟ در دایرکت بپرسید.', 'اگر سؤالی هست، در دایرکت پاسخ می‌دهیم.']
          : direct,
    comment:
      kind === 'contest'
        ? ['همین حالا زیر این پست کامنت بگذارید.', 'منتظر کامنت شما هستیم.', 'کامنت یادتان نرود.']
        : kind === 'greeting'
          ? ['شما هم برایمان بنویسید.', 'در کامنت‌ها منتظر شما هستیم.']
          : kind === 'advice'
            ? ['منتظر کامنت‌های شما هستیم.', 'در کامنت‌ها برایمان بنویسید.']
            : ['نظر شما چیست؟ در کامنت‌ها بنویسید.', 'در کامنت‌ها برایمان بنویسید.', 'سؤالی دارید؟ در کامنت‌ها بپرسید.'],
    link: [`برای ${purpose} روی لینک بایو بزنید.`, 'جزئیات بیشتر در لینک بایو است.', 'لینک در بایو'],
    phone: [`برای ${purpose} تماس بگیرید.`, `${purpose}: یک تماس کافی است.`, 'با ما تماس بگیرید.'],
    visit: ['منتظر دیدارتان هستیم.', 'از دیدنتان خوشحال می‌شویم.', 'به ما سر بزنید.'],
    save: ['این پست را ذخیره کنید تا دم دستتان باشد.', 'ذخیره کنید و هر وقت لازم شد برگردید.', 'برای بعد ذخیره کنید.'],
    share: ['این پست را برای یک دوست بفرستید.', 'برای خبرهای بعدی ما را دنبال کنید.', 'به دوستانتان هم نشان بدهید.'],
  }
  return ways[callTypeOf(brief, request)]
}

export function englishInvitations(brief: Brief, request: Request): string[] {
  const ways: Record<CallType, string[]> = {
    direct: ['Send us a message to order.', 'Message us for details.', 'Questions? Just message us.'],
    comment: ['What do you think? Tell us in the comments.', 'Leave a comment below.'],
    link: ['Tap the link in our bio.', 'Details are in the link in our bio.'],
    phone: ['Give us a call.', 'Call us to order.'],
    visit: ['Come and see us.', 'We look forward to seeing you.'],
    save: ['Save this post for later.', 'Keep this post at hand.'],
    share: ['Share this with a friend.', 'Follow us for more news.'],
  }
  return ways[callTypeOf(brief, request)]
}

/** For goods there are several: most shops post about nothing else. */
const asides: Record<Kind, string[]> = {
  goods: [
    'اگر بین چند گزینه مانده‌اید، بپرسید تا با هم انتخاب کنیم.',
    'هر چه لازم است بدانید بپرسید؛ با حوصله جواب می‌دهیم.',
    'سؤالی دارید؟ بپرسید؛ پیش از خرید همه چیز باید روشن باشد.',
    'کسی را می‌شناسید که خوشش بیاید؟ خبرش کنید.',
  ],
  service: ['هر سؤالی دارید، پیش از رزرو بپرسید.', 'بگویید چه لازم دارید تا دقیق‌تر راهنمایی‌تان کنیم.'],
  place: ['قدمتان روی چشم.', 'پیش از آمدن اگر سؤالی دارید، بپرسید.'],
  class: [
    'از سطح و هدفتان بگویید تا ببینیم این برنامه به کارتان می‌آید یا نه.',
    'هر سؤالی دربارهٔ برنامه و شرایط دارید، پیش از ثبت‌نام بپرسید.',
  ],
  event: ['دوستانتان را هم با خودتان بیاورید.', 'اگر برای رسیدن راهنمایی می‌خواهید، بپرسید.'],
  contest: ['دوستانتان را هم خبر کنید.', 'اگر دربارهٔ شرایط سؤالی دارید، همین‌جا بپرسید.'],
  hiring: ['کسی را می‌شناسید که دنبال کار است؟ خبرش کنید.', 'هر سؤالی دربارهٔ کار دارید، بپرسید.'],
  news: ['ممنون که کنار ما هستید.', 'این خبر را به دوستانتان هم بگویید.'],
  greeting: ['خوشحالیم که کنار ما هستید.', 'روزهای خوبی پیش رو داشته باشید.'],
  advice: [
    'شما چه کار می‌کنید؟ بنویسید تا بقیه هم استفاده کنند.',
    'اگر جایی گیر کرده‌اید، بپرسید تا با هم راهش را پیدا کنیم.',
  ],
}

const question = 'اگر راهی را امتحان کرده‌اید که جواب داده، بنویسید تا بقیه هم استفاده کنند.'

/** What a longer text has to say beside the facts: nothing about the goods themselves. */
export function asidesFor({ length, language, tone, request }: Brief, { kind, facts }: Request): string[] {
  const count = length === 'long' ? 2 : length === 'medium' || facts.length === 0 ? 1 : 0
  if (language === 'en') return count > 0 ? ['Any questions? We are happy to help.'] : []
  const all = kind === 'advice' && facts.length === 0 ? [question] : asides[kind]
  if (tone === 'formal') return [all.at(-1)!, 'از همراهی شما سپاسگزاریم.'].slice(0, count)
  const start = kind === 'goods' ? request.length : 0
  return Array.from({ length: Math.min(count, all.length) }, (_, index) => turn(all, start + index))
}
